import { pasture } from './parts/pasture.ts';

/** The right herd's pasture. */
export default pasture;
