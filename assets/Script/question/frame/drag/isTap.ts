import type { Touch } from '#engine';

/** A finger that moved less has tapped. */
const MOVE_THRESHOLD = 10;

export const isTap = ({ x, y, startX, startY }: Touch) => Math.hypot(x - startX, y - startY) < MOVE_THRESHOLD;
