/*
 * Checks on a fake clock when a request is given up. Requests share one count of arrived pieces,
 * so those that run side by side keep each other waiting, and the seconds expected here depend on
 * which of them overlap.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { readWhole, unlessSilent } from './unlessSilent.ts';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** Asks for a file whose pieces come at these seconds, and which ends with the last one unless it is cut off. */
function ask(seconds: number[], isCut = false) {
  const outcome = { at: 0, text: '' };
  const begin = Date.now();
  const end = (text: string) => Object.assign(outcome, { at: (Date.now() - begin) / 1000, text });
  const body = new ReadableStream({
    start(stream) {
      for (const at of seconds) setTimeout(() => stream.enqueue(new TextEncoder().encode('x')), at * 1000);
      if (!isCut) setTimeout(() => stream.close(), (seconds.at(-1) ?? 0) * 1000 + 1);
    },
  });
  const whole = unlessSilent((_call, hear) => readWhole(new Response(body), hear));
  whole.then(
    async (blob) => end(await blob.text()),
    () => end('nothing'),
  );
  return outcome;
}

it('what still arrives, or waits behind it, has not failed; what stays out has', async () => {
  // The last piece of all comes at 44, so the third request, cut off after its own at 20, is given
  // up 15 silent seconds later, at 59.
  const outcomes = [ask([10, 20, 30, 40]), ask([44]), ask([20], true)];
  // Others don't keep it waiting for ever.
  await vi.advanceTimersByTimeAsync(50_000);
  expect(outcomes.map(({ text }) => text)).toEqual(['xxxx', 'x', '']);
  await vi.advanceTimersByTimeAsync(15_000);
  expect(outcomes[2]).toEqual({ at: 59, text: 'nothing' });

  const alone = ask([], true);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(alone).toEqual({ at: 15, text: 'nothing' });
  const behind = ask([], true);
  // A piece every 2 seconds never leaves 15 silent ones, so the limit of 60 for standing behind
  // others decides.
  ask(Array.from({ length: 50 }, (_, i) => 2 * i));
  await vi.advanceTimersByTimeAsync(99_000);
  expect(behind).toEqual({ at: 60, text: 'nothing' });
});

it('a request ends with its answer’s time', async () => {
  const end = vi.fn();
  const asked = unlessSilent(({ signal }) => {
    signal.addEventListener('abort', end);
    return new Promise(() => {});
  });
  // Attached before the clock moves, so that the rejection finds a handler.
  const failure = expect(asked).rejects.toThrow('silent');
  await vi.advanceTimersByTimeAsync(15_000);
  await failure;
  expect(end).toHaveBeenCalledOnce();
});
