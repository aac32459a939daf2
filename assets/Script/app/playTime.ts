import { eventCenter } from '../data/events/eventCenter.ts';

/** Seconds played since the child last had a parent's leave to go on; the rest reminder watches over them. */
export const playTime = { seconds: 0 };

// After a night it has rested.
eventCenter.on('NewDay', () => {
  playTime.seconds = 0;
});
