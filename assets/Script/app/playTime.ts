/** Seconds played since the child last had a parent's leave to go on; the rest reminder watches over them. */
export const playTime = { seconds: 0 };
