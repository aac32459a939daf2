import { touches } from '#engine';

/** The tap with which the child has last gone to another place. */
let latest: object | null = null;

/** What a tap leads to calls off whatever earlier ones have asked for and is still on its way. */
export function wishAnew(): void {
  latest = touches.tap ?? latest;
}

/** Tells later on whether the child still wants what it wants now. */
export function watchWish(): () => boolean {
  const wish = latest;
  return () => latest === wish;
}
