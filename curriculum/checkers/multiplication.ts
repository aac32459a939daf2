import { onlyValue } from './formulas.ts';
import { fromChinese } from './placeValue.ts';
import { accepts, blanks, type Checker, checker, fill, holds, must, whole, wholes } from './reading.ts';

function array(text: string): [rows: number, columns: number] {
  const [rows = 0, columns = 0, ...more] = wholes(text, '*', 1, 9);
  must(more.length === 0, 'no rows and columns');
  return [rows, columns];
}

/** Both orders of two factors, one where they are equal. */
const orders = (a: number, b: number) =>
  a === b
    ? [[a, b]]
    : [
        [a, b],
        [b, a],
      ];

/** Blanks filled one after the other, every equation of the row true. */
function inSequence(equations: readonly string[], answer: string): void {
  const values = wholes(answer, ',');
  must(blanks(equations.join()) === values.length, 'another number of blanks');
  for (const equation of fill(equations.join(), values).split(','))
    must(holds(equation), 'the answer is wrong');
}

const additionAndProduct = checker(({ topic, answer }) => {
  const [sum = '', product = ''] = topic.split(',');
  const terms = sum.split('=')[0]!.split('+');
  must(new Set(terms).size === 1, 'the added numbers differ');
  const [count, n] = [terms.length, whole(terms[0]!, 1, 9)];
  if (!product.startsWith('?*?')) {
    must(product.includes(`*${n}=`), 'another multiplication');
    return inSequence([sum, product], answer);
  }
  must(product === `?*?=${count * n}`, 'another product');
  accepts(
    answer,
    orders(count, n).map((pair) => [count * n, ...pair]),
  );
});

const kinds = ['水母', '贝壳', '鱼'];

/** "三乘五等于十五", "十五除以三等于五" and the rhymes "三五十五", "二三得六" as equations. */
function inFigures(words: string): string {
  const numeral = '[零一二三四五六七八九十]+';
  const said = words.match(new RegExp(`^(${numeral})(乘|除以)(${numeral})等于(${numeral})$`));
  if (said) {
    const [a, b, c] = [said[1]!, said[3]!, said[4]!].map(fromChinese);
    return `${a}${said[2] === '乘' ? '*' : '/'}${b}=${c}`;
  }
  must(words.length >= 3 && (words[2] !== '得' || words.length === 4), `"${words}" says no equation`);
  return `${fromChinese(words[0]!)}*${fromChinese(words[1]!)}=${fromChinese(words.slice(2).replace('得', ''))}`;
}

export const multiplicationCheckers: Record<number, Checker> = {
  29: checker(({ topic, answer }) => {
    const [row = '', picture = ''] = topic.split(',');
    const [rows, columns] = array(picture);
    const [one = '', other = ''] = row.split('=?+');
    must(
      one === `${rows}*${columns}` && other === `${columns}*${rows}=?`,
      'other rows than the pictures have',
    );
    inSequence([`${one}=?`, other], answer);
  }),
  30: checker(({ topic, answer }) => {
    const [text = '', pictures = ''] = topic.split(',');
    const [upper, lower] = pictures.split('|').map((part) => array(part).reduce((a, b) => a * b));
    const [, first, joint, second, question] = text.match(/^(..|鱼)(比|和)(..|鱼)(多|少|一共)\?个$/)!;
    must(first !== second && kinds.includes(first!) && kinds.includes(second!), 'not two kinds');
    const sum = joint === '和';
    const right = sum ? upper! + lower! : question === '多' ? upper! - lower! : lower! - upper!;
    must(right > 0 && whole(answer, 1, 99) === right, 'the answer is wrong');
  }),
  31: checker(({ topic, answer }) => {
    const [equation = '', picture = ''] = topic.split(',');
    const [rows, columns] = array(picture);
    onlyValue(equation, whole(answer, 1, 99));
    must(blanks(equation) === rows && whole(answer) === columns, 'not one blank a row');
  }),
  32: checker(({ topic, answer }) => {
    const [equation = '', picture = ''] = topic.split(',');
    const [rows, columns] = array(picture);
    must(equation === `?*?=${rows * columns}`, 'another product');
    accepts(answer, orders(rows, columns));
  }),
  33: checker(({ topic, answer }) => {
    const [shown = '', picture = ''] = topic.split(',');
    const [template = '', first = '', second = '', ...more] = shown.split('|');
    must(more.length === 0 && template.split('x').length === 2, 'not one place to fill');
    const rows = [template.replace('x', first), template.replace('x', second)];
    inSequence(rows, answer);
    must(rows[0] === `${array(picture).join('*')}=?`, 'other pictures');
  }),
  34: checker(({ topic, answer }) => onlyValue(topic, whole(answer, 1, 99))),
  35: checker(({ topic, answer }) => {
    const product = whole(topic.replace('?*?=', ''));
    const pairs: number[][] = [];
    for (let a = 1; a <= 9; a++) for (let b = 1; b <= 9; b++) if (a * b === product) pairs.push([a, b]);
    accepts(answer, pairs);
  }),
  36: checker(({ topic, answer }) => {
    const [equation = '', words = ''] = topic.split(',');
    must(holds(equation) && blanks(topic) === 1, 'no blank in the words');
    const said = words.replace('?', '零一二三四五六七八九'[whole(answer, 1, 9)]!);
    must(inFigures(said) === equation, 'the words say another equation');
  }),
  37: additionAndProduct,
  38: additionAndProduct,
};
