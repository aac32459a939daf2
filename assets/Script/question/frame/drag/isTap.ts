import type { Touch } from '#engine';

/** A finger that is lifted nearer to where it began has tapped. Of a phone's width it is two millimetres. */
const MOVE_THRESHOLD = 20;

export const isTap = ({ x, y, startX, startY }: Touch) => Math.hypot(x - startX, y - startY) < MOVE_THRESHOLD;
