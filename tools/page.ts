import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

/** Completes the page with what has to be there before the program, or without it. */
export function page(): Plugin {
  // In the page itself: a picture of its own would come after the program.
  const bean = readFileSync('public/icon.svg', 'utf8');
  // Not in the page: careful operators forbid scripts there.
  const startAgain = readFileSync('assets/startAgain.js', 'utf8');
  const hash = createHash('sha256').update(startAgain).digest('hex').slice(0, 8);
  const fileName = `assets/startAgain-${hash}.js`;
  return {
    name: 'page',
    transformIndexHtml(html, { server }) {
      const script = server
        ? `<script>${startAgain}</script>`
        : `<script defer src="./${fileName}"></script>`;
      return html.replace('<!-- bean -->', bean).replace('<!-- startAgain -->', script);
    },
    generateBundle() {
      this.emitFile({ type: 'asset', fileName, source: startAgain });
    },
  };
}
