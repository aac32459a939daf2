import { existsSync, readdirSync, statSync } from 'node:fs';
import { installPackages, root, run } from './install.mjs';

const SOURCES = [
  'assets',
  'curriculum',
  'engine',
  'host',
  'public',
  'server',
  'tools',
  'index.html',
  'package.json',
  'package-lock.json',
  'tsconfig.json',
  'vite.config.ts',
];

/** When the newest file below the path was changed. */
function newest(path) {
  const info = statSync(path);
  if (!info.isDirectory()) return info.mtimeMs;
  return Math.max(info.mtimeMs, ...readdirSync(path).map((name) => newest(`${path}/${name}`)));
}

function isBuilt() {
  const page = `${root}dist/index.html`;
  const server = `${root}.cache/server/main.js`;
  if (!existsSync(page) || !existsSync(server)) return false;
  const built = Math.min(statSync(page).mtimeMs, statSync(server).mtimeMs);
  return SOURCES.every((source) => newest(root + source) <= built);
}

installPackages();
if (!isBuilt()) {
  console.log(
    'Building the game … Until its address stands here, a browser that knows it opens the one before.',
  );
  run('npm', ['run', '--silent', 'build']);
}
// In this process: whatever ends it ends the server too.
process.chdir(root);
const { runServer } = await import('../.cache/server/main.js');
await runServer();
