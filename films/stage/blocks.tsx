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

/** Where the cubes of a bar are, from its foot upwards. */
export const inBar = (bar: Point, i: number, side = SIDE): Point => ({
  x: bar.x + ((i % 2) - 0.5) * side,
  y: bar.y + (Math.floor(i / 2) - 2) * side,
});

/** A ten: ten cubes in one piece. */
export function Bar({ colour = 'gold', ...place }: BlockProps) {
  if (colour === 'gold') return <sprite picture="Texture/art/block-ten" scale={SCALE} {...place} />;
  const cubes = upTo(10).map((i) => <Cube colour={colour} scale={1} {...inBar({ x: 0, y: 0 }, i, 50)} />);
  return (
    <node scale={SCALE} {...place}>
      {cubes}
    </node>
  );
}

/** So far apart are the cubes of a ten, whose picture is 60 wide. */
const FACE = 50;

/** A ten that lies: two rows of five cubes, where each covers the side of the one before. */
export function LyingTen(place: NodeProps) {
  return (
    <node width={260} height={110} {...place}>
      {upTo(10).map((i) => (
        <sprite
          picture="Texture/art/cube-gold"
          x={((i % 5) - 2) * FACE}
          y={(Math.floor(i / 5) - 0.5) * FACE}
        />
      ))}
    </node>
  );
}

/** What isn't spoken of turns pale; with 255 it is back. */
export function fade(nodes: readonly Node[], opacity: number): void {
  for (const node of nodes) tween(node).to(0.4, { opacity }, 'sineOut').start();
}
