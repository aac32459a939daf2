import { createServer } from 'vite';
import { startServer } from '../server/main.ts';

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

const backend = await startServer({ port: 0, host: '127.0.0.1' });
const vite = await createServer({
  server: {
    host: process.env.HOST,
    proxy: Object.fromEntries(BACKEND.map((path) => [`^/${path}/`, { target: backend.url }])),
  },
});
await vite.listen();
vite.printUrls();
