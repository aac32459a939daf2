import { type Node, type Point, tween, wait } from '#engine';
import { play } from './sounds.ts';

/** How large things are at rest, for those that are just growing. */
const sizes = new WeakMap<Node, number>();

const sizeOf = (node: Node) => sizes.get(node) ?? node.scale;

export async function grow(node: Node, delay = 0): Promise<void> {
  const { scale } = node;
  sizes.set(node, scale);
  node.scale = 0;
  await tween(node).delay(delay).to(0.35, { scale }, 'backOut').play();
}

/** Leads the eye there. */
export async function nod(...nodes: Node[]): Promise<void> {
  await Promise.all(
    nodes.map((node) => {
      const scale = sizeOf(node);
      return tween(node)
        .to(0.2, { scale: scale * 1.22 }, 'sineOut')
        .to(0.4, { scale }, 'backOut')
        .play();
    }),
  );
}

function bringToFront(node: Node): void {
  node.siblingIndex = node.parent!.children.length - 1;
}

/** Carries something to its place, above all others. */
export async function carry(node: Node, to: Point, seconds = 0.9): Promise<void> {
  const scale = sizeOf(node);
  bringToFront(node);
  tween(node)
    .to(seconds / 2, { scale: scale * 1.25 }, 'sineOut')
    .to(seconds / 2, { scale }, 'sineIn')
    .start();
  await tween(node).to(seconds, to, 'sineInOut').play();
  play('place');
}

/** Jumps there. */
export async function hop(node: Node, to: Point, height = 60): Promise<void> {
  const { x, y } = node;
  bringToFront(node);
  const move = (part: number) => {
    node.setPosition(x + (to.x - x) * part, y + (to.y - y) * part + 4 * height * part * (1 - part));
  };
  await tween(node).run(0.55, move, 'sineInOut').play();
  play('place');
}

/** Of what was there and isn't any more. */
export const FAINT = 60;

/** Taken away. */
export async function leave(node: Node): Promise<void> {
  play('away');
  await tween(node).to(0.35, { opacity: FAINT }, 'sineOut').play();
}

/** A gentle "no". */
export async function shake(...nodes: Node[]): Promise<void> {
  const steps = [-10, 20, -20, 20, -10];
  await Promise.all(
    nodes.map((node) => {
      const motion = tween(node);
      for (const x of steps) motion.by(0.11, { x }, 'sineInOut');
      return motion.play();
    }),
  );
}

/** One after another, so many seconds apart; gives what they give. */
export function inTurn<T, R>(
  things: readonly T[],
  apart: number,
  act: (thing: T, i: number) => R,
): Promise<Awaited<R>[]> {
  return Promise.all(
    things.map(async (thing, i) => {
      await wait(apart * i);
      return await act(thing, i);
    }),
  );
}

/** 0, 1, 2 … */
export const upTo = (count: number) => Array.from({ length: count }, (_, i) => i);
