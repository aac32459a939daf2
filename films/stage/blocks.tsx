import { type Node, type NodeProps, type Point, tween } from '#engine';
import { upTo } from './moves.ts';

const SCALE = 0.57;
/** Side of a cube. */
const SIDE = 50 * SCALE;

type BlockProps = NodeProps & { colour?: 'gold' | 'blue' };

/** A one. */
export function Cube({ colour = 'gold', ...place }: BlockProps) {
  return <sprite picture={`Texture/art/cube-${colour}`} scale={SCALE} {...place} />;
}

/** Where the cubes of a bar are, from left to right. */
export const inBar = (bar: Point, i: number, side = SIDE): Point => ({
  x: bar.x + (i - 4.5) * side,
  y: bar.y,
});

/** A ten: ten cubes in one strip. */
export function Bar({ colour = 'gold', ...place }: BlockProps) {
  return (
    <node scale={SCALE} {...place}>
      {upTo(10).map((i) => (
        <Cube colour={colour} scale={1} {...inBar({ x: 0, y: 0 }, i, 50)} />
      ))}
    </node>
  );
}

/** What isn't spoken of turns pale; with 255 it is back. */
export function fade(nodes: readonly Node[], opacity: number): void {
  for (const node of nodes) tween(node).to(0.4, { opacity }, 'sineOut').start();
}
