import { worm } from './parts/worm.ts';

/** Caterpillar for a sequence of 5 numbers. */
export default worm(5, 'fly', 20);
