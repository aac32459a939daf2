/*
 * Checks fractions written into a pattern such as "?/?" or "?/4". readFraction takes the given
 * fraction apart with partsOf and leaves the comparison with pattern and answer to writtenAs.
 */
import type { Question } from '../question.ts';
import { must, whole } from './reading.ts';

export function partsOf(text: string): [top: number, bottom: number] {
  const [top = '', bottom = '', ...more] = text.split('/');
  must(more.length === 0, `"${text}" is no fraction`);
  return [whole(top, 0), whole(bottom, 1)];
}

/** The boxes of the pattern get exactly this fraction, which no shorter one equals. */
export function writtenAs(pattern: string, answer: string, top: number, bottom: number): void {
  const shown = pattern.split('/');
  // Only the blank parts are expected in the answer: 3/4 in "?/4" wants "3".
  const right = [top, bottom].filter((_, i) => shown[i] === '?');
  must(right.length > 0 && answer === right.join(','), `${right} would be right`);
  must(
    shown.every((part, i) => part === '?' || Number(part) === [top, bottom][i]),
    'another fraction is given',
  );
  // A printed top or bottom settles the other number, so 2/4 may stand in "?/4" but not in "?/?".
  if (right.length < 2) return;
  for (let n = 2; n <= top; n++)
    must(top % n !== 0 || bottom % n !== 0, 'a shorter fraction would be refused');
}

export function readFraction({ topic, answer }: Question): void {
  const [given = '', pattern = ''] = topic.split(',');
  const [top, bottom] = partsOf(given);
  must(top > 0 && top < bottom && bottom <= 9, 'not a part of a whole');
  writtenAs(pattern, answer, top, bottom);
}
