import { longDivision, quotientAndRemainder, shortDivision } from '../../checkers/divisions.ts';
import { must, wholes } from '../../checkers/reading.ts';
import { type Bounds, draw, has, rising } from '../../making/draws.ts';
import { allTables } from '../../making/formula.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import type { Entries } from '../entry.ts';
import { afterComma, opening } from '../gists.ts';

interface Division {
  dividend: number;
  divisor: number;
  quotient: number;
  remainder: number;
}

/** One-digit divisor (`tables`) and quotient; a remainder, unless the variant is "exact"; dividends from `min` to `max`. */
function division(bounds: Bounds, random: Random, progress: number): Division {
  return draw(bounds, () => {
    const divisor = random.pick(bounds.tables ?? allTables);
    const quotient = rising(1, bounds.times ?? 9, random, progress);
    const remainder = has(bounds, 'exact') ? 0 : random.int(1, divisor - 1);
    const dividend = quotient * divisor + remainder;
    const dull = quotient === 1 && random.next() < 0.7;
    return dividend > bounds.max || dividend < bounds.min || dull
      ? null
      : { dividend, divisor, quotient, remainder };
  });
}

/**
 * 45/7=?,1,2,3,4,5: the numbers name the hidden digits: 1 divisor, 2 quotient, 3 and 4 tens and ones of the product,
 * 5 remainder. At most `terms` of them are hidden, few at first.
 */
function bracket(codes: readonly number[]) {
  return (bounds: Bounds, random: Random, progress: number): Question => {
    const { dividend, divisor, quotient, remainder } = division(bounds, random, progress);
    const product = [...`${divisor * quotient}`];
    const usable = codes.filter((code) => code !== 4 || product.length > 1);
    const count = Math.min(usable.length, Math.max(1, Math.round(2 + (bounds.terms - 2) * progress)));
    const hidden = random.shuffle(usable).slice(0, Math.min(count, bounds.terms)).sort();
    const digits = ['', divisor, quotient, ...product, remainder];
    if (product.length === 1) digits.splice(4, 0, '');
    return {
      topic: `${dividend}/${divisor}=?,${hidden.join(',')}`,
      answer: hidden.map((code) => digits[code]).join(','),
    };
  };
}

