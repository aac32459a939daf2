import { onlyValue } from './formulas.ts';
import { accepts, blanks, type Checker, checker, holds, must, tokens, whole, wholes } from './reading.ts';

/** The numbers of the three circles, null for a blank. */
function circles(text: string): (number | null)[] {
  const parts = tokens(text);
  must(parts.length === 5, 'not three circles');
  return [0, 2, 4].map((i) => (parts[i] === '?' ? null : whole(parts[i]!, 0, 99)));
}

/** Every way to fill the blanks so that circle 0 holds what the other two have together. */
function ways(given: readonly (number | null)[], most: number): number[][] {
  const found: number[][] = [];
  const two = given.filter((n) => n === null).length > 1;
  for (let a = two ? 1 : 0; a <= most; a++) {
    for (let b = two ? 1 : 0; a + b <= most; b++) {
      const all = [a + b, a, b];
      if (given.every((n, i) => n === null || n === all[i]))
        found.push(all.filter((_, i) => given[i] === null));
    }
  }
  return found;
}

const split = checker(({ topic, answer }) => {
  const given = circles(topic);
  const missing = given.filter((n) => n === null).length;
  must(missing === 1 || missing === 2, 'one or two blanks');
  must(missing === 1 || (given[0] !== null && given[0]! <= 10), 'a part could have two digits');
  accepts(answer, ways(given, 99));
});

/** `whole`: which group of pictures lies in one long row. */
const pictures = (whole: 0 | 2) =>
  checker(({ topic, answer }) => {
    const [shown = '', counted = '', ...more] = topic.split(',');
    const given = circles(shown);
    const groups = circles(counted);
    groups.unshift(...groups.splice(whole, 1));
    must(more.length === 0 && String(given) === String(groups), 'pictures and circles differ');
    must(blanks(shown) === 1 && blanks(counted) === 1, 'not one blank');
    accepts(answer, ways(given, 10));
  });

const besideEquation = checker(({ topic, answer }) => {
  const [asked = '', diagram = ''] = topic.split(',');
  const [all = 0, first = 0, second = 0] = circles(diagram).map(Number);
  must(all === first + second, 'the parts are not the whole');
  onlyValue(asked, whole(answer, 0, 99));
  const numbers = asked.replace('?', answer).match(/\d+/g)!.map(Number);
  must(
    String(numbers.sort((a, b) => a - b)) === String([all, first, second].sort((a, b) => a - b)),
    'others',
  );
});

export const splitCheckers: Record<number, Checker> = {
  8: split,
  9: split,
  10: pictures(0),
  11: pictures(0),
  12: pictures(2),
  13: pictures(2),
  14: besideEquation,
  15: besideEquation,
  21: checker(({ topic, answer }) => {
    const [asked = '', below = ''] = topic.split(',');
    onlyValue(asked, whole(answer, 0, 99));
    must(holds(below), 'the equation below is wrong');
    const parts = tokens(asked.replace('?', answer)).map(Number);
    const [first, second] =
      asked[asked.search(/[-+]/)] === '+' ? [parts[0]!, parts[2]!] : [parts[2]!, parts[4]!];
    must(first + second <= 20, 'more cubes than places');
    must(tokens(below).map(Number).includes(first) && below.includes(`${second}`), 'other numbers below');
  }),
  22: checker(({ topic, answer }) => {
    must(blanks(topic) === 1, 'not one blank');
    whole(answer, 1, 99);
    const [chain = '', equation = ''] = topic.replace('?', answer).split(',');
    must(holds(chain) && holds(equation), 'the answer is wrong');
    const parts = tokens(chain);
    const [a = 0, , b = 0] = tokens(equation).map(Number);
    // As the screen decides which number hangs its parts below itself.
    const second = tokens(topic.split(',')[0]!)[0] === tokens(topic.split(',')[1]!)[0];
    const [left, right] = (second ? [parts[2], parts[4]] : [parts[0], parts[2]]).map(Number);
    must(left! + right! === (second ? b : a), 'the parts are not the number above them');
    must((second ? a + left! : right! + b) === 10, 'no ten is made');
  }),
  23: checker(({ topic, answer }) => {
    const [place = '', equation = ''] = topic.split(',');
    must(holds(equation), 'a wrong subtraction');
    const [a = 0, b = 0, c = 0] = wholes(equation.replace(/[-=]/g, ' '), ' ');
    must(a >= 11 && a <= 19 && b <= 9 && b > a - 10, 'ten need not be broken');
    must(whole(answer) === [a, b, c, a % 10, 10, 10 - b][whole(place, 0, 5)], 'another number stands there');
  }),
};
