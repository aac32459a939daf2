/** The thread's program from its sources: threads don't inherit what reads TypeScript. */
import { register } from 'tsx/esm/api';

register();
export const { print, photographSample } = await import('./work.ts');
