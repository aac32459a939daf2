import type { PageHomeNew } from './PageHomeNew.ts';

/** The live home page, for screens that move it without being part of it. */
export const homePage = () => Reflect.get(globalThis, 'pageHomeNew') as PageHomeNew | undefined;
