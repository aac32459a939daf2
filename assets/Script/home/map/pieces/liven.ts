import { type Node, stopTweens, type Tween, tween } from '#engine';
import type { Motion, Moving } from '../road/lands.ts';

const motions: Record<Motion, (moves: Tween<Node>, rest: Required<Pick<Moving, 'y' | 'scale'>>) => void> = {
  turn: (moves) => moves.by(12, { angle: -360 }),
  bob: (moves) => moves.by(1.5, { y: 6 }, 'sineInOut').by(1.5, { y: -6 }, 'sineInOut'),
  flicker: (moves, { scale }) =>
    moves
      .to(0.18, { scaleY: scale * 1.16 }, 'sineInOut')
      .to(0.24, { scaleY: scale * 0.94 }, 'sineInOut')
      .to(0.2, { scaleY: scale }, 'sineInOut'),
  'run down': (moves, { y }) =>
    moves
      .set({ y: y + 24, opacity: 0 })
      .to(0.35, { y: y + 4, opacity: 230 })
      .to(0.45, { y: y - 26, opacity: 0 }),
};

/** Lets a picture of a land move from now on; it rests while it is out of sight. */
export function liven(node: Node, { x, y, scale = 1, motion }: Moving): void {
  stopTweens(node);
  node.setPosition(x, y).setScale(scale).angle = 0;
  node.opacity = 255;
  const moves = tween(node);
  motions[motion](moves, { y, scale });
  moves.repeatForever().start();
}
