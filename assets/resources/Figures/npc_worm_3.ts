import { worm } from './parts/worm.ts';

/** Caterpillar for a sequence of 3 numbers. */
export default worm(3, 'crawl');
