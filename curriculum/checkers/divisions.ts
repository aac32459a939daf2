/*
 * Checks written divisions by working them out again and comparing the boxes with the answer.
 * Short and long division both start from division, which limits the divisor to one digit, and
 * build the expected list in the order of filling. quotientAndRemainder instead puts the answer
 * into the equation and returns the numbers without the remainder.
 */
import type { Question } from '../question.ts';
import { type Checker, must, whole, wholes } from './reading.ts';

function division(text: string): [dividend: number, divisor: number] {
  const [dividend = 0, divisor = 0] = wholes(text.split('=')[0]!, '/');
  must(divisor >= 1 && divisor <= 9 && dividend >= divisor, 'not a number from 1 to 9 that fits in');
  return [dividend, divisor];
}

export const shortDivision =
  (equationShown: boolean): Checker =>
  ({ topic, answer }) => {
    const [equation = '', ...codes] = topic.split(',');
    const [dividend, divisor] = division(equation);
    const quotient = Math.floor(dividend / divisor);
    must(quotient <= 9, 'a quotient of two digits');
    must(codes.length > 0 && new Set(codes).size === codes.length, 'no box or one twice');
    const product = `${quotient * divisor}`;
    // The order is fixed here, whatever the order of the codes. 17/5 with all five codes gives
    // "5,3,1,5,2": divisor, quotient, both digits of 15, remainder.
    const boxes: string[] = [];
    if (codes.includes('1')) boxes.push(`${divisor}`);
    if (codes.includes('2')) boxes.push(`${quotient}`);
    // A product of one digit has a single box, which either code 3 or code 4 asks for.
    if (codes.includes('3') || (codes.includes('4') && product.length === 1)) boxes.push(product[0]!);
    if (codes.includes('4') && product.length > 1) boxes.push(product[1]!);
    if (codes.includes('5')) boxes.push(`${dividend % divisor}`);
    must(answer === boxes.join(','), `${boxes} would be right`);
    must(equationShown || !codes.includes('1'), 'nothing tells the divisor');
  };

/** "?/?=?……?" with its numbers, the remainder left out where nothing remains. */
export function quotientAndRemainder(equation: string, answer: string): number[] {
  const shape = equation.replace('……', ' ').split(/[/= ]/);
  const values = wholes(answer, ',');
  // Blanks take the answer's values from left to right; one too few leaves undefined, one too many
  // stays in values.
  const all = shape.map((part) => (part === '?' ? values.shift() : whole(part)));
  must(values.length === 0 && all.every((n) => n !== undefined), 'another number of boxes');
  const [dividend = 0, divisor = 0, quotient = 0, remainder = 0] = all as number[];
  must(dividend === quotient * divisor + remainder && remainder < divisor, 'the answer is wrong');
  must(all.length === 3 || remainder > 0, 'nothing remains');
  return [dividend, divisor, quotient];
}

/** The rows named behind the formula, filled as they are worked by hand: only what school writes is asked for. */
export function longDivision({ topic, answer }: Question): void {
  const [equation = '', named = ''] = topic.split('|');
  const [dividend, divisor] = division(equation);
  const asked = wholes(named, ',', 1, 8);
  const quotient = `${Math.floor(dividend / divisor)}`;
  // The empty entry puts the first product at index 1. 84/3 gives 6, 24, 24, 0 from there on.
  const rows = ['', ...writtenRows(dividend, divisor)];
  must(Number(rows[1]) % 10 !== 0, 'the first product would lose its 0');
  must(!asked.includes(0) && Math.max(...asked) < rows.length, 'no such row');
  const boxes: string[] = [];
  let next = 1;
  for (const digit of quotient) {
    if (asked.includes(1)) boxes.push(digit);
    // A 0 in the quotient has no rows of its own, so next must stay where it is.
    if (digit === '0') continue;
    // 1 in asked means the quotient, so the first product is never asked for.
    if (next > 1 && asked.includes(next)) boxes.push(...rows[next]!);
    if (asked.includes(next + 1)) boxes.push(...rows[next + 1]!);
    next += 2;
  }
  must(answer === boxes.join(','), `${boxes} would be right`);
  must(boxes.length <= 10, 'one wrong digit would empty too many boxes');
}

/** One digit after the other is brought down, and what the divisor goes into is taken away. */
function writtenRows(dividend: number, divisor: number): string[] {
  const rows: string[] = [];
  let left = 0;
  for (const digit of `${dividend}`) {
    left = left * 10 + Number(digit);
    if (left < divisor) continue;
    // The first number divided already stands in the dividend and gets no row.
    if (rows.length > 0) rows.push(`${left}`);
    rows.push(`${left - (left % divisor)}`);
    left %= divisor;
  }
  return [...rows, `${left}`];
}
