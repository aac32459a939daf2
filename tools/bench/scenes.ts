import { createServer } from 'vite';
import { median, tell } from './tell.ts';

// What a quick child waits for in scenes: the time from a right answer until the next one can be given.

const USUAL = 3.5;
/** Where something is carried, cut and counted before the child's eyes. */
const STORY = { seconds: 4.5, types: [99, 100, 101, 102] };
const TREE = [107, 108];

const server = await createServer({
  server: { middlewareMode: true, hmr: false, watch: null },
  logLevel: 'error',
});
const { openingOf, sceneTypes, waitsOf } = (await server.ssrLoadModule(
  '/tools/bench/scene-waits.ts',
)) as typeof import('./scene-waits.ts');
const { log } = console;
/** A level tells what it does. */
async function quietly<T>(play: () => Promise<T>): Promise<T> {
  const quiet = () => {};
  Object.assign(console, { log: quiet, debug: quiet });
  const played = await play();
  console.log = log;
  return played;
}

for (const type of sceneTypes) {
  const seconds = median(await quietly(() => waitsOf(type)));
  const bound = STORY.types.includes(type) ? STORY.seconds : USUAL;
  tell(`type ${type}`, `${seconds.toFixed(1)} s`, `at most ${bound} s`, seconds <= bound);
}

// The tree begins with a story, but only once.
const openings: number[] = [];
for (const type of sceneTypes) if (!TREE.includes(type)) openings.push(await quietly(() => openingOf(type)));
const usual = median(openings);
for (const type of TREE) {
  const seconds = await quietly(() => openingOf(type));
  const bound = `at most ${usual.toFixed(1)} s, as the others`;
  tell(`type ${type} begins`, `${seconds.toFixed(1)} s`, bound, seconds <= usual);
}
await server.close();
