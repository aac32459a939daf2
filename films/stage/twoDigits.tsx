import { Label, type Node, wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { BlankCell, NumberCell, SignCell } from '../../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Line } from '../../assets/resources/Prefabs/pieces/question/circles.tsx';
import { Part } from '../../assets/resources/Prefabs/pieces/question/steps.tsx';
import { carry, inTurn, nod, shake } from './moves.ts';
import type { Stage } from './Stage.tsx';
import { play } from './sounds.ts';

/** Answers that come to mind one after the other, until `why` shows that they aren't right. */
export async function guess(
  nodes: readonly Node[],
  texts: readonly string[],
  why: () => Promise<unknown>,
): Promise<void> {
  const blanks = nodes.map((node) => node.getComponent(Blank)!);
  await inTurn(blanks, 0.9, (blank, i) => {
    blank.text = texts[i]!;
    play('appear');
    return nod(blank.node);
  });
  await wait(0.8);
  for (const blank of blanks) blank.verdict = 'wrong';
  await shake(...nodes);
  await why();
  await wait(0.8);
  for (const blank of blanks) blank.clear();
}

/** Below a sum: the parts of its first number, and what the second part makes with the other number. */
const DOWN = { parts: 157, made: 327 };

/** Works out a sum in two steps, as questions ask for it. */
export class TwoSteps {
  private readonly first: Node;
  private readonly answer: Node;
  private readonly x: { first: number; second: number };
  private readonly y: { parts: number; made: number };
  private made!: Node;

  constructor(
    private readonly stage: Stage,
    [first, , other, , answer]: readonly [Node, Node, Node, Node, Node],
  ) {
    const { x, y } = other;
    this.first = first;
    this.answer = answer;
    this.x = { first: x - 240, second: x - 98 };
    this.y = { parts: y - DOWN.parts, made: y - DOWN.made };
  }

  /** A part of the first number, the second one golden. */
  split(number: number, part: 'first' | 'second'): Node {
    const { x, y } = this.first;
    const to = { x: this.x[part], y: this.y.parts };
    this.stage.put(<Line from={[x + (to.x - x) * 0.2, y - 54]} to={[to.x, to.y]} />);
    const disc = this.stage.put(<Part name={part} isGold={part === 'second'} {...to} />);
    disc.getComponentInChildren(Label)!.text = `${number}`;
    return disc;
  }

  /** The second part goes together with the other number; gives the blank for what they make. */
  join(): Node {
    const x = this.x.second + 49;
    this.answer.getComponent(Blank)!.focused = false;
    this.stage.put(
      <node x={x} y={this.y.parts - 24}>
        <sprite picture="Texture/art/link" scaleX={-1} />
      </node>,
    );
    this.made = this.stage.put(<BlankCell x={x} y={this.y.made} width={124} height={100} />);
    return this.made;
  }

  /** The first part comes down to what was made, and together they are the answer. */
  async finish(text: string, result: string): Promise<void> {
    const { stage, answer } = this;
    const { x, y } = this.made;
    const blank = answer.getComponent(Blank)!;
    blank.focused = true;
    const rest = stage.put(<NumberCell text={text} size={80} x={this.x.first} y={this.y.parts} />);
    await carry(rest, { x: x - 182, y });
    stage.put(<SignCell text="+" size={76} x={x - 96} y={y} />);
    await wait(0.8);
    stage.put(<SignCell text="=" size={76} x={x + 98} y={y} />);
    const sum = <NumberCell text={result} size={80} x={x + 186} y={y} />;
    stage.put(sum);
    await wait(0.5);
    blank.focused = false;
    const copy = stage.put(sum);
    await carry(copy, { x: answer.x, y: answer.y });
    copy.destroy();
    await stage.solve(answer, result);
  }
}
