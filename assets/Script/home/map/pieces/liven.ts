import { type Node, stopTweens, tween } from '#engine';
import type { Moving } from '../lands.ts';

/** Lets a picture of a land move from now on; it rests while it is out of sight. */
export function liven(node: Node, { x, y, scale = 1, motion }: Moving): void {
  stopTweens(node);
  node.setPosition(x, y).setScale(scale).angle = 0;
  const moves = tween(node);
  if (motion === 'turn') moves.by(12, { angle: -360 });
  else if (motion === 'bob') moves.by(1.5, { y: 6 }, 'sineInOut').by(1.5, { y: -6 }, 'sineInOut');
  else
    moves
      .to(0.18, { scaleY: scale * 1.12 }, 'sineInOut')
      .to(0.24, { scaleY: scale * 0.94 }, 'sineInOut')
      .to(0.2, { scaleY: scale }, 'sineInOut');
  moves.repeatForever().start();
}
