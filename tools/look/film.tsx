import { Component, Figure } from '#engine';
import type { Plan } from '#engine/figures/art';

/** Shows one moment of the figure on its node. */
export class Still extends Component {
  animation = '';
  time = 0;

  protected override onLoad(): void {
    this.getComponent(Figure)?.freeze(this.animation, this.time);
  }
}

interface FilmOptions {
  names?: string[];
  /** How many stills of each animation, and how many of them in a row. */
  moments?: number;
  columns?: number;
  scale?: number;
  /** Of a row. */
  height?: number;
  /** Where the figure's origin stands within its row, from the bottom. */
  ground?: number;
  /** Cuts each still to the screen's size. */
  screen?: boolean;
  /** Worn by turns, row after row. */
  skins?: string[];
}

/** The animations of a figure as rows of stills, so that their flow can be judged at one glance. */
export function film(source: string, plan: Plan, options: FilmOptions = {}) {
  const { names = Object.keys(plan.animations), moments = 8, columns = moments, screen = false } = options;
  const { scale = 0.4, height = 190, ground = 30, skins = [''] } = options;
  const stills = names.flatMap((name) =>
    Array.from({ length: moments }, (_, i) => ({
      name,
      time: (plan.animations[name]!.duration * i) / moments,
    })),
  );
  const rows = Math.ceil(stills.length / columns);
  const step = 768 / columns;
  return (
    <node name="Film">
      <sprite picture="Texture/ui/panel" width={768} height={rows * height} />
      {stills.map(({ name, time }, i) => {
        const x = step * ((i % columns) + 0.5) - 384;
        const bottom = (rows / 2 - Math.floor(i / columns) - 1) * height;
        const still = (
          <figure source={source} scale={scale} skin={skins[Math.floor(i / columns) % skins.length]}>
            <Still animation={name} time={time} />
          </figure>
        );
        return (
          <node x={x} y={bottom}>
            {screen ? (
              <mask y={ground} width={768 * scale} height={1663 * scale}>
                {still}
              </mask>
            ) : (
              <node y={ground}>{still}</node>
            )}
            <label text={`${i % columns ? '' : name} ${time.toFixed(2)}`} size={18} y={height - 14} />
          </node>
        );
      })}
    </node>
  );
}
