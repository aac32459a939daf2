import * as v from 'valibot';

/** Forms and ranges of what requests carry. */
export const whole = (least: number, most: number) =>
  v.pipe(v.number(), v.integer(), v.minValue(least), v.maxValue(most));

export const count = whole(0, 1_000_000);
export const gradeType = whole(1, 2);
export const grade = whole(0, 20);
export const travelId = whole(1, 1_000_000);
export const stars = whole(0, 3);
/** Seconds; fractions are kept. */
export const seconds = v.pipe(v.number(), v.finite(), v.minValue(0), v.maxValue(1_000_000));
export const time = whole(0, 8_640_000_000_000_000);
export const text = (longest: number) => v.pipe(v.string(), v.maxLength(longest));

const LONGEST_RECORD = 64 * 1024;

/** A record whose fields belong to the game: kept as it comes. */
export const anyRecord = v.pipe(
  v.record(v.string(), v.unknown()),
  v.check((record) => JSON.stringify(record).length <= LONGEST_RECORD, '内容过长'),
);
