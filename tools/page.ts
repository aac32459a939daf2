import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { transformSync } from 'esbuild';
import type { Plugin } from 'vite';

/** The program's first file, as the builder puts it into the head. */
const PROGRAM = /\s*<script type="module".* src="(.+)"><\/script>/;

/** Completes the page with what has to be there before the program, or without it. */
export function page(): Plugin {
  // In the page itself: a picture of its own would come after the program.
  const bean = readFileSync('public/icon.svg', 'utf8');
  const source = readFileSync('assets/page.js', 'utf8');
  const { code } = transformSync(source, { target: 'es5', format: 'iife', minify: true });
  // Not in the page: careful operators forbid scripts there.
  const fileName = `assets/page-${createHash('sha256').update(code).digest('hex').slice(0, 8)}.js`;
  return {
    name: 'page',
    buildStart() {
      if (!this.environment.config.isWorker && this.environment.config.command === 'build')
        this.emitFile({ type: 'chunk', id: 'assets/standIns.ts', name: 'standIns' });
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { server, bundle }) {
        if (!html.includes('<!-- page -->')) return html;
        const page = html.replace('<!-- bean -->', bean);
        if (server) return page.replace('<!-- page -->', () => `<script>${code}</script>`);
        const standIns = Object.values(bundle!).find(({ name }) => name === 'standIns')!;
        // Modules run in the order in which the page names them: the stand-ins go before the program.
        const [program, address] = PROGRAM.exec(page)!;
        // Else browsers fetch it only when the page's own script has come and run.
        const early = `\n    <link rel="modulepreload" crossorigin href="${address}">`;
        const script = `<script src="./${fileName}" data-stand-ins="./${standIns.fileName}"></script>`;
        return page.replace(program, early).replace('<!-- page -->', () => script + program);
      },
    },
    generateBundle() {
      this.emitFile({ type: 'asset', fileName, source: code });
    },
  };
}
