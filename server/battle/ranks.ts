import { rankIndex, ranks } from '#curriculum/packaged/ladder';

const KING = 60;

/** A king-battle position as a number that rises with it. */
export function divisionOf(rankName: string, level: number) {
  const rank = rankIndex(rankName) + 1;
  return rank === ranks.length ? KING : rank * 10 - level;
}
