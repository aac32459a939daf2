import { worm } from './parts/worm.ts';

/** Caterpillar for a sequence of 4 numbers. */
export default worm(4, 'jump', 20);
