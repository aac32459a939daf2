import { Utils } from '../../data/tools/Utils.ts';

/** A child of the national list, which has the best first. */
export interface Rank {
  ucId: string;
  score: number;
}

/** Places of a list that is shown whole; whoever stands below them is shown right behind. */
const SHOWN = 30;
/** The last places, whose scores lead down to such a child. */
const STEPS = 5;

/** From 1; -1 for a child that isn't listed. */
export function placeOf(ranks: readonly Rank[], ucId: string): number {
  return ranks.findLastIndex((rank) => rank.ucId === ucId) + 1 || -1;
}

/** The place that a score takes: an equal one stays before it. Infinite where nobody is worse. */
export function placeFor(ranks: readonly Rank[], score: number): number {
  return ranks.findIndex((rank) => rank.score < score) + 1 || Number.POSITIVE_INFINITY;
}

/** With the child's best. */
export function join(ranks: readonly Rank[], own: Rank): Rank[] {
  const before = ranks.find(({ ucId }) => ucId === own.ucId);
  const others = ranks.filter((rank) => rank !== before);
  const best = before && before.score >= own.score ? before : own;
  return before === best ? [...ranks] : [...others, own].sort((a, b) => b.score - a.score);
}

/** Cut to what is shown, and never without the child. */
export function cut(ranks: readonly Rank[], own: Rank): Rank[] {
  if (ranks.length <= SHOWN) return [...ranks];
  const shown = ranks.slice(0, SHOWN);
  if (placeOf(shown, own.ucId) > 0) return shown;
  const first = SHOWN - STEPS;
  const scores = between(own.score, shown[first]!.score);
  const led = shown.map((rank, i) =>
    i < first ? rank : { ...rank, score: scores[i - first] ?? rank.score },
  );
  return [...led, own];
}

/** Five scores that lead down from one to the other; none where there is no room for them. */
function between(low: number, high: number): number[] {
  const all = Array.from({ length: Math.max(0, high - low - 1) }, (_, i) => low + 1 + i);
  return all.length < STEPS ? [] : Utils.getRandomItemsOfArray(all, STEPS).sort((a, b) => b - a);
}
