/*
 * Checks window fitting with plain numbers and no browser: most tests look at what `fitWindow`
 * returns, and the last one passes its result on to `unsafeUnits`. Sizes are page pixels.
 */
import { expect, test } from 'vitest';
import { fitWindow, unsafeUnits } from './fit.ts';

// The strip's 900 / 360 = 2.5 exceeds the longest ratio, 22 / 9, so the picture is 880 high and
// leaves 10 at each end. The desktop's 1080 / (16 / 9) = 607.5 is rounded up to 608, and half of
// the remaining 1312 is 656.
test.each([
  ['a phone, filled', 384, 800, { left: 0, top: 0, width: 384, height: 800 }],
  ['a long phone, filled', 360, 800, { left: 0, top: 0, width: 360, height: 800 }],
  ['a strip, with bands above and below', 360, 900, { left: 0, top: 10, width: 360, height: 880 }],
  ['a tablet, filled', 768, 1024, { left: 0, top: 0, width: 768, height: 1024 }],
  ['a desktop window, a phone in its middle', 1920, 1080, { left: 656, top: 0, width: 608, height: 1080 }],
])('%s', (_name, width, height, expected) => {
  const fit = fitWindow(width, height);
  for (const [side, value] of Object.entries(expected)) expect(fit[side as keyof typeof fit]).toBe(value);
  expect(fit.scale).toBeCloseTo(fit.width / 768);
});

test.each([
  ['4:3', 768, 1024, 0, 0],
  ['4:3 with browser bars', 768, 1024, 70, 70],
  ['16:10', 800, 1280, 0, 0],
  ['16:10 with browser bars', 800, 1280, 80, 80],
  ['16:10, half of its screen', 800, 1280, 0, 640],
])('a tablet stays a tablet when it is turned: %s', (_name, width, height, bars, taken) => {
  const ratio = (windowWidth: number, windowHeight: number) => {
    const fit = fitWindow(windowWidth, windowHeight, 2, height / width);
    return fit.height / fit.width;
  };
  // With bars of 80, the turned 16:10 window is 1280 by 720. Its own shape would give 16 / 9; the
  // device's shape holds it at 1.6.
  const [upright, turned] = [ratio(width, height - bars), ratio(height - (taken - bars), width - bars)];
  for (const each of [upright, turned]) expect(each).toBeLessThanOrEqual(1.6);
});

test('edges lie between device pixels', () => {
  const { width, height, left } = fitWindow(1393, 851, 2.75);
  for (const edge of [width, height, left]) expect((edge * 2.75) % 1).toBeCloseTo(0, 5);
});

test('controls keep clear of an island and the line below, and bands around the picture count', () => {
  const safe = { top: 59, bottom: 34 };
  const units = unsafeUnits(fitWindow(393, 852), 852, safe);
  expect(units.top).toBeCloseTo((59 * 768) / 393 - 34);
  expect(units.bottom).toBeCloseTo((34 * 768) / 393 - 16);
  // The picture is 961 high here, and its bands of 119 and 120 already exceed the 59 and 34.
  expect(unsafeUnits(fitWindow(393, 1200), 1200, safe)).toEqual({ top: 0, bottom: 0 });
});
