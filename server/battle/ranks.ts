import { ranks } from '#curriculum/packaged/kingBattle';

const KING = 60;

/** A king-battle position as a number that rises with it. */
export function divisionOf(rankName: string, level: number) {
  const rank = ranks.findIndex(([name]) => name === rankName) + 1;
  return rank === ranks.length ? KING : rank * 10 - level;
}
