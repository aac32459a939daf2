import { type Node, type NodeProps, tween } from '#engine';
import { upTo } from './moves.ts';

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
