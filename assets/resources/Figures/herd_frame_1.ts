import { pasture } from './parts/pasture.ts';

/** The left herd's pasture. */
export default pasture;
