import { director } from '#engine/core/director';
import { frame } from '#engine/core/frame';
import { after } from '#engine/core/wait';
import { SceneName } from '../data/paths.ts';

/** Seconds that a child waits for all that the game can start without. */
export const PATIENCE = 8;

/** Seconds for what the host has only to look up, while the child sees what it is for. */
export const PROMPT = 1;

let left = PATIENCE;
let waits = 0;
let counted = 0;

/** Takes off what has passed while the child waited, be it for one answer or for several. */
function count(): void {
  if (waits) left = Math.max(0, left - (frame.time - counted));
  counted = frame.time;
}

// The login goes on with what the launch has left over.
director.events.on('scene-launched', (name: string) => {
  count();
  if (name !== SceneName.LoginScene) left = PATIENCE;
});

/** The answer, or a rejection when it doesn't come within so many seconds. */
export async function within<T>(seconds: number, answer: Promise<T>): Promise<T> {
  let stop = () => {};
  const tooLate = new Promise<never>((_, reject) => {
    stop = after(seconds, () => reject(new Error(`no answer in ${seconds.toFixed(1)} s`)));
  });
  return Promise.race([answer, tooLate]).finally(() => stop());
}

/**
 * The same for what the game can start without. One wait after another shares the same patience, but who answers promptly
 * is heard also when the silence of others has used it up; `most` is for who has less.
 */
export async function inTime<T>(answer: Promise<T>, most = PATIENCE): Promise<T> {
  count();
  waits++;
  try {
    return await within(Math.max(PROMPT, Math.min(left, most)), answer);
  } finally {
    count();
    waits--;
  }
}
