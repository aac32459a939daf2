/*
 * Tests the number helpers at their edges, and that the seeded sequence gives the same values in
 * every run.
 */
import { expect, it } from 'vitest';
import { MathUtils } from './MathUtils.ts';
import { UtilMath } from './UtilMath.ts';

it('clamps, wraps and turns', () => {
  expect([
    UtilMath.Sign(0),
    UtilMath.clamp(5, 10, 1),
    UtilMath.clamp01(1.5),
    UtilMath.lerp(0, 10, 2),
  ]).toEqual([1, 10, 1, 10]);
  // The turns are 20 degrees forwards and 20 back; the result isn't wrapped, hence 360 and not 0.
  expect([UtilMath.lerpAngle(350, 10, 0.5), UtilMath.lerpAngle(10, 350, 0.5)]).toEqual([360, 0]);
  expect([-30, 720, 359].map(UtilMath.clampDegrees)).toEqual([330, 0, 359]);
  expect(UtilMath.getLineDegree(0, 0, 0, -1)).toBe(270);
  expect([
    UtilMath.moveTowards(0, 10, 3),
    UtilMath.moveTowards(9, 10, 3),
    UtilMath.moveTowards(10, 0, 3),
  ]).toEqual([3, 10, 7]);
  expect(UtilMath.stringArrayToNumberArray(['3', '', 'x'])).toEqual([3, 0, Number.NaN]);
});

it('repeats its decorative choices from run to run', () => {
  expect([1, 2, 3, 4, 5].map((seed) => +MathUtils.randomBySeed(seed).toFixed(5))).toEqual([
    0.70985, 0.97427, 0.20008, 0.97505, 0.75725,
  ]);
  // Needs the seed still at 1: 0.70985 * 4 + 1 rounds down to 3.
  expect([MathUtils.getRandomNumber(1, 5), MathUtils.seed]).toEqual([3, 2]);
});
