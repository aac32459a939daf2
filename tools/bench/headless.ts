import { createServer } from 'vite';
import { median, tell } from './tell.ts';

// Screens are tested without a browser, so one of them has to be cheap; and a dialog has to be there at once.

const server = await createServer({
  server: { middlewareMode: true, hmr: false, watch: null },
  logLevel: 'error',
});
const { playScreen, openDialog } = (await server.ssrLoadModule(
  '/tools/bench/headless-screen.ts',
)) as typeof import('./headless-screen.ts');
const repeat = async (run: () => Promise<number>) => {
  const times: number[] = [];
  for (let i = 0; i < 20; i++) times.push(await run());
  return median(times);
};
// The popups tell what they do.
console.debug = () => {};
const screen = await repeat(playScreen);
const dialog = await repeat(openDialog);
tell('headless test of one screen', `${screen.toFixed(1)} ms`, 'under 50 ms', screen < 50);
tell('cached dialog opens', `after ${dialog} frames`, 'within one frame', dialog <= 1);
await server.close();
