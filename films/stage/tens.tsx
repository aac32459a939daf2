import { type Node, Sprite, wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { NumberCell, SignCell } from '../../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Line } from '../../assets/resources/Prefabs/pieces/question/circles.tsx';
import { carry, nod, upTo } from './moves.ts';
import { Disc } from './pieces.tsx';
import type { Stage } from './Stage.tsx';

const STEP = 74;

/** Places of a box of ten: two rows of five around its middle. */
export const boxOfTen = (x: number, y: number) =>
  upTo(10).map((i) => ({ x: x + ((i % 5) - 2) * STEP, y: y + (0.5 - Math.floor(i / 5)) * STEP }));

/** An empty place of the box. */
export const slot = { picture: 'Texture/art/slot', width: 72, height: 72 } as const;

/** It makes ten, or is to. */
export function gild(slot: Node): Promise<void> {
  slot.getComponent(Sprite)!.picture = 'Texture/art/slot-gold';
  return nod(slot);
}

/** Of its parts from a number. */
export const BELOW = 148;

/** One part of a number, below it on the left (-1) or right (1). */
export function splitOff(stage: Stage, number: Node, text: string, side: number, isGold = false): Node {
  const { x, y } = number;
  const at = { x: x + side * 75, y: y - BELOW };
  stage.put(<Line from={[x + side * 12, y - 52]} to={[at.x, at.y]} />);
  return stage.put(<Disc text={text} isGold={isGold} {...at} />);
}

/** What the last step gives stands after it and is the answer: it rises into the blank. */
export async function rise(stage: Stage, text: string, last: Node, blank: Node): Promise<void> {
  const [{ x }, { y }] = [blank, last];
  stage.put(<SignCell text="=" size={80} x={(last.x + x) / 2} y={y} />);
  const [, risen] = upTo(2).map(() => stage.put(<NumberCell text={text} size={92} x={x} y={y} />));
  await wait(0.6);
  // Its question mark makes room.
  blank.getComponent(Blank)!.text = ' ';
  await carry(risen!, { x, y: blank.y });
  risen!.destroy();
  await stage.solve(blank, text);
}
