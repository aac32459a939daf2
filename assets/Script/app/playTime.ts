import { director } from '#engine/core/director';

/** Milliseconds out of sight after which a child has rested: a break between two lessons. */
const BREAK = 10 * 60_000;

/**
 * Seconds played in this run since the child last had a rest, or a parent's leave to go on; the rest reminder watches over
 * them.
 */
export const playTime = { seconds: 0 };

let leftAt = 0;
director.events.on('hide', () => {
  leftAt = Date.now();
});
director.events.on('show', () => {
  // The clock may have been set.
  if (Math.abs(Date.now() - leftAt) > BREAK) playTime.seconds = 0;
});
