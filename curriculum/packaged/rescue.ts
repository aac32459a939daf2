/** Birds of one rescue. */
const BIRDS = 30;
const A_BIRD = 10;
/** Seconds of a run beyond which it earns nothing for its speed. */
const STANDARD_TIME = 360;

/** What a rescue of birds is worth on the national list. */
export const rescueScore = (birds: number, seconds: number) =>
  birds * A_BIRD + Math.max(0, STANDARD_TIME - Math.ceil(seconds));

/** No run can give more. */
export const BEST_RESCUE = rescueScore(BIRDS, 0);