export const divisions = {
  40: {
    form: '竖式',
    seconds: 35,
    name: '有余数的除法竖式',
    title: '商是几，余数是几？把竖式填完整。',
    numbers: { max: 89, terms: 5 },
    make: bracket([1, 2, 3, 4, 5]),
    check: shortDivision(true),
    gist: opening,
  },

  // Without the equation above the bracket a hidden divisor could not be known.
  48: {
    form: '竖式',
    seconds: 35,
    name: '除法竖式填空',
    title: '想一想乘法口诀，把竖式填完整。',
    numbers: { max: 89, terms: 4 },
    make: bracket([2, 3, 4, 5]),
    check: shortDivision(false),
    gist: opening,
  },

  /**
   * ?/?=?……?,5*12 → 12,5,2,2: 12 pictures, 5 in each bowl. `tables` are the bowls' contents; at first dividend and
   * divisor are given; variant "exact" leaves no remainder, and shares out among so many: 12/3=?,4*12 → 4. Three bowls of six are 18/6=3 and 18/3=6: 18|6,3|3,6 lists
   * what each blank takes.
   */
  41: {
    form: '乘除法',
    seconds: 35,
    name: '分一分有剩余',
    title: '每份一样多，能分几份，还剩几个？',
    variants: { exact: { title: '平均分成这么多份，每份是几？' } },
    numbers: { max: 30, tables: [2, 3, 4, 5, 6], times: 8 },
    make: (bounds, random, progress) => {
      // A single bowl would be shared out among nobody.
      const { dividend, divisor, quotient, remainder } = draw(bounds, () => {
        const found = division(bounds, random, progress);
        return found.quotient > 1 ? found : null;
      });
      const rest = remainder > 0 ? '……?' : '';
      const left = remainder > 0 ? [remainder] : [];
      const picture = `${divisor}*${dividend}`;
      if (progress < 0.4 && has(bounds, 'exact'))
        return { topic: `${dividend}/${quotient}=?,${picture}`, answer: `${divisor}` };
      if (progress < 0.4)
        return { topic: `${dividend}/${divisor}=?${rest},${picture}`, answer: [quotient, ...left].join() };
      const turns = quotient > remainder && quotient !== divisor;
      const blanks = turns
        ? [dividend, `${divisor},${quotient}`, `${quotient},${divisor}`, ...left]
        : [dividend, divisor, quotient, ...left];
      return { topic: `?/?=?${rest},${picture}`, answer: blanks.join(turns ? '|' : ',') };
    },
    check: ({ topic, answer }) => {
      const [equation = '', picture = '', ...more] = topic.split(',');
      const [each = 0, total = 0] = wholes(picture, '*');
      must(more.length === 0 && each <= 10 && total >= each, 'bowls that hold no more than ten');
      must(Math.ceil(total / each) <= 9, 'more than nine bowls');
      const taken = answer.split(answer.includes('|') ? '|' : ',').map((box) => wholes(box, ','));
      const [dividend, divisor, quotient] = quotientAndRemainder(
        equation,
        taken.map(([first]) => first).join(),
      );
      const isShared = total % each === 0 && quotient === each;
      must(dividend === total && (divisor === each || isShared), 'other pictures');
      // So many in each bowl, or so many bowls: nothing tells which is meant.
      const turns = equation.startsWith('?') && quotient! > total % each && quotient !== each;
      const twoWays = taken.filter((box) => box.length > 1).map((box) => box.join());
      const both = [`${each},${quotient}`, `${quotient},${each}`];
      must(
        twoWays.join('|') === (turns ? both.join('|') : ''),
        'a right way is refused or a wrong one taken',
      );
    },
    gist: afterComma,
  },

  /** 17/5=?……? → 3,2 */
  46: {
    form: '乘除法',
    seconds: 20,
    name: '有余数的除法',
    title: '商是几，余数是几？',
    numbers: { max: 89 },
    make: (bounds, random, progress) => {
      const { dividend, divisor, quotient, remainder } = division(bounds, random, progress);
      return { topic: `${dividend}/${divisor}=?……?`, answer: `${quotient},${remainder}` };
    },
    check: ({ topic, answer }) => {
      must(topic.endsWith('=?……?'), 'quotient and remainder are asked for');
      must(quotientAndRemainder(topic, answer)[2]! <= 9, 'a quotient of two digits');
    },
  },

  /**
   * 936/4=?|1,2 → 2,1,3,6,3,4: long division by a one-digit number (`tables`), dividends from `min` to `max`. The
   * numbers after "|" name the rows to fill: 1 the quotient, then the working from row 2 on; at first one row, later up
   * to `terms` of those that look as school writes them. Variants, also together: "exact" leaves no remainder; "long"
   * has a quotient as long as the dividend, "short" a shorter one, both without a 0; "zero" has one with a 0.
   */
  52: {
    form: '竖式',
    seconds: 55,
    name: '除法长竖式',
    title: '从最高位除起，把竖式填完整。',
    numbers: { min: 100, max: 999, terms: 3 },
    make: (bounds, random, progress) => {
      const [dividend, divisor] = draw(bounds, () => {
        const divisor = random.pick(bounds.tables ?? allTables);
        const any = rising(Math.max(bounds.min, 10), bounds.max, random, progress);
        const dividend = has(bounds, 'exact') ? any - (any % divisor) : any;
        const quotient = Math.floor(dividend / divisor);
        if (quotient < 10 || dividend < bounds.min || !hasShape(`${quotient}`, `${dividend}`, bounds))
          return null;
        // The first product is drawn without its zeros at the end: 5*2 would read as 1.
        return (Number(`${quotient}`[0]) * divisor) % 10 === 0 ? null : [dividend, divisor];
      });
      const count = Math.max(1, Math.round(1 + (bounds.terms - 1) * progress));
      const rows = [1, ...rowsAsInSchool(`${Math.floor(dividend / divisor)}`)].slice(0, count);
      return {
        topic: `${dividend}/${divisor}=?|${rows.join(',')}`,
        answer: working(dividend, divisor, rows),
      };
    },
    check: longDivision,
  },
} satisfies Entries;

function hasShape(quotient: string, dividend: string, bounds: Bounds): boolean {
  const zero = quotient.includes('0');
  if (has(bounds, 'zero')) return zero;
  if (has(bounds, 'long')) return !zero && quotient.length === dividend.length;
  return !has(bounds, 'short') || (!zero && quotient.length < dividend.length);
}

/** The screen writes every row in full, school only as far as the digit that was brought down last. */
function rowsAsInSchool(quotient: string): number[] {
  const last = quotient.length - 1;
  const places = [...quotient].flatMap((digit, place) => (digit === '0' ? [] : [place]));
  return places.flatMap((place, i) => {
    const product = i > 0 && place === last ? [2 * i + 1] : [];
    const rest = (places[i + 1] ?? last) === last ? [2 * i + 2] : [];
    return [...product, ...rest];
  });
}

/** The hidden digits in the order in which the division is worked by hand. */
function working(dividend: number, divisor: number, rows: readonly number[]): string {
  const quotient = `${Math.floor(dividend / divisor)}`;
  const digits: string[] = [];
  let left = dividend;
  let row = 1;
  for (const [i, digit] of [...quotient].entries()) {
    digits.push(digit);
    if (digit === '0') continue;
    const product = Number(digit) * 10 ** (quotient.length - 1 - i) * divisor;
    left -= product;
    if (row > 1 && rows.includes(row)) digits.push(...`${product}`);
    if (rows.includes(row + 1)) digits.push(...`${left}`);
    row += 2;
  }
  return digits.join(',');
}
