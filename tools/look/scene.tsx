import { Align, type Children, Component, Figure, type NodeProps } from '#engine';
import { TopBar } from '../../assets/resources/Prefabs/pieces/bars.tsx';
import { height, INK, tablet, WIDTH } from '../../assets/resources/Prefabs/pieces/kit.tsx';

export { height, INK, tablet, WIDTH };

/** Where the bean stands, from the top, and where the scene below begins. */
export const HORIZON = tablet ? 232 : 330;

/** Starts an animation somewhere in its middle, so that a crowd doesn't move in step. */
class Start extends Component {
  animation = '';
  at = 0;
  still = false;
  part = '';
  private begun = false;

  protected override onLoad(): void {
    const figure = this.getComponent(Figure)!;
    if (this.still) figure.freeze(this.animation, this.at);
    else figure.play(this.animation);
    if (this.part) for (const child of [...this.node.children]) figure.attach(this.part, child);
  }

  protected override update(): void {
    const figure = this.getComponent(Figure)!;
    if (this.begun || this.still || !figure.data) return;
    this.begun = true;
    figure.current()!.time = this.at;
  }
}

/** A figure in the midst of what it does; its children follow one of its parts. */
export function Actor({
  source,
  skin = '',
  animation,
  at = 0,
  still = false,
  part = '',
  children,
  ...place
}: NodeProps & {
  source: string;
  skin?: string;
  animation: string;
  at?: number;
  /** Shows just that moment. */
  still?: boolean;
  part?: string;
  children?: Children;
}) {
  return (
    <figure source={`Figures/${source}`} skin={skin} {...place}>
      <Start animation={animation} at={at} still={still} part={part} />
      {children}
    </figure>
  );
}

/** What the bean says above the scene. */
export function Speech({ title, animation = 'idle' }: { title: string; animation?: string }) {
  const foot = height / 2 - HORIZON;
  return (
    <node name="Speech">
      <figure
        source="Figures/mascot"
        animation={animation}
        x={tablet ? -300 : -286}
        y={foot}
        scale={tablet ? 0.42 : 0.64}
      />
      <sprite
        picture="Texture/art/bubble"
        width={tablet ? 574 : 520}
        height={tablet ? 72 : 122}
        x={tablet ? 45 : 74}
        y={foot + (tablet ? 62 : 98)}
      >
        <label
          text={tablet ? title.replace('\n', '') : title}
          size={tablet ? 34 : 42}
          wrap={tablet ? 480 : 420}
          align="left"
          x={tablet ? -20 : -18}
          color={INK.given}
        />
        <sprite picture="Texture/art/speaker" x={tablet ? 246 : 212} scale={tablet ? 0.8 : 1} />
      </sprite>
    </node>
  );
}

/** Top bar, scene and speech; `tray` is the height of what lies below for the child's hands. */
export function Stage({
  title,
  done,
  all,
  tray,
  mood,
  land,
  speech,
  children,
}: {
  title: string;
  done: number;
  all: number;
  tray: number;
  mood?: string;
  land: Children;
  /** Says the task in the scene's own way. */
  speech?: Children;
  children: Children;
}) {
  return (
    <node name="Screen">
      <Align left={0} right={0} top={0} bottom={0} />
      {land}
      <TopBar progress={done / all} count={`${done}/${all}`} top={tablet ? 18 : 48} />
      {speech ?? <Speech title={title} animation={mood} />}
      {tray > 0 && (
        <sprite picture="Texture/ui/tray-keys" width={WIDTH} height={tray}>
          <Align bottom={0} />
        </sprite>
      )}
      {children}
    </node>
  );
}
