import { carries } from '../making/formula.ts';
import { Random } from '../random.ts';

/** A row as the backend writes the questions of a level. */
export interface BirdTopicRow {
  topicId: number;
  topic: string;
  answer: string;
  typeId: number;
  typeName: string;
  chapterId: number;
  chapterName: string;
}

type Sign = '+' | '-';

/** A chain with one kind of sign, and what it comes to. */
interface Chain {
  sign: Sign;
  operands: readonly number[];
  result: number;
}

/** Which number is asked: that operand, or the result. */
type Asked = 0 | 1 | 2 | 'result';

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** Every whole = a + b as an addition or a subtraction. */
function pairs(sign: Sign, most: number, fits: (a: number, b: number) => boolean): Chain[] {
  const sums = range(0, most).flatMap((a) => range(0, most - a).map((b) => [a, b] as const));
  return sums
    .filter(([a, b]) => fits(a, b))
    .map(([a, b]) =>
      sign === '+' ? { sign, operands: [a, b], result: a + b } : { sign, operands: [a + b, b], result: a },
    );
}

/** The same with one more number, 1 to 9; `fits` gets the two steps as sums. */
function triples(sign: Sign, fits: (...steps: [number, number][]) => boolean): Chain[] {
  return pairs('+', 20, (a, b) => a > 0 && b > 0).flatMap(({ operands: [a = 0, b = 0] }) =>
    range(1, Math.min(9, 20 - a - b))
      .filter((c) => b < 10 && fits([a, b], [a + b, c]))
      .map((c) =>
        sign === '+'
          ? { sign, operands: [a, b, c], result: a + b + c }
          : { sign, operands: [a + b + c, c, b], result: a },
      ),
  );
}

const byTen = (a: number, b: number) => carries(a, b);
const smooth = (a: number, b: number) => b > 0 && a > 0 && !byTen(a, b);

function write({ sign, operands, result }: Chain, asked: Asked, isTurned = false) {
  const chain = operands.map((n, i) => (i === asked ? '?' : n)).join(sign);
  const whole = asked === 'result' ? '?' : `${result}`;
  return {
    topic: isTurned ? `${whole}=${chain}` : `${chain}=${whole}`,
    answer: `${asked === 'result' ? result : operands[asked]}`,
  };
}

/** So many questions of a pool, of which these numbers are asked. */
interface Portion {
  pool: readonly Chain[];
  asks: Partial<Record<Asked, number>>;
  /** So many of them have their chain behind the "=". */
  turned?: number;
}

type Question = ReturnType<typeof write>;

/** Questions that aren't in `known` yet, as long as there are such. */
function draw(portions: readonly Portion[], random: Random, known: Set<string>): Question[] {
  const questions = portions.flatMap(({ pool, asks, turned = 0 }) => {
    const rest = random.shuffle(pool);
    const all = Object.entries(asks).flatMap(([key, count]) =>
      Array.from({ length: count }, () => (key === 'result' ? key : (Number(key) as Asked))),
    );
    return all.map((asked, i) => {
      const isTurned = i < turned;
      const isNew = (chain: Chain) => !known.has(write(chain, asked, isTurned).topic);
      const [chain] = rest.splice(Math.max(0, rest.findIndex(isNew)), 1);
      rest.push(chain!);
      const question = write(chain!, asked, isTurned);
      known.add(question.topic);
      return question;
    });
  });
  return random.shuffle(questions);
}

const rows = (type: number, chapter: number, firstId: number, questions: readonly Question[]) =>
  questions.map(
    ({ topic, answer }, i): BirdTopicRow => ({
      topicId: firstId + i,
      topic,
      answer,
      typeId: type,
      typeName: '',
      chapterId: chapter,
      chapterName: '',
    }),
  );

// ---- the rescue: six chapters of thirty, from easy to hard

const inTeens = (a: number, b: number) => smooth(a, b) && a >= 10 && b < 10;
/** Few with a 0: they are soon seen through. */
const upTo = (most: number) => (a: number, b: number) => a + b <= most && (a * b > 0 || a + b === most);
const onceByTen = (...steps: [number, number][]) => steps.filter(([a, b]) => byTen(a, b)).length === 1;
const neverByTen = (...steps: [number, number][]) =>
  steps.every(([a, b]) => smooth(a, b)) && steps[0]![0] >= 10;
const wholeTens = (a: number, b: number) => b > 0 && a > 0 && (a + b) % 10 === 0 && a % 10 > 0 && a + b > 10;
const large = (a: number, b: number) => byTen(a, b) && a >= 14 && b >= 6 && Math.max(a, b) >= 10;

