import { blanks, type Checker, holds, must, steps } from './reading.ts';

/** Every number as whole hundredths, so that sums of decimals are exact. */
export function inHundredths(text: string): string {
  return text.replace(/\d+(\.\d+)?/g, (n) => `${Math.round(Number(n) * 100)}`);
}

export const exact = (text: string) => (text.includes('.') ? inHundredths(text) : text);

/** The same value in every blank makes the equation true, and no larger one does. */
export function onlyValue(equation: string, value: number): void {
  const filled = (n: number) => exact(equation.replace(/\?/g, `${n}`));
  must(equation.includes('?'), 'no blank');
  must(holds(filled(value)), 'the answer is wrong');
  must(!holds(filled(value + 1)), 'another answer would do as well');
  for (const side of filled(value).split('='))
    for (const n of steps(side)) must(n >= 0 && Number.isInteger(n), `${n} on the way`);
}

export const oneBlank =
  (longest: number, extra?: (topic: string) => void): Checker =>
  ({ topic, answer }) => {
    must(blanks(topic) === 1 && !topic.includes(','), 'not one blank');
    must(answer.length <= longest, 'too long to type');
    onlyValue(topic, Number(answer));
    extra?.(topic);
  };
