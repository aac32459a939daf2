import { type Bounds, distinct, formula, generator, has, write } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { chooseCount } from '../screens.ts';

/** 3|5|4|0 → 5: the last field is the `layout` of the pictures: 0 scattered (up to 10), 1 in rows. */
function chooseWithLayout(bounds: Bounds, random: Random, progress: number): Question {
  const { layout = 0, max } = bounds;
  const { topic, answer } = chooseCount(
    { ...bounds, max: layout === 0 ? Math.min(max, 10) : max },
    random,
    progress,
  );
  return { topic: `${topic}|${layout}`, answer };
}

/** 3,1,2|2,3,1: `terms` groups on the left, the same numbers in another order on the right. */
function match(bounds: Bounds, random: Random, progress: number): Question {
  const left = distinct(bounds.terms, bounds, random, progress);
  let right = random.shuffle(left);
  if (right.join() === left.join()) right = [...right.slice(1), right[0]!];
  return {
    topic: `${left.join(',')}|${right.join(',')}`,
    answer: left.map((n) => right.indexOf(n) + 1).join(','),
  };
}

/** Questions answered by a tap. */
export const options: Generator[] = [
  /** Pictures to pictures. */
  generator(58, { terms: 3 }, match),
  /** Pictures to numerals. */
  generator(59, { terms: 3 }, match),

  /** The numeral is shown, the cards hold pictures. */
  generator(60, { terms: 3 }, chooseCount),
  /** Pictures are shown, the cards hold pictures. */
  generator(61, { terms: 3 }, chooseCount),
  /** Pictures are shown, the cards hold numerals. */
  generator(62, { terms: 3 }, chooseWithLayout),

  /**
   * 3,5|2 → 5: two groups. The level's title asks which has more, or with the variant "fewer" which has fewer.
   * `layout` 0 scattered (up to 10), 1 in rows, 2 in rows with lines between the pairs.
   */
  generator(63, { layout: 2 }, (bounds, random, progress) => {
    const max = bounds.layout === 0 ? Math.min(bounds.max, 10) : bounds.max;
    const groups = distinct(2, { ...bounds, max }, random, progress);
    const answer = has(bounds, 'fewer') ? Math.min(...groups) : Math.max(...groups);
    return { topic: `${groups.join(',')}|${bounds.layout}`, answer: `${answer}` };
  }),

  /** 3,7,5,9 → 9: four numerals. The level's title asks for the largest, or with the variant "smallest" for that. */
  generator(64, {}, (bounds, random, progress) => {
    const numbers = distinct(4, bounds, random, progress);
    const answer = has(bounds, 'smallest') ? Math.min(...numbers) : Math.max(...numbers);
    return { topic: numbers.join(','), answer: `${answer}` };
  }),

  /** 2+3=5|3+2=5|5-2=3 → 2: which of `terms` formulas the pictures show; `ops`, up to 10. */
  generator(65, { terms: 3 }, (bounds, random, progress) => {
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
  }),

  /** The flying saucer shows the numeral, the cards hold beans. */
  generator(93, { terms: 3 }, chooseCount),
  /** Pictures are shown, the cards hold pictures. */
  generator(94, { terms: 3 }, chooseCount),
  /** Pictures are shown, the cards hold numerals. */
  generator(95, { terms: 3 }, chooseWithLayout),
];
