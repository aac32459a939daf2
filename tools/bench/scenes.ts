import { createServer } from 'vite';
import { median, tell } from './tell.ts';

// What a quick child waits for in scenes: the time from a right answer until the next one can be given.

const USUAL = 3.5;
/** Where something is carried, cut and counted before the child's eyes. */
const STORY = { seconds: 4.5, types: [99, 100, 101, 102] };

const server = await createServer({
  server: { middlewareMode: true, hmr: false, watch: null },
  logLevel: 'error',
});
const { sceneTypes, waitsOf } = (await server.ssrLoadModule(
  '/tools/bench/scene-waits.ts',
)) as typeof import('./scene-waits.ts');
const { log } = console;
const quiet = () => {};
for (const type of sceneTypes) {
  // A level tells what it does.
  Object.assign(console, { log: quiet, debug: quiet });
  const seconds = median(await waitsOf(type));
  console.log = log;
  const bound = STORY.types.includes(type) ? STORY.seconds : USUAL;
  tell(`type ${type}`, `${seconds.toFixed(1)} s`, `at most ${bound} s`, seconds <= bound);
}
await server.close();
