import { type Checker, checker, must, signBetween, whole } from './reading.ts';

function fraction(text: string): [top: number, bottom: number] {
  const [top = '', bottom = '', ...more] = text.split('/');
  must(more.length === 0, `"${text}" is no fraction`);
  return [whole(top, 0), whole(bottom, 1)];
}

/** The boxes of the pattern get exactly this fraction, which no shorter one equals. */
function written(pattern: string, answer: string, top: number, bottom: number): void {
  const shown = pattern.split('/');
  const right = [top, bottom].filter((_, i) => shown[i] === '?');
  must(right.length > 0 && answer === right.join(','), `${right} would be right`);
  must(
    shown.every((part, i) => part === '?' || Number(part) === [top, bottom][i]),
    'another fraction is given',
  );
  if (right.length < 2) return;
  for (let n = 2; n <= top; n++)
    must(top % n !== 0 || bottom % n !== 0, 'a shorter fraction would be refused');
}

const read = checker(({ topic, answer }) => {
  const [given = '', pattern = ''] = topic.split(',');
  const [top, bottom] = fraction(given);
  must(top > 0 && top < bottom && bottom <= 9, 'not a part of a whole');
  written(pattern, answer, top, bottom);
});

export const fractionCheckers: Record<number, Checker> = {
  53: read,
  54: read,
  55: checker(({ topic, answer }) => {
    const [count = '', given = '', pattern = ''] = topic.split(',');
    const [top, bottom] = fraction(given);
    written(pattern, answer, whole(count, 2) * top, bottom);
  }),
  56: checker(({ topic, answer }) => {
    const [left, right] = topic.split(',').map(fraction);
    must(answer === signBetween(left![0] / left![1], right![0] / right![1]), 'another sign');
  }),
  57: checker(({ topic, answer }) => {
    must(!answer.includes(',') && topic.split('?').length === 2, 'not one blank with one answer');
    const [before = '', after = ''] = topic.split('?');
    must(answer.startsWith(before) && answer.endsWith(after), 'the answer is another equation');
    whole(answer.slice(before.length, answer.length - after.length), 1, 9);
    const terms = answer.split(/[-+=]/).map((term) => fraction(term.includes('/') ? term : `${term}/1`));
    must(terms.length === 3, 'not two terms and a result');
    const common = terms.reduce((product, [, bottom]) => product * bottom, 1);
    const [a, b, result] = terms.map(([top, bottom]) => (top * common) / bottom);
    must((answer.includes('-') ? a! - b! : a! + b!) === result, 'the answer is wrong');
  }),
};
