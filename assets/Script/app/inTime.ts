import { director } from '#engine/core/director';
import { frame } from '#engine/core/frame';
import { after } from '#engine/core/wait';
import { SceneName } from '../data/paths.ts';

/** Seconds that a child waits for all that the game can start without. */
const PATIENCE = 8;

let left = PATIENCE;
// The login goes on with what the launch has left over.
director.events.on('scene-launched', (name: string) => {
  if (name !== SceneName.LoginScene) left = PATIENCE;
});

/**
 * The answer, or a rejection when it doesn't come in time. One wait after another shares the same patience; `most` is for
 * who has less.
 */
export async function inTime<T>(answer: Promise<T>, most = PATIENCE): Promise<T> {
  const start = frame.time;
  const limit = Math.min(left, most);
  let stop = () => {};
  const tooLate = new Promise<never>((_, reject) => {
    stop = after(limit, () => reject(new Error(`no answer in ${limit} s`)));
  });
  try {
    return await Promise.race([answer, tooLate]);
  } finally {
    stop();
    left = Math.max(0, left - (frame.time - start));
  }
}
