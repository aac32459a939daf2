import { type Children, Graphics, type NodeProps } from '#engine';
import { across, Cell } from './cells.tsx';

/** Its lower right corner is under the sign to play: nothing lies there from x 215 and below y -50. */
export const COVER = { width: 768, height: 444, radius: 76 };

/** Colours tell what a film is about: of the sky, the light in it, and the hills. */
const WORLDS = {
  numbers: ['#FFE6BF', '#FFF5E2', '#FFCE8C', '#FFB765'],
  plus: ['#BDE8FF', '#E6F7FF', '#8FD5FA', '#62BDF0'],
  minus: ['#DDD3FF', '#F1ECFF', '#BFAEF8', '#A390EC'],
  times: ['#FFD3DF', '#FFEDF2', '#FFAEC4', '#F98FAC'],
  divide: ['#BFF0E2', '#E7FBF5', '#86DDC6', '#5CC7AC'],
} as const;

type World = keyof typeof WORLDS;

/** Of what the film finds out. */
export const FOUND = '#3A9A33';

class Land extends Graphics {
  world: World = 'numbers';
  override strokeColor = '#ffffff70';
  override lineWidth = 7;

  protected override onLoad(): void {
    const { width, height } = COVER;
    const [sky, light, far, near] = WORLDS[this.world];
    this.in(sky)
      .rect(-width / 2, -height / 2, width, height)
      .fill();
    this.in(light).circle(30, 30, 330).fill();
    this.in(far).ellipse(260, -330, 520, 240).fill().stroke();
    this.in(near).ellipse(-190, -390, 620, 260).fill().stroke();
  }

  private in(colour: string): this {
    this.fillColor = colour;
    return this;
  }
}

/** A film's picture in the list: its whole sum, and below it what happens. */
export function Cover({ world, sum, children }: { world: World; sum?: string; children: Children }) {
  return (
    <node name="Canvas">
      <node>
        <Land world={world} />
      </node>
      {sum ? <Sum text={sum} /> : null}
      {children}
    </node>
  );
}

/** "9 + 4 = [13]": what is found out stands in brackets. */
function Sum({ text }: { text: string }) {
  const parts = text.split(' ');
  const texts = parts.map((part) => part.replace(/[[\]]/g, ''));
  const xs = across(texts);
  return (
    <node y={148} scale={texts.length > 5 ? 1.1 : 1.22}>
      {texts.map((text, i) => {
        const Part = text === parts[i] ? Cell : Answer;
        return <Part text={text} x={xs[i]} />;
      })}
    </node>
  );
}

function Answer({ text, ...place }: NodeProps & { text: string }) {
  return (
    <sprite picture="Texture/art/a-right" width={42 + 44 * text.length} height={106} {...place}>
      <label text={text} size={90} color={FOUND} />
    </sprite>
  );
}
