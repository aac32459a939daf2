import { ranks } from '#curriculum/packaged/ladder';

/** The big ranks of the king battle. */
export const BigDanEnum = {
  Bronze: 'Bronze',
  Silver: 'Silver',
  Gold: 'Gold',
  Platinum: 'Platinum',
  Diamond: 'Diamond',
  StarShine: 'StarShine',
  King: 'King',
} as const;
export type BigDanEnum = keyof typeof BigDanEnum;

/** Lowest first. */
export const BigDanIndex: readonly BigDanEnum[] = Object.values(BigDanEnum);

const ofEach = <T>(make: (name: string, levels: number) => T) =>
  Object.fromEntries(BigDanIndex.map((rank, i) => [rank, make(...ranks[i]!)])) as Readonly<
    Record<BigDanEnum, T>
  >;

/** Levels of each big rank, and stars of each level; the king's stars have no limit. */
export const AllDanInfo = ofEach((_, levels) => ({ levelNum: levels, starNum: levels }));

/** The names that the game shows and the server exchanges. */
export const BigDanChinese = ofEach((name) => name);

export const BigDanEnglish: Readonly<Record<string, BigDanEnum>> = Object.fromEntries(
  BigDanIndex.map((rank) => [BigDanChinese[rank], rank]),
);
