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
/** Databases take no text with a zero character. */
export const text = (longest: number) =>
  v.pipe(
    v.string(),
    v.maxLength(longest),
    v.check((given) => !given.includes('\0'), '含有无效字符'),
  );

const LONGEST_RECORD = 64 * 1024;
const DEEPEST_RECORD = 50;

/** A record whose fields belong to the game: kept as it comes. */
export const anyRecord = v.pipe(
  v.record(v.string(), v.unknown()),
  v.check(
    (record) => isWithin(record, DEEPEST_RECORD) && JSON.stringify(record).length <= LONGEST_RECORD,
    '内容过长',
  ),
);

/** Whether records lie in each other no deeper than that: JSON can't be written of any depth that can be read. */
const isWithin = (value: unknown, levels: number): boolean =>
  typeof value !== 'object' ||
  value === null ||
  (levels > 0 && Object.values(value).every((part) => isWithin(part, levels - 1)));
