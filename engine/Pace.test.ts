/*
 * Feeds ten simulated seconds of evenly timed frames to `Pace` and compares how many it takes a
 * second.
 */
import { expect, test } from 'vitest';
import { Pace } from './Pace.ts';

// At 144 Hz the gaps between taken frames alternate between three ticks and two, so two in five
// pass: 57.6.
test.each([
  [50, 50],
  [59.9, 59.9],
  [60.4, 60.4],
  [75, 60],
  [90, 60],
  [120, 60],
  [144, 57.6],
])('a screen of %d Hz shows about %d frames a second', (rate, expected) => {
  const pace = new Pace();
  let taken = 0;
  for (let i = 0; i < rate * 10; i++) if (pace.takes(1000 + (i * 1000) / rate)) taken++;
  expect(Math.abs(taken / 10 - expected)).toBeLessThan(1);
});
