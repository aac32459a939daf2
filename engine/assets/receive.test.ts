/*
 * Checks when waiting for a file counts as failed, on a fake clock and with a stubbed `fetch`.
 * `serve` plans the bytes of each body in advance, and the tests then move the clock past them.
 * Real globals and timers return after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { receive, receivePackaged } from './receive.ts';

const SECOND = 1000;

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/** Answers each address with pieces that come at these seconds; a list without an end never ends. */
function serve(files: Record<string, (number | 'end')[]>, type = 'image/webp') {
  const asked = vi.fn(async (address: string) => {
    const body = new ReadableStream({
      start(stream) {
        // 'end' takes its time from the entry before it, so it can't come first: [50, 'end']
        // closes the stream at 50,001 ms.
        for (const [i, at] of files[address]!.entries())
          if (at === 'end') setTimeout(() => stream.close(), Number(files[address]![i - 1]) * SECOND + 1);
          else setTimeout(() => stream.enqueue(new Uint8Array(1)), at * SECOND);
      },
    });
    return new Response(body, { headers: { 'content-type': type } });
  });
  vi.stubGlobal('fetch', asked);
  return asked;
}

test('a file that still arrives, or waits for others on a slow line, has not failed; one that is silent has, for all who ask in that moment', async () => {
  const asked = serve({ slow: [15, 30, 45, 'end'], next: [50, 'end'], lost: [10] });
  const [slow, next, lost] = ['slow', 'next', 'lost'].map((name) => {
    const ending = { at: 0, size: 0 };
    const end = (file?: Blob | null) => Object.assign(ending, { at: performance.now(), size: file?.size });
    receive(name).then(end, () => end());
    return ending;
  });
  const begin = performance.now();
  await vi.advanceTimersByTimeAsync(64 * SECOND);
  expect([slow!.size, next!.size, lost!.at]).toEqual([3, 1, 0]);
  await vi.advanceTimersByTimeAsync(SECOND);
  // Its own last byte came at 10 s, but the byte of `next` at 50 s counts for it too: 50 + 15 =
  // 65.
  expect(lost!.at - begin).toBe(65 * SECOND);
  // Asked again within 100 ms, it rejects without a fetch, hence still three calls; a second later
  // it fetches anew.
  await expect(receive('lost')).rejects.toThrow('silent');
  expect(asked).toHaveBeenCalledTimes(3);
  await vi.advanceTimersByTimeAsync(SECOND);
  receive('lost').catch(() => {});
  expect(asked).toHaveBeenCalledTimes(4);
});

test('the login page of a hotel is none of the game’s files', async () => {
  serve({ picture: [0, 'end'] }, 'text/html; charset=utf-8');
  // Attached before the clock moves, or the rejection would come unhandled.
  const failure = expect(receivePackaged('picture')).rejects.toThrow('the server has no picture');
  await vi.advanceTimersByTimeAsync(SECOND);
  await failure;
});
