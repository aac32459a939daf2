import {
  askByVariant,
  type Bounds,
  draw,
  equation,
  type Formula,
  formula,
  generator,
  has,
  rising,
  write,
} from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';

/** Draws until the answer has the two digits at most that the screen lets a child type. */
export function short(bounds: Bounds, make: () => Question): Question {
  return draw(bounds, () => {
    const question = make();
    return question.answer.length <= 2 ? question : null;
  });
}

export const formulas: Generator[] = [
  /** 35+47=? All of `formula`; variants "part" 35+?=82 and "any". */
  generator(1, { max: 20 }, equation),

  /** 35+42=? written as a column, answer up to 99. Like type 1, additions and subtractions of two terms. */
  generator(5, { max: 99 }, (bounds, random, progress) =>
    short(bounds, () => equation({ ...bounds, terms: 2 }, random, progress)),
  ),

  /**
   * 19-3-2=? on the number line from 10 to 20: `min` and `max` are the ends of the stretch in use, jumps go up to 5.
   * `ops`, `terms` 2 or 3; variants "part" 12+?=15 and "any".
   */
  generator(20, { min: 10, max: 20 }, (bounds, random, progress) => {
    const made = draw(bounds, () => jumps(bounds, random, progress));
    return askByVariant(made, bounds, random);
  }),

  /** 1+2+3=? All of `formula`, as long as it fits into one row. */
  generator(43, { max: 20, terms: 3 }, (bounds, random, progress) =>
    draw(bounds, () => {
      const question = equation(bounds, random, progress);
      // A blank is as wide as three characters, and a second row would start in the middle of a number.
      return question.topic.length + 2 <= 17 ? question : null;
    }),
  ),

  /** 8+?=13: any number asked for (variant "any"), or "part", or "result"; "words": a sentence, 比35多8的数是? */
  generator(44, { max: 20, variant: 'any' }, (bounds, random, progress) => {
    if (!has(bounds, 'words')) return equation(bounds, random, progress);
    return sentence(formula({ ...bounds, terms: 2 }, random, progress), random);
  }),

  /** 25+17-8=?-8=? → 42,34: three terms worked step by step; `ops` with "*" or "/" too: 5+3*4=5+?=? */
  generator(49, { max: 100, terms: 3 }, (bounds, random, progress) =>
    steps(formula({ ...bounds, terms: 3 }, random, progress)),
  ),
];

function jumps({ min, max, ops, terms }: Bounds, random: Random, progress: number): Formula | null {
  const start = random.int(min, max);
  const made: Formula = { operands: [start], signs: [], result: start };
  while (made.operands.length < Math.min(terms, 3)) {
    const sign = random.pick([...ops].filter((s) => s === '+' || s === '-')) as '+' | '-';
    const jump = rising(1, 5, random, progress);
    made.result += sign === '+' ? jump : -jump;
    if (made.result < min || made.result > max) return null;
    made.operands.push(jump);
    made.signs.push(sign);
  }
  return made;
}

function sentence({ operands, signs, result }: Formula, random: Random): Question {
  const [a, b] = operands;
  const blank = (topic: string, answer = result) => ({ topic, answer: `${answer}` });
  switch (signs[0]) {
    case '+':
      return blank(random.pick([`比${a}多${b}的数是?`, `${a}和${b}的和是?`]));
    case '-':
      return blank(random.pick([`比${a}少${b}的数是?`, `${a}比${b}多?`]));
    case '*':
      return blank(random.pick([`${b}个${a}相加是?`, `${a}的${b}倍是?`]));
    default:
      return blank(random.pick([`${a}里面有?个${b}`, `把${a}平均分成${b}份，每份是?`]));
  }
}

function steps(made: Formula): Question {
  const [a = 0, b = 0, c = 0] = made.operands;
  const [first, second] = made.signs;
  const lastBindsFirst = first === '+' && (second === '*' || second === '/');
  const interim = lastBindsFirst ? made.result - a : first === '+' ? a + b : apply(a, first!, b);
  const rest = lastBindsFirst ? `${a}+?` : `?${second}${c}`;
  return { topic: `${write(made)}=${rest}=?`, answer: `${interim},${made.result}` };
}

function apply(a: number, sign: string, b: number): number {
  return sign === '-' ? a - b : sign === '*' ? a * b : a / b;
}
