import { dirname } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { build } from 'esbuild';

const bundledServer = fileURLToPath(new URL('../.cache/server/main.js', import.meta.url));

/**
 * Arguments with which Node runs the compiled server: half the memory of one that compiles itself at the start. Without
 * the second one Node sometimes takes what a request needs for lasting, and clears it away late.
 */
export const serverArguments = ['--max-semi-space-size=8', '--no-allocation-site-pretenuring', bundledServer];

/** The server, what it runs aside, and the tools of operators. */
const programs = [
  'main.ts',
  'workbook/work.ts',
  'workbook/judge/judgePhoto.ts',
  'store/toPostgres.ts',
  'patches/makePatch.ts',
];

export async function bundleServer() {
  await build({
    entryPoints: programs.map((file) => fileURLToPath(new URL(file, import.meta.url))),
    outdir: dirname(bundledServer),
    entryNames: '[name]',
    bundle: true,
    platform: 'node',
    format: 'esm',
    target: 'node20',
    external: ['libsql', 'pg-native', 'sharp', 'pdfkit', 'fontkit', 'subset-font', 'tinypool'],
    // Packages in the older module form ask for "require".
    banner: {
      js: "import { createRequire as requireOf } from 'node:module';\nconst require = requireOf(import.meta.url);",
    },
  });
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) await bundleServer();
