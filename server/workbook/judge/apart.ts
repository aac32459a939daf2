import { fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import type { Lookup } from './judge.ts';
import { type Judgement, UNREADABLE } from './result.ts';

/** Compiled, it lies beside the server. */
const isCompiled = import.meta.url.endsWith('.js');
const program = isCompiled ? 'judgePhoto.js' : 'judgePhoto.ts';
/**
 * Milliseconds after which a photo's process ends, though the machine was too busy for it to reach its own limits. From
 * its sources it takes long to start.
 */
const LONGEST = isCompiled ? 18_000 : 60_000;

/** What a photo's process says: the code of its sheet, then how it is marked. */
export type Said = { code: string } | { judgement: Judgement };

/** Marks a photo in a process of its own: some are made to take all time or memory of whoever opens them. */
export function judgeApart(photo: string, exercisesOf: Lookup): Promise<Judgement> {
  const child = fork(program, [photo], {
    execArgv: isCompiled ? [] : ['--import', 'tsx'],
    cwd: fileURLToPath(new URL('.', import.meta.url)),
    // The server's own holds its secrets.
    env: {},
    timeout: LONGEST,
    killSignal: 'SIGKILL',
  });
  return new Promise<Judgement>((resolve, reject) => {
    child.on('message', (said: Said) => {
      if ('judgement' in said) resolve(said.judgement);
      else exercisesOf(said.code).then((exercises) => child.send({ exercises }), reject);
    });
    child.on('error', reject);
    child.once('exit', () =>
      child.killed ? reject(new Error('There was no time for it')) : resolve(UNREADABLE),
    );
  }).finally(() => child.kill('SIGKILL'));
}
