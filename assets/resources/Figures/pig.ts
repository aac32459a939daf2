import { figure } from '#engine/figures/art';
import { fourLegged, gallop, rest } from './parts/animal.ts';

/** A pig of the pen. */
export default figure({ parts: fourLegged('pig'), mix: 0.15, animations: { in: gallop, loop: rest } });
