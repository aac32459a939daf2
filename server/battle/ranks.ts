import { ranks } from '#curriculum/packaged/kingBattle';

const KING = 60;

/** A place on the ladder: below the king's rank, levels count down and have as many stars as their rank has levels. */
export interface Position {
  rank: string;
  level: number;
  star: number;
}

export function afterVictory({ rank, level, star }: Position): Position {
  const index = indexOf(rank);
  const [, stars] = ranks[index]!;
  if (stars === 0 || star < stars) return { rank, level, star: star + 1 };
  if (level > 1) return { rank, level: level - 1, star: 1 };
  const [next, lowestLevel] = ranks[index + 1]!;
  return { rank: next, level: lowestLevel, star: 1 };
}

export function afterDefeat({ rank, level, star }: Position): Position {
  const index = indexOf(rank);
  const [, lowestLevel] = ranks[index]!;
  if (star > 0) return { rank, level, star: star - 1 };
  if (level < lowestLevel) return { rank, level: level + 1, star: lowestLevel - 1 };
  if (index === 0) return { rank, level, star };
  const [below, stars] = ranks[index - 1]!;
  return { rank: below, level: 1, star: stars - 1 };
}

const indexOf = (rankName: string) => ranks.findIndex(([name]) => name === rankName);

/** A king-battle position as a number that rises with it. */
export function divisionOf(rankName: string, level: number) {
  const rank = indexOf(rankName) + 1;
  return rank === ranks.length ? KING : rank * 10 - level;
}
