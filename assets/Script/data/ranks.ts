/** The big ranks of the king battle, lowest first. */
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

/** The names that the game shows and the server exchanges. */
export const BigDanChinese: Readonly<Record<BigDanEnum, string>> = {
  Bronze: '新秀青铜',
  Silver: '奋斗白银',
  Gold: '聪慧黄金',
  Platinum: '敏捷铂金',
  Diamond: '巧思钻石',
  StarShine: '智者星耀',
  King: '算力王者',
};

export const BigDanEnglish: Readonly<Record<string, BigDanEnum>> = Object.fromEntries(
  Object.values(BigDanEnum).map((rank) => [BigDanChinese[rank], rank]),
);
