import { execFileSync } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync, writeFileSync } from 'node:fs';
import type { Said } from './apart.ts';
import { judge } from './judge.ts';

// The program of a photo's process, which `apart.ts` starts and ends.

/** Seconds of work. Ordinary photos take one or two. */
const MOST_WORK = 10;
/** Bytes for the photo, of which an ordinary one takes 60 million. */
const MOST_MEMORY = 300_000_000;

/** Has the system end this process when it takes more, or when the whole machine is short of memory. */
function obeyLimits() {
  if (process.platform !== 'linux') return;
  const taken = 1024 * Number(/VmData:\s*(\d+)/.exec(readFileSync('/proc/self/status', 'utf8'))![1]);
  execFileSync('prlimit', [`--pid=${process.pid}`, `--cpu=${MOST_WORK}`, `--data=${taken + MOST_MEMORY}`]);
  writeFileSync('/proc/self/oom_score_adj', '1000');
}

const say = (said: Said) => process.send!(said);

// Without the server nobody waits for the marks. An ordinary end would wait for the photo.
process.once('disconnect', () => process.kill(process.pid, 'SIGKILL'));

try {
  obeyLimits();
  const judgement = await judge(process.argv[2]!, async (code) => {
    say({ code });
    const [{ exercises }] = await once(process, 'message');
    return exercises;
  });
  say({ judgement });
} catch (failure) {
  console.error('A photo could not be judged:', failure);
  process.exit(1);
}
