import type { Node, NodeProps } from '#engine';
import { BlankCell, NumberCell, SignCell } from '../../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Bar, Cube } from './blocks.tsx';
import { inTurn, upTo } from './moves.ts';
import { Place } from './pieces.tsx';
import type { Stage } from './Stage.tsx';

/** Above, numbers in blocks: a bar is a ten. */
const BLOCKS = 232;
export const barPlace = (i: number) => ({ x: -156, y: BLOCKS + 49 - i * 35 });
export const cubePlace = (i: number) => ({
  x: 164 + ((i % 5) - 2) * 50,
  y: BLOCKS + 40 - Math.floor(i / 5) * 50,
});

/** Below, the calculation in columns. */
export const [TENS, ONES] = [-50, 50];
export const ROWS = { note: 30, first: -34, second: -118, line: -169, result: -227 };

/** Says beside a number what it is. */
export function Meaning({ text, ...place }: NodeProps & { text: string }) {
  return (
    <node {...place}>
      <label text={text} size={46} color="#a5865f" />
    </node>
  );
}

/** Behind the two places of a division. */
export function Strips({ height, ...place }: NodeProps) {
  return (
    <node height={height} {...place}>
      <sprite picture="Texture/art/strip" width={96} height={height} x={TENS} />
      <sprite picture="Texture/art/strip" width={96} height={height} x={ONES} />
    </node>
  );
}

/** Before the number that is divided, and above it. */
export function Bracket(place: NodeProps) {
  return (
    <sprite picture="Texture/art/bracket" x={TENS - 68} {...place}>
      <sprite picture="Texture/art/rule" width={232} height={9} anchorX={0} x={-8} y={47} />
    </sprite>
  );
}

/** A calculation in columns, and its numbers in blocks. */
export class Columns {
  readonly bars: Node[] = [];
  readonly cubes: Node[] = [];

  constructor(private readonly stage: Stage) {
    stage.put(<Place name="十位" x={-156} y={BLOCKS} width={320} height={230} />);
    stage.put(<Place name="个位" x={164} y={BLOCKS} width={304} height={230} />);
    stage.put(<Place name="十位" x={TENS} y={-94} width={96} height={393} />);
    stage.put(<Place name="个位" x={ONES} y={-94} width={96} height={393} />);
  }

  digit(digit: number, x: number, y: number): Node {
    return this.stage.put(<NumberCell text={`${digit}`} size={88} x={x} y={y} />);
  }

  /** Writes a number and lays its blocks, the cubes from this place on; gives its digits. */
  async lay(number: number, y: number, from = this.cubes.length): Promise<{ ten: Node; one: Node }> {
    const { stage, bars, cubes } = this;
    const tens = Math.floor(number / 10);
    const ten = this.digit(tens, TENS, y);
    await inTurn(upTo(tens), 0.12, () => bars.push(stage.put(<Bar {...barPlace(bars.length)} />)));
    const one = this.digit(number % 10, ONES, y);
    await inTurn(upTo(number % 10), 0.12, (i) => cubes.push(stage.put(<Cube {...cubePlace(from + i)} />)));
    return { ten, one };
  }

  sign(text: string, y = ROWS.second): void {
    this.stage.put(<SignCell text={text} size={84} x={-150} y={y} />);
  }

  rule(): void {
    this.stage.put(<sprite picture="Texture/art/rule" width={300} height={10} x={-42} y={ROWS.line} />);
  }

  /** Blanks for the result; the ones come first. */
  ask(): { tens: Node; ones: Node } {
    const blank = { width: 88, height: 84, y: ROWS.result };
    const ones = this.stage.put(<BlankCell {...blank} x={ONES} />);
    return { ones, tens: this.stage.put(<BlankCell {...blank} x={TENS} focused={false} />) };
  }
}
