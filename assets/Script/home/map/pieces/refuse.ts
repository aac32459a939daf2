import { type Node, stopTweens, tween } from '#engine';

/** "Not yet", for a child who can't read it. */
export function refuse(node: Node): void {
  stopTweens(node);
  const sway = tween(node);
  for (const angle of [9, -8, 6, -3, 0]) sway.to(0.08, { angle }, 'sineInOut');
  sway.start();
}
