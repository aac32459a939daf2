/*
 * Offers arithmetic for animation and layout: clamping, interpolation, wrapping, random choice,
 * and angles and distances in the plane. Angles in degrees or radians are brought into one turn by
 * the same wrapping function, and distances and directions are built up from the differences of
 * coordinates. Choices from lists are handed on to the shared list helpers, while numeric ranges
 * draw from the common random source. It keeps no state of its own.
 */
import { random } from './random.ts';
import { Utils } from './Utils.ts';

const TURN = 2 * Math.PI;

/** Numbers for animation and layout. */
export class UtilMath {
  static readonly BYTE_TO_M = 1 / (1024 * 1024);
  static readonly BYTE_TO_K = 1 / 1024;
  /**
   * Rounded to seven digits; the conversion methods below work with the full value of pi instead.
   */
  static readonly Deg2Rad = 0.01745329;
  static readonly Rad2Deg = 57.29578;

  /** 1 for 0. */
  static Sign(f: number): number {
    return f < 0 ? -1 : 1;
  }

  static clamp(num: number, min: number, max: number): number {
    // The lower limit is checked first, so it wins for a small number when the limits are
    // reversed. NaN passes through.
    return num < min ? min : Math.min(num, max);
  }

  static clamp01(value: number): number {
    return UtilMath.clamp(value, 0, 1);
  }

  static lerp(from: number, to: number, t: number): number {
    // Outside 0 to 1 `t` counts as the nearer end, so the result never overshoots.
    return from + (to - from) * UtilMath.clamp01(t);
  }

  /** Between two angles in degrees, the short way round. */
  static lerpAngle(a: number, b: number, t: number): number {
    // From 90 to 300 the wrapped turn is 210, more than half a circle, so it becomes -150; half
    // way gives 15. The result itself may lie outside 0 to 360.
    const turn = UtilMath.repeat(b - a, 360);
    return a + (turn > 180 ? turn - 360 : turn) * UtilMath.clamp01(t);
  }

  /** Wraps `t` into 0 up to, not including, `length`. */
  static repeat(t: number, length: number): number {
    // Rounding down, unlike a remainder, also lifts negative values: -30 with length 360 gives
    // 330. A length of 0 gives NaN.
    return t - Math.floor(t / length) * length;
  }

  static randRange(param1: number, param2: number): number {
    return random() * (param2 - param1) + param1;
  }

  /** A whole number, both ends included. */
  static randRangeInt(param1: number, param2: number): number {
    // For 1 and 3 the draw spans 1 up to, not including, 4, so each whole number is equally
    // likely. Both ends must be whole numbers.
    return Math.floor(random() * (param2 - param1 + 1) + param1);
  }

  static randRangeArray<T>(arr: readonly T[]): T | undefined {
    return Utils.getRandomItemOfArray(arr);
  }

  /** `n` elements, or the list itself when it holds no more. */
  static randArrayRangeArray<T>(arr: T[], n: number, canRepeat = false): T[] | undefined {
    if (!arr.length) return undefined;
    // Comes before the question of repeats: asking for three out of two gives two, even if repeats
    // are allowed. Changing that result changes the caller's list.
    if (arr.length <= n) return arr;
    if (!canRepeat) return Utils.getRandomItemsOfArray(arr, n);
    // The list can't be empty here, so each draw finds an element.
    return Array.from({ length: n }, () => Utils.getRandomItemOfArray(arr)!);
  }

  /** A whole number from `min` up to, not including, `max`. */
  static random(min: number, max: number): number {
    return Math.floor(UtilMath.randRange(min, max));
  }

  static shuffle<T>(arr: T[]): T[] {
    return Utils.shuffleArray(arr);
  }

  static sample<T>(arr: readonly T[]): T | undefined {
    return Utils.getRandomItemOfArray(arr);
  }

  /** An empty text gives 0, one that is no number gives NaN. */
  static stringArrayToNumberArray(strArr: readonly string[]): number[] {
    // `Number` reads only its first argument, so the index that `map` passes along does no harm.
    return strArr.map(Number);
  }

  /** Into 0 up to, not including, 360. */
  static clampDegrees(degrees: number): number {
    return UtilMath.repeat(degrees, 360);
  }

  static clampRadians(radians: number): number {
    return UtilMath.repeat(radians, TURN);
  }

  static getDistance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.sqrt(UtilMath.getSquareDistance(x1, y1, x2, y2));
  }

  static getSquareDistance(x1: number, y1: number, x2: number, y2: number): number {
    // Enough for comparing distances, as it saves the root.
    return (y2 - y1) ** 2 + (x2 - x1) ** 2;
  }

  static getLineRadians(x1: number, y1: number, x2: number, y2: number): number {
    return UtilMath.getPointRadians(x2 - x1, y2 - y1);
  }

  static getLineDegree(x1: number, y1: number, x2: number, y2: number): number {
    return UtilMath.getPointDegree(x2 - x1, y2 - y1);
  }

  static getPointRadians(x: number, y: number): number {
    // From -pi to pi; a vector of length 0 gives 0.
    return Math.atan2(y, x);
  }

  static getPointDegree(x: number, y: number): number {
    // Straight down is -90 at first and becomes 270.
    return UtilMath.clampDegrees(UtilMath.toDegree(UtilMath.getPointRadians(x, y)));
  }

  static toDegree(radian: number): number {
    return radian * (180 / Math.PI);
  }

  static toRadian(degree: number): number {
    return degree * (Math.PI / 180);
  }

  static moveTowards(current: number, target: number, maxDelta: number): number {
    // Catches the last step, so 9 moves to 10 and not to 12 with a step of 3. A negative step
    // would lead away from the target.
    if (Math.abs(target - current) <= maxDelta) return target;
    return current + UtilMath.Sign(target - current) * maxDelta;
  }

  /** The length of the vector. */
  static normalize(x: number, y: number): number {
    // 3 and 4 give 5; no unit vector is made.
    return UtilMath.getDistance(0, 0, x, y);
  }
}
