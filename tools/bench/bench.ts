import { spawnSync } from 'node:child_process';

// Every bound that the game keeps, each measured by a script of its own: `npm run bench`, or `npm run bench -- engine`.
const SCRIPTS: Record<string, string> = {
  engine: 'tools/bench/engine.ts',
  headless: 'tools/bench/headless.ts',
  level: 'tools/bench/level.ts',
  scenes: 'tools/bench/scenes.ts',
  enter: 'tools/bench/enter.ts',
  launch: 'tools/bench/launch.ts',
  login: 'tools/bench/login.ts',
  map: 'tools/bench/map.ts',
  parents: 'tools/bench/parents.ts',
  book: 'tools/bench/book.ts',
  curriculum: 'tools/bench/curriculum.ts',
  server: 'server/bench.ts',
  crowd: 'tools/bench/crowd.ts',
  families: 'tools/bench/families.ts',
};

const wanted = process.argv.slice(2);
for (const [name, script] of Object.entries(SCRIPTS)) {
  if (wanted.length && !wanted.includes(name)) continue;
  console.log(`\n${name}`);
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', script], { stdio: 'inherit' });
  if (status !== 0) process.exitCode = 1;
}
