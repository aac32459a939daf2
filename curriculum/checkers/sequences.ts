import { accepts, type Checker, checker, must, whole } from './reading.ts';

/** Every way to go on with a run of equal steps; beside a single number stand its two neighbours. */
function ways(parts: readonly string[], low: number, high: number): number[][] {
  const known = parts.flatMap((part, i) => (part === '?' ? [] : [[i, whole(part, low, high)] as const]));
  must(known.length > 0, 'no number is given');
  const [i, first] = known[0]!;
  const [j, last] = known.at(-1)!;
  const found = (i === j ? [1, -1] : [(last - first) / (j - i)]).map((step) =>
    parts.map((_, k) => first + (k - i) * step),
  );
  for (const run of found) {
    must(Number.isInteger(run[0]) && Number.isInteger(run[1]) && run[0] !== run[1], 'no equal steps');
    must(
      known.every(([k, n]) => run[k] === n),
      'no equal steps',
    );
    must(Math.min(...run) >= low && Math.max(...run) <= high, `leaves ${low}-${high}`);
  }
  return found.map((run) => run.filter((_, k) => parts[k] === '?'));
}

function run(low: number, high: number, more?: (parts: readonly string[]) => void): Checker {
  return checker(({ topic, answer }) => {
    const parts = topic.split(',');
    must(parts.length >= 3 && parts.length <= 5, `${parts.length} numbers`);
    must(parts.includes('?'), 'no blank');
    more?.(parts);
    accepts(answer, ways(parts, low, high));
  });
}

export const sequenceCheckers: Record<number, Checker> = {
  70: run(0, 999),
  106: run(1, 10),
  120: run(10, 20, (parts) => {
    must(parts[0] !== '?' && parts.at(-1) !== '?', 'the ball or the goal has no place');
    must(parts.filter((part) => part === '?').length <= 2, 'more than two blanks');
    const reach = Math.abs(Number(parts[0]) - Number(parts.at(-1)));
    must(reach === parts.length - 1, 'the line is counted by ones');
  }),
};
