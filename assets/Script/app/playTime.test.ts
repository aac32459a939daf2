import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { director } from '#engine';
import { playTime } from './playTime.ts';

const MINUTE = 60_000;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 2, 1, 23, 55) });
});
afterEach(() => {
  vi.useRealTimers();
});

it.each([
  ['a film over midnight is no rest', 6, 1000],
  ['a long break is one', 20, 0],
  ['a night is one', 500, 0],
])('%s', (_, minutes, left) => {
  playTime.seconds = 1000;
  director.hide('test');
  vi.setSystemTime(Date.now() + minutes * MINUTE);
  director.show('test');
  expect(playTime.seconds).toBe(left);
});