/** By knowledge point: whoever fails there is sent to its levels. */
const rescue: readonly (readonly [chapter: number, ...portions: Portion[]])[] = [
  [
    222,
    { pool: pairs('+', 9, upTo(9)), asks: { result: 9, 0: 5, 1: 4 } },
    { pool: pairs('-', 9, upTo(9)), asks: { result: 6, 0: 4, 1: 2 } },
  ],
  [
    228,
    { pool: pairs('+', 19, inTeens), asks: { result: 3, 0: 2, 1: 3 } },
    { pool: pairs('-', 19, inTeens), asks: { result: 2, 0: 2, 1: 3 } },
    { pool: triples('+', neverByTen), asks: { result: 1, 0: 1, 1: 1, 2: 5 } },
    { pool: triples('-', neverByTen), asks: { 1: 1, 2: 6 } },
  ],
  [
    240,
    { pool: pairs('+', 20, smooth), asks: { result: 8, 0: 4, 1: 3 } },
    { pool: pairs('-', 20, smooth), asks: { result: 8, 0: 3, 1: 4 } },
  ],
  [
    250,
    { pool: triples('+', onceByTen), asks: { result: 15 } },
    { pool: triples('-', onceByTen), asks: { result: 15 } },
  ],
  [
    254,
    { pool: pairs('+', 90, (a, b) => a >= 10 && b < 10 && byTen(a, b)), asks: { result: 15 } },
    { pool: pairs('-', 90, wholeTens), asks: { result: 4, 0: 2, 1: 9 } },
  ],
  [
    261,
    { pool: pairs('+', 100, large), asks: { result: 15 } },
    { pool: pairs('-', 100, large), asks: { result: 15 } },
  ],
];

export function rescueTopics(): BirdTopicRow[] {
  const known = new Set<string>();
  return rescue.flatMap(([chapter, ...portions], i) =>
    rows(2107, chapter, 30 * i + 1, draw(portions, new Random(`rescue ${chapter}`), known)),
  );
}

// ---- the race: chapters of twenty, all within 20

/** Sums with one number missing. */
const sums = (pool: Chain[]): Portion[] => [{ pool, asks: { 0: 10, 1: 10 } }];
const results = (...pools: Chain[][]): Portion[] =>
  pools.map((pool) => ({ pool, asks: { result: 20 / pools.length } }));

const teens = (from: number, to: number) => (a: number, b: number) =>
  smooth(a, b) && a + b >= from && a + b <= to;
const overTen = (a: number, b: number) => a < 10 && b < 10 && a + b > 10;

const race: [chapter: number, firstId: number, portions: Portion[]][] = [
  ...[5, 7, 9, 10].flatMap((most, i): typeof race => {
    const chapter = 921 + 3 * i;
    const id = 25351 + 60 * i;
    const less = pairs('-', most, upTo(most));
    return [
      [chapter, id, results(pairs('+', most, upTo(most)), less)],
      [chapter + 1, id + 20, sums(pairs('+', most, upTo(most)))],
      [
        chapter + 2,
        id + 40,
        i
          ? [{ pool: less, asks: { 0: 10, 1: 10 } }]
          : [
              { pool: less, asks: { result: 2 }, turned: 2 },
              { pool: less, asks: { 0: 1 }, turned: 1 },
              { pool: less, asks: { 0: 8, 1: 9 } },
            ],
      ],
    ];
  }),
  [958, 26091, results(pairs('+', 20, teens(13, 20)))],
  [959, 26111, sums(pairs('+', 19, teens(13, 19)))],
  [965, 26131, results(pairs('-', 19, teens(11, 19)))],
];

/** What the chapters after those ask by turns. */
const later: readonly Portion[][] = [
  results(pairs('+', 18, overTen)),
  results(pairs('-', 18, overTen)),
  sums(pairs('+', 18, overTen)),
  results(pairs('+', 20, smooth), pairs('-', 20, smooth)),
  [{ pool: pairs('-', 18, overTen), asks: { 0: 10, 1: 10 } }],
  results(pairs('+', 18, overTen), pairs('-', 18, overTen)),
];
const MORE = 36;

export function raceTopics(): BirdTopicRow[] {
  const next = Array.from({ length: MORE }, (_, i): (typeof race)[number] => [
    966 + i,
    26151 + 20 * i,
    later[i % later.length]!,
  ]);
  return [...race, ...next].flatMap(([chapter, firstId, portions]) =>
    rows(1107, chapter, firstId, draw(portions, new Random(`race ${chapter}`), new Set())),
  );
}
