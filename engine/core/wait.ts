import { tween } from './tween.ts';

/** Calls `fn` after so many seconds of play, which stand still while the page is hidden; the result calls it off. */
export function after(seconds: number, fn: () => unknown): () => void {
  const timer = tween({}).delay(seconds).call(fn).start();
  return () => timer.stop();
}

/** For what belongs to no component; else its own `wait`, which ends with it. */
export function wait(seconds: number): Promise<void> {
  return new Promise((resolve) => void after(seconds, resolve));
}
