/*
 * Makes and checks calculations of several terms, as question types keyed by number. Each `make`
 * has a formula drawn and writes it as topic and answer; each `check` sees only those two texts,
 * so both must agree on the exact format. Only type 49 also asks for the interim result in its
 * answer.
 */
import { filled } from '../../checkers/equations.ts';
import { oneBlank } from '../../checkers/formulas.ts';
import { blanks, evaluate, fill, must, steps, whole, wholes } from '../../checkers/reading.ts';
import { ask, equation, write } from '../../making/asking.ts';
import { draw } from '../../making/draws.ts';
import { type Formula, formula } from '../../making/formula.ts';
import { within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Entries } from '../entry.ts';

/** Three numbers and more, one step after another. */
export const chains = {
  /** 1+2+3=? All of `formula`, as long as it fits into one row. */
  43: {
    form: '口算',
    seconds: 18,
    name: '连着算一算',
    title: '看清符号，一步一步算。',
    chained: true,
    numbers: { max: 20, terms: 3 },
    make: (bounds, random, progress) =>
      draw(bounds, () => {
        // The topic itself gets at most 15 characters: 12+34+56=? has 10 and counts as 12. The
        // check holds to the same limit.
        const question = equation(bounds, random, progress);
        // A blank is as wide as three characters, and a second row would start in the middle of a number.
        return question.topic.length + 2 <= 17 ? question : null;
      }),
    check: oneBlank(9, (topic) => must(topic.length + 2 <= 17, 'a row ends within a number')),
  },

  /** "8+2-3=": the interim result, then the result. */
  80: {
    form: '口算',
    seconds: 20,
    name: '两步口算',
    title: '先算第一步，再算第二步。',
    chained: true,
    numbers: { min: 1, max: 20, terms: 3 },
    make: (numbers, random, progress) => {
      // `terms` stands after the spread, so a level cannot change it: the check takes exactly
      // three numbers. `within` throws if the level's range misses 0-999 altogether.
      const found = formula({ ...within(numbers, 0, 999), terms: 3 }, random, progress);
      return { topic: `${write(found)}=`, answer: `${found.result}` };
    },
    check: ({ topic, answer }) => {
      must(/^\d+[-+]\d+[-+]\d+=$/.test(topic), 'not three numbers');
      const results = steps(topic.slice(0, -1));
      // The way there counts as well as the end: 3-5+4 comes to 2 but passes through -2, so it is
      // refused.
      must(Math.min(...results) >= 0 && results.at(-1) === whole(answer), 'the answer is wrong');
    },
  },

  /** "456-122+120=?": the interim result, then the result. */
  109: {
    form: '口算',
    seconds: 25,
    name: '电路两步算',
    title: '先算第一步，再算第二步。',
    target: '一步一步算对，把灯点亮！',
    chained: true,
    numbers: { min: 1, max: 100, terms: 3 },
    make: (numbers, random, progress) =>
      ask(formula({ ...within(numbers, 0, 999), terms: 3 }, random, progress)),
    check: (question) => {
      must(/^\d+[-+]\d+[-+]\d+=\?$/.test(question.topic), 'not three numbers and the result');
      filled(question.topic, question.answer, 0, 999);
    },
  },

  /** 25+17-8=?-8=? → 42,34: three terms worked step by step; `ops` with "*" or "/" too: 5+3*4=5+?=? */
  49: {
    form: '口算',
    seconds: 25,
    name: '脱式计算',
    title: '先算哪一步？一步一步写下来。',
    chained: true,
    numbers: { max: 100, terms: 3 },
    make: (bounds, random, progress) => stepByStep(formula({ ...bounds, terms: 3 }, random, progress)),
    check: ({ topic, answer }) => {
      const values = wholes(answer, ',');
      // 25+17-8=?-8=? filled with 42,34 reads 25+17-8=42-8=34: three sides, each worth 34.
      const sides = fill(topic, values).split('=');
      must(blanks(topic) === values.length && sides.length === 3, 'not two steps');
      must(new Set(sides.map(evaluate)).size === 1, 'the steps differ in value');
      // One sign may be left in the middle: 42-8 passes, repeating 25+17-8 there does not.
      must(sides[1]!.split(/[-+*/]/).length === 2, 'the second row has its first step done');
    },
  },
} satisfies Entries;

function stepByStep(made: Formula): Question {
  const [a = 0, b = 0, c = 0] = made.operands;
  const [first, second] = made.signs;
  // In 5+3*4 the second sign goes first: the interim result is 17-5=12 and the row becomes 5+?.
  // Otherwise the first two numbers are joined: 25+17=42 leaves ?-8.
  const lastBindsFirst = first === '+' && (second === '*' || second === '/');
  const interim = lastBindsFirst ? made.result - a : first === '+' ? a + b : apply(a, first!, b);
  const rest = lastBindsFirst ? `${a}+?` : `?${second}${c}`;
  return { topic: `${write(made)}=${rest}=?`, answer: `${interim},${made.result}` };
}

function apply(a: number, sign: string, b: number): number {
  // Whatever is neither - nor * divides, so + must not get here; the caller adds by itself.
  return sign === '-' ? a - b : sign === '*' ? a * b : a / b;
}
