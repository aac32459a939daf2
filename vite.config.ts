import { defineConfig } from 'vitest/config';
import { compressedTwins } from './tools/compress.ts';
import { fonts } from './tools/fonts/vite-plugin.ts';
import { lastBuild } from './tools/lastBuild.ts';
import { licences } from './tools/licences.ts';
import { oldestBrowsers } from './tools/oldest/browsers.ts';
import { classNames } from './tools/oldest/classNames.ts';
import { packagedFiles } from './tools/packaged.ts';
import { page } from './tools/page.ts';
import { pictures } from './tools/pictures/vite-plugin.ts';
import { packagedTables } from './tools/tables.ts';
import { voice } from './tools/voice/vite-plugin.ts';
import { wholeImports } from './tools/wholeImports.ts';

export default defineConfig({
  base: './',
  plugins: [
    fonts(),
    pictures(),
    packagedTables(),
    voice(),
    classNames(),
    wholeImports(),
    compressedTwins(),
    licences(),
    lastBuild(),
    page(),
    packagedFiles(),
  ],
  server: {
    fs: {
      // Takes the place of Vite's own list. The children's data lie in ".data".
      deny: ['**/.data/**', '**/.git/**', '.env', '.env.*', '.npmrc', '*.{crt,pem,key,p12,pfx,cer,der}'],
    },
  },
  build: {
    // The oldest browsers read nearly all of it, and a test names the rest. Translated for them, classes would be slow.
    target: 'es2022',
    cssTarget: oldestBrowsers,
    // What the last build leaves behind is cleared away by a plugin.
    emptyOutDir: false,
    // Component classes are found by their names, so the build may not shorten them.
    rolldownOptions: {
      output: { keepNames: true },
      // Newcomers read what the first build says. It draws many pictures, and starts with one file that others ask for too.
      checks: { bundlerTimings: false, ineffectiveDynamicImport: false },
    },
    chunkSizeWarningLimit: 900,
  },
  test: {
    silent: 'passed-only',
    // A busy machine is slow, not wrong: these only end what hangs.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    expect: { poll: { timeout: 120_000 } },
    include: ['{engine,assets,curriculum,films,host,server,tools}/**/*.test.{ts,tsx}'],
  },
});
