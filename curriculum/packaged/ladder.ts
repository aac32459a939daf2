/**
 * The big ranks of the king battle from the lowest up, each with the number of its levels. A level has as many stars as
 * its rank has levels; the highest rank has one level, with stars without end.
 */
export const ranks: readonly (readonly [name: string, levels: number])[] = [
  ['新秀青铜', 3],
  ['奋斗白银', 3],
  ['聪慧黄金', 4],
  ['敏捷铂金', 4],
  ['巧思钻石', 5],
  ['智者星耀', 5],
  ['算力王者', 0],
];

/** A place on the ladder. Levels count down: a rank is entered at its highest number and left upwards from 1. */
export interface Position {
  rank: string;
  level: number;
  star: number;
}

/** Where a battle leads: one star up or down. The game and the backend both go by it. */
export function afterBattle(position: Position, isWon: boolean): Position {
  return isWon ? afterVictory(position) : afterDefeat(position);
}

function afterVictory({ rank, level, star }: Position): Position {
  const index = rankIndex(rank);
  const [, stars] = ranks[index]!;
  if (stars === 0 || star < stars) return { rank, level, star: star + 1 };
  if (level > 1) return { rank, level: level - 1, star: 1 };
  const [next, levels] = ranks[index + 1]!;
  return { rank: next, level: levels, star: 1 };
}

function afterDefeat({ rank, level, star }: Position): Position {
  const index = rankIndex(rank);
  const [, levels] = ranks[index]!;
  if (star > 0) return { rank, level, star: star - 1 };
  if (level < levels) return { rank, level: level + 1, star: levels - 1 };
  if (index === 0) return { rank, level, star };
  const [below, stars] = ranks[index - 1]!;
  return { rank: below, level: 1, star: stars - 1 };
}

/** From 0; -1 for a name that is none of them. */
export const rankIndex = (rank: string) => ranks.findIndex(([name]) => name === rank);
