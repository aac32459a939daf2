import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer as createPort } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { createServer } from 'vite';

/** What the backend answers; all else is the game's own and rebuilt as its sources change. */
const BACKEND = [
  'api',
  'usercenter',
  'sterop',
  'patches',
  'uploads',
  'workbooks',
  'market',
  'innovation-h5',
  'page',
  'ticket',
  'account',
];

async function freePort(): Promise<number> {
  const server = createPort().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as { port: number };
  server.close();
  return port;
}

const port = await freePort();
// Begins anew when its sources or the curriculum change. All that it knows lies in its database.
const watched = ['server', 'curriculum'].map((folder) => `--include=${folder}/**`);
const backend = spawn(
  'node_modules/.bin/tsx',
  ['watch', '--clear-screen=false', ...watched, 'tools/backend.ts'],
  {
    env: { ...process.env, PORT: String(port), HOST: '127.0.0.1' },
    stdio: 'inherit',
  },
);
for (const end of ['exit', 'SIGTERM'] as const) process.on(end, () => backend.kill());
const target = `http://127.0.0.1:${port}`;

/** What is asked meanwhile waits for it, unless its sources have an error. */
async function untilItAnswers(): Promise<undefined> {
  for (let tries = 0; tries < 50 && !(await fetch(target).catch(() => null)); tries++) await setTimeout(100);
}

const vite = await createServer({
  server: {
    host: process.env.HOST,
    proxy: Object.fromEntries(BACKEND.map((path) => [`^/${path}/`, { target, bypass: untilItAnswers }])),
  },
});
await vite.listen();
vite.printUrls();
