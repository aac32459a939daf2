/*
 * Checks multiplication as rows and columns, as repeated addition and in Chinese words.
 * sumAndProduct fills its blanks through inSequence where one factor is given, and otherwise
 * accepts both orders from eitherOrder. inFigures only translates words into an equation and
 * doesn't test whether it is true.
 */
import type { Question } from '../question.ts';
import { fromChinese } from './numerals.ts';
import { accepts, blanks, fill, holds, must, whole, wholes } from './reading.ts';

export function rowsAndColumns(text: string): [rows: number, columns: number] {
  const [rows = 0, columns = 0, ...more] = wholes(text, '*', 1, 9);
  must(more.length === 0, 'no rows and columns');
  return [rows, columns];
}

/** Both orders of two factors, one where they are equal. */
export const eitherOrder = (a: number, b: number) =>
  a === b
    ? [[a, b]]
    : [
        [a, b],
        [b, a],
      ];

/** Blanks filled one after the other, every equation of the row true. */
export function inSequence(equations: readonly string[], answer: string): void {
  // Joined by commas, the equations are filled in one go, so the values run on from one equation
  // into the next.
  const values = wholes(answer, ',');
  must(blanks(equations.join()) === values.length, 'another number of blanks');
  for (const equation of fill(equations.join(), values).split(','))
    must(holds(equation), 'the answer is wrong');
}

export function sumAndProduct({ topic, answer }: Question): void {
  const [sum = '', product = ''] = topic.split(',');
  const terms = sum.split('=')[0]!.split('+');
  must(new Set(terms).size === 1, 'the added numbers differ');
  const [count, n] = [terms.length, whole(terms[0]!, 1, 9)];
  if (!product.startsWith('?*?')) {
    must(product.includes(`*${n}=`), 'another multiplication');
    inSequence([sum, product], answer);
    return;
  }
  must(product === `?*?=${count * n}`, 'another product');
  // "3+3+3+3=?,?*?=12" takes "12,4,3" as well as "12,3,4".
  accepts(
    answer,
    eitherOrder(count, n).map((pair) => [count * n, ...pair]),
  );
}

/** "三乘五等于十五", "十五除以三等于五" and the rhymes "三五十五", "二三得六" as equations. */
export function inFigures(words: string): string {
  const numeral = '[零一二三四五六七八九十]+';
  const said = words.match(new RegExp(`^(${numeral})(乘|除以)(${numeral})等于(${numeral})$`));
  if (said) {
    const [a, b, c] = [said[1]!, said[3]!, said[4]!].map(fromChinese);
    return `${a}${said[2] === '乘' ? '*' : '/'}${b}=${c}`;
  }
  // 得 stands only before a product of one character, as in 二三得六; 三五十五 goes without it.
  must(words.length >= 3 && (words[2] !== '得' || words.length === 4), `"${words}" says no equation`);
  // One character for each factor, the rest is the product: 三五十五 becomes 3*5=15.
  return `${fromChinese(words[0]!)}*${fromChinese(words[1]!)}=${fromChinese(words.slice(2).replace('得', ''))}`;
}
