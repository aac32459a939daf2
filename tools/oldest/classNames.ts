import type { Plugin } from 'vite';

/** How the builder gives a class its name back. Such a block stops every browser from before 2022 to 2023. */
const BLOCK = /\bstatic \{\s*(__name\(this, "\w+"\));\s*\}/g;

/** Keeps the names of classes in a way that the oldest browsers can read, too. */
export function classNames(): Plugin {
  return {
    name: 'class-names',
    apply: 'build',
    renderChunk: (code) => ({ code: code.replace(BLOCK, 'static #named = $1;'), map: null }),
  };
}
