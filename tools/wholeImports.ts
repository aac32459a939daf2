import type { Plugin } from 'vite';

/** What the builder puts around each `import()`; the second form is for a module of which only some parts are used. */
const HELPER = /^\0vite\/preload-helper\.js$/;
const CODE = `import { importWhole } from '/engine/assets/importWhole.ts';
export const __vitePreload = importWhole;
export const __vitePreloadThunk = (load, ...files) => importWhole(load, ...files).then((parts) => parts());`;

/** Has the game fetch all files of an `import()` before it begins. */
export function wholeImports(): Plugin {
  return {
    name: 'whole-imports',
    apply: 'build',
    enforce: 'pre',
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          // The builder leaves out a file that needs no other.
          resolveDependencies: (file, needed, { hostType }) =>
            hostType === 'js' ? [...new Set([file, ...needed])] : needed,
        },
      },
    }),
    load: {
      order: 'pre',
      filter: { id: HELPER },
      handler: () => CODE,
    },
  };
}
