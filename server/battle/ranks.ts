/** The big ranks of the king battle from the lowest up, with the sub-level at which each is entered. */
export const ranks: readonly [name: string, lowestLevel: number][] = [
  ['新秀青铜', 3],
  ['奋斗白银', 3],
  ['聪慧黄金', 4],
  ['敏捷铂金', 4],
  ['巧思钻石', 5],
  ['智者星耀', 5],
  ['算力王者', 0],
];

const KING = 60;

/** A king-battle position as a number that rises with it. */
export function divisionOf(rankName: string, level: number) {
  const rank = ranks.findIndex(([name]) => name === rankName) + 1;
  return rank === ranks.length ? KING : rank * 10 - level;
}
