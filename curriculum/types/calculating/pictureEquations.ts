import { filled, oneGroupFits } from '../../checkers/equations.ts';
import { onlyValue } from '../../checkers/formulas.ts';
import { differ, fill, holds, must, tokens, whole, wholes } from '../../checkers/reading.ts';
import { ask, blankOf, write } from '../../making/asking.ts';
import { cards, evenRank, slipsOf } from '../../making/cards.ts';
import { type Bounds, draw, has } from '../../making/draws.ts';
import { formula } from '../../making/formula.ts';
import { within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { chosenFormula } from '../duels.ts';
import type { Entries } from '../entry.ts';
import { chosen } from '../gists.ts';

/** Additions and subtractions of two numbers; `variant` "result" 2+3=?, "part" 2+?=5 or ?+3=5, absent both. */
export const pictureEquations = {
  /** 2+3=5|3+2=5|5-2=3 → 2: which of `terms` formulas the pictures show; `ops`, up to 10. */
  65: {
    form: '看图列式',
    seconds: 15,
    name: '看图选算式',
    title: '看看图，是哪个算式？',
    numbers: { terms: 3 },
    make: (bounds, random, progress) => {
      const shown = formula({ ...bounds, terms: 2, max: Math.min(bounds.max, 10) }, random, progress);
      const [a = 0, b = 0] = shown.operands;
      const right = `${write(shown)}=${shown.result}`;
      const [whole, first, second] = shown.signs[0] === '+' ? [shown.result, a, b] : [a, b, shown.result];
      const sums =
        shown.signs[0] === '-'
          ? [`${first}+${second}=${whole}`, `${second}+${first}=${whole}`]
          : // Turned round it would be right as well, so only a miscount is wrong.
            [
              `${first - 1}+${second}=${whole - 1}`,
              ...(whole < bounds.max ? [`${first}+${second + 1}=${whole + 1}`] : []),
            ];
      const family = [
        ...sums,
        `${whole}-${first}=${second}`,
        `${whole}-${second}=${first}`,
        `${whole}-${first + 1}=${second - 1}`,
      ];
      const wrong = new Set(family.filter((text) => text !== right && !/(^|=)0/.test(text)));
      // One wrong choice has the right sign, or the sign alone would tell.
      const sign = shown.signs[0]!;
      const [near, ...rest] = random
        .shuffle([...wrong])
        .sort((a, b) => Number(b.includes(sign)) - Number(a.includes(sign)));
      const all = random.shuffle([right, ...[near!, ...random.shuffle(rest)].slice(0, bounds.terms - 1)]);
      return { topic: all.join('|'), answer: `${all.indexOf(right) + 1}` };
    },
    check: ({ topic, answer }) => {
      const formulas = topic.split('|');
      differ(formulas);
      const shown = formulas[whole(answer, 1, formulas.length) - 1]!;
      must(formulas.length >= 2 && formulas.every(holds), 'a formula is wrong by itself');
      must(/^\d+[-+]\d+=\d+$/.test(shown), 'no picture of this');
      wholes(shown.replace(/[-+=]/g, ' '), ' ', 1, 10);
    },
    gist: chosen,
    duel: chosenFormula,
  },

  /** "3+?=7" typed below the pictures, whole up to 20. `variant` also "both": ?+?=7, the pictures show 3 and 4. */
  74: {
    form: '看图列式',
    seconds: 15,
    name: '看图写算式',
    title: '看看图，把算式填完整。',
    numbers: { min: 1, max: 10 },
    make: (numbers, random, progress) => {
      const bounds = within(numbers, 1, 20);
      const both =
        bounds.variant === undefined
          ? bounds.ops.includes('+') && random.next() < progress / 3
          : has(bounds, 'both');
      if (both) return bothParts(bounds, random, progress);
      const found = formula(bounds, random, progress);
      return ask(found, blankOf(found, bounds, random, progress));
    },
    check: ({ topic, answer }) => {
      if (topic.startsWith('?+?')) {
        // The screen takes the two numbers in either order, one digit each.
        must(/^\d,\d$/.test(answer) && holds(fill(topic, answer.split(','))), 'the answer is wrong');
      } else {
        must(tokens(topic).length === 5, 'the screen shows five pieces');
        filled(topic, answer, 1, 20);
      }
    },
  },

  /** "3+?=5|1,2,4": tap the group that is missing. */
  75: {
    form: '看图列式',
    seconds: 12,
    name: '点图补算式',
    title: '少了哪一张图？点一点。',
    numbers: { min: 1, max: 10 },
    make: chooseGroup,
    check: oneGroupFits,
  },

  /** "2+?=5|1,3,4": drag the group that is missing. */
  76: {
    form: '看图列式',
    seconds: 20,
    name: '拖图补算式',
    title: '少了哪一张图？拖一拖。',
    numbers: { min: 1, max: 10 },
    make: chooseGroup,
    check: oneGroupFits,
  },

  /** "2+?=5|1,3,4": lands with animals, tap or drag the missing herd. */
  116: {
    form: '看图列式',
    seconds: 25,
    name: '草地补算式',
    title: '空着的草地上该有几只小动物？',
    target: '数一数小动物，把草地算式补完整！',
    numbers: { min: 1, max: 10 },
    make: chooseGroup,
    check: oneGroupFits,
  },

  /**
   * 12-9=?,9+3=12 → 3: the question and, below it, another calculation with the same cubes. Variant "family" also asks
   * 9+?=12,12-9=3. Sums up to 20; `carry` as in `formula`.
   */
  21: {
    form: '看图列式',
    seconds: 15,
    name: '加减是一家',
    title: '看看方块，想加法算减法。',
    variants: { family: { title: '看看方块，问号里填几？' } },
    numbers: { max: 20 },
    make: opposites,
    check: ({ topic, answer }) => {
      const [asked = '', below = ''] = topic.split(',');
      onlyValue(asked, whole(answer, 0, 99));
      must(holds(below), 'the equation below is wrong');
      const parts = tokens(asked.replace('?', answer)).map(Number);
      const [first, second] =
        asked[asked.search(/[-+]/)] === '+' ? [parts[0]!, parts[2]!] : [parts[2]!, parts[4]!];
      must(first + second <= 20, 'more cubes than places');
      must(tokens(below).map(Number).includes(first) && below.includes(`${second}`), 'other numbers below');
    },
  },
} satisfies Entries;

function chooseGroup(numbers: Bounds, random: Random, progress: number): Question {
  const bounds = within(numbers, 1, 10);
  const { topic, answer, slips, below } = evenRank(3, bounds, random, () => {
    const found = formula({ ...bounds, terms: 2 }, random, progress);
    const blank = blankOf(found, bounds, random, progress);
    const { topic, answer } = ask(found, blank);
    return { topic, answer: Number(answer), slips: slipsOf(found, blank) };
  });
  const options = cards(answer, 3, bounds, random, slips, below);
  return { topic: `${topic}|${options.join(',')}`, answer: `${answer}` };
}

function bothParts(bounds: Bounds, random: Random, progress: number): Question {
  // One digit each: the blanks take either number first.
  const whole = { ...bounds, max: Math.min(bounds.max, 18), ops: '+', terms: 2 };
  const { operands, result } = draw(whole, () => {
    const found = formula(whole, random, progress);
    return found.operands.every((n) => n < 10) ? found : null;
  });
  return { topic: `?+?=${result}`, answer: operands.join(',') };
}

function opposites(bounds: Bounds, random: Random, progress: number): Question {
  const sum = formula(
    { ...bounds, ops: '+', terms: 2, max: Math.min(bounds.max, 20), places: 0 },
    random,
    progress,
  );
  const { result, operands } = sum;
  const [a, b] = operands;
  // The row below has its parts in either order, or the answer would always stand in the same place.
  const [c, d] = random.shuffle(operands);
  return random.next() < 0.5 && has(bounds, 'family')
    ? { topic: `${a}+?=${result},${result}-${c}=${d}`, answer: `${b}` }
    : { topic: `${result}-${a}=?,${c}+${d}=${result}`, answer: `${b}` };
}
