/*
 * Rebuilds a comma-separated run from its given numbers and holds the listed answers to what fits
 * the blanks. `equalSteps` checks the shape, lets `more` add a rule, then passes the result of
 * `ways` to `accepts`.
 */
import { accepts, type Checker, must, whole } from './reading.ts';

/** Every way to go on with a run of equal steps; beside a single number stand its two neighbours. */
function ways(parts: readonly string[], low: number, high: number): number[][] {
  const known = parts.flatMap((part, i) => (part === '?' ? [] : [[i, whole(part, low, high)] as const]));
  must(known.length > 0, 'no number is given');
  const [i, first] = known[0]!;
  const [j, last] = known.at(-1)!;
  // In 3,?,7 the step is (7 - 3) / 2 = 2. A single number gives two runs, and both must stay in
  // range.
  const found = (i === j ? [1, -1] : [(last - first) / (j - i)]).map((step) =>
    parts.map((_, k) => first + (k - i) * step),
  );
  for (const run of found) {
    // Two whole neighbours also prove the step whole.
    must(Number.isInteger(run[0]) && Number.isInteger(run[1]) && run[0] !== run[1], 'no equal steps');
    must(
      known.every(([k, n]) => run[k] === n),
      'no equal steps',
    );
    must(Math.min(...run) >= low && Math.max(...run) <= high, `leaves ${low}-${high}`);
  }
  return found.map((run) => run.filter((_, k) => parts[k] === '?'));
}

export function equalSteps(low: number, high: number, more?: (parts: readonly string[]) => void): Checker {
  return ({ topic, answer }) => {
    const parts = topic.split(',');
    must(parts.length >= 3 && parts.length <= 5, `${parts.length} numbers`);
    must(parts.includes('?'), 'no blank');
    more?.(parts);
    accepts(answer, ways(parts, low, high));
  };
}
