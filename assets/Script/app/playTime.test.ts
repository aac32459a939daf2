import { afterAll, beforeEach, expect, it, vi } from 'vitest';

const MINUTE = 60_000;
const PLAYED = 1000;

beforeEach(() => {
  const kept = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
  });
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 2, 1, 23, 55) });
});
afterAll(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

async function start() {
  vi.resetModules();
  const { playTime } = await import('./playTime.ts');
  const { director } = await import('#engine/core/director');
  return { playTime, director };
}

it.each([
  ['midnight, and a film after it', 6, PLAYED],
  ['a long break', 20, 0],
  ['a night', 500, 0],
])(
  '%s: who has rested may play again, others not, also when they start the game anew',
  async (_, minutes, left) => {
    const { playTime, director } = await start();
    expect(playTime.seconds).toBe(0);
    playTime.seconds = PLAYED;
    director.hide('test');
    vi.setSystemTime(Date.now() + minutes * MINUTE);
    const again = await start();
    director.show('test');
    expect([playTime.seconds, again.playTime.seconds]).toEqual([left, left]);
  },
);
