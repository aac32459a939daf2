import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { bundleServer } from '../../server/bundle.ts';
import { ended } from '../../server/testing/postgres.ts';
import { loadFromProcess, megabytes, prepareChild, startProcess } from '../../server/testing/processes.ts';
import { median, tell } from './tell.ts';

// A minute with many children at play on a server of this machine: nobody waits, and nothing piles up.

const CHILDREN = 600;
const SECONDS = 60;
const LOADERS = 3;
/** Seconds between a child's calls; a real one makes far fewer. */
const PAUSE = 2;

const folder = mkdtempSync(join(tmpdir(), 'game-crowd-'));
await bundleServer();
const server = await startProcess(join(folder, 'game.db'));

/** Middle of the memory in use during some seconds from now. */
async function memory(seconds: number): Promise<number> {
  const samples: number[] = [];
  for (let i = 0; i < seconds; i++, await setTimeout(1000)) samples.push(megabytes(server.process, 'VmRSS'));
  return median(samples);
}

try {
  const urls = [server.url];
  const tokens: string[] = [];
  for (let i = 0; i < CHILDREN; i++) tokens.push(await prepareChild(server.url, i));
  // The first calls of a new server are slower.
  await loadFromProcess({ urls, tokens: tokens.slice(0, 50), seconds: 3 });
  const alone = await loadFromProcess({ urls, tokens: tokens.slice(0, 1), seconds: 5, pause: 0.02 });
  const quiet = alone.times.reduce((sum, time) => sum + time, 0) / alone.times.length;

  const playing = Array.from({ length: LOADERS }, (_, part) =>
    loadFromProcess({
      urls,
      tokens: tokens.filter((_, i) => i % LOADERS === part),
      seconds: SECONDS,
      pause: PAUSE,
    }),
  );
  await setTimeout(SECONDS * 250);
  const early = await memory(SECONDS / 6);
  await setTimeout(SECONDS * 250);
  const late = await memory(SECONDS / 6);
  const loaded = await Promise.all(playing);
  const times = loaded.flatMap((one) => one.times).sort((a, b) => a - b);
  const errors = loaded.reduce((sum, one) => sum + one.errors, 0);
  const slow = times[Math.floor(times.length * 0.99)]!;
  tell(`${CHILDREN} children, ${times.length} calls`, `${errors} failed`, 'none', errors === 0);
  tell(
    '99 % of answers',
    `within ${slow.toFixed(1)} ms`,
    `5 times the ${quiet.toFixed(1)} ms of a single quiet call`,
    slow <= 5 * quiet,
  );
  tell(
    'memory in the first and the last half minute',
    `${early.toFixed(0)} and ${late.toFixed(0)} MB`,
    'flat',
    late <= early * 1.1,
  );
} finally {
  await ended(server.process, 'SIGTERM');
  rmSync(folder, { recursive: true, force: true });
}
