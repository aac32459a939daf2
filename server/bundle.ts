import { fileURLToPath, pathToFileURL } from 'node:url';
import { build } from 'esbuild';

/** Where the compiled server lies: it needs 50 MB less than one that compiles itself at the start. */
export const bundledServer = fileURLToPath(new URL('../.cache/server/main.js', import.meta.url));

export async function bundleServer() {
  await build({
    entryPoints: [fileURLToPath(new URL('main.ts', import.meta.url))],
    outfile: bundledServer,
    bundle: true,
    platform: 'node',
    format: 'esm',
    target: 'node20',
    packages: 'external',
    sourcemap: true,
  });
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) await bundleServer();
