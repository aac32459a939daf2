import { onlyValue } from '../../checkers/formulas.ts';
import { blanks, fill, holds, must, steps, tokens, whole } from '../../checkers/reading.ts';
import { ask, askByVariant, blankOf } from '../../making/asking.ts';
import { type Bounds, draw, rising } from '../../making/draws.ts';
import type { Formula } from '../../making/formula.ts';
import { shares } from '../../making/numbers.ts';
import { places, within } from '../../making/screens.ts';
import type { Random } from '../../random.ts';
import type { Entries } from '../entry.ts';

/** Jumps on a line. */
export const numberLine = {
  /**
   * 19-3-2=? on the number line from 10 to 20: `min` and `max` are the ends of the stretch in use, jumps go up to 5.
   * `ops`, `terms` 2 or 3; variants "part" 12+?=15 and "any".
   */
  20: {
    form: '看图列式',
    seconds: 15,
    name: '数线上跳一跳',
    title: '看着数线跳一跳，问号里填几？',
    chained: true,
    numbers: { min: 10, max: 20 },
    make: (bounds, random, progress) => {
      const made = draw(bounds, () => jumps(bounds, random, progress));
      return askByVariant(made, bounds, random);
    },
    check: ({ topic, answer }) => {
      onlyValue(topic, whole(answer, 0, 99));
      const [start, ...jumps] = tokens(fill(topic, [answer]).split('=')[0]!);
      let at = whole(start!, 10, 20);
      must(jumps.length === 2 || jumps.length === 4, 'one or two jumps fit');
      for (let i = 0; i < jumps.length; i += 2) {
        at += jumps[i] === '+' ? Number(jumps[i + 1]) : -Number(jumps[i + 1]);
        must(at >= 10 && at <= 20, `the jump to ${at} leaves the line`);
      }
    },
  },

  /**
   * "18-5-1=?": one or two jumps (`terms` 2-3) on the line from 10 to 20, both the same way. `variant` "result" or
   * "part", absent both.
   */
  121: {
    form: '看图列式',
    seconds: 20,
    name: '足球跳数线',
    title: '足球跳到哪里？问号里填几？',
    target: '看着数线算一算，把球踢进球门！',
    numbers: { min: 10, max: 20, terms: 2 },
    make: (numbers, random, progress) => {
      const { min, max } = within(numbers, 10, 20);
      const jumps = places(numbers, 2, 3) - 1;
      const way = rising(jumps, max - min, random, progress);
      const lengths = shares(way, jumps, { ...numbers, min: 1, max: 10 }, random);
      const low = random.int(min, max - way);
      const sign = random.pick([...numbers.ops]) === '-' ? '-' : '+';
      const found = {
        operands: [sign === '+' ? low : low + way, ...lengths],
        signs: lengths.map(() => sign as '+' | '-'),
        result: sign === '+' ? low + way : low,
      };
      return ask(found, blankOf(found, numbers, random, progress));
    },
    check: ({ topic, answer }) => {
      must(!(topic.includes('+') && topic.includes('-')), 'the ball turns back');
      const [left = '', goal = ''] = fill(topic, [whole(answer, 1, 20)]).split('=');
      const [start, ...jumps] = left.split(/[-+]/).map(Number);
      must(blanks(topic) === 1 && holds(`${left}=${goal}`), 'the answer is wrong');
      must(jumps.length >= 1 && jumps.length <= 2 && jumps.every((n) => n >= 1 && n <= 10), 'no such jumps');
      must(
        [start!, ...steps(left)].every((n) => n >= 10 && n <= 20),
        'the ball leaves the line',
      );
    },
  },
} satisfies Entries;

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
