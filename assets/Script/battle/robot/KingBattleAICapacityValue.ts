import { AllDanInfo, type BigDanEnum, BigDanIndex } from '../../data/ranks.ts';

/** How strong an opponent is, and what blows take. */
export interface Capacity {
  /** Part of the answers that are right. */
  correctRate: number;
  KingBloodValue: number;
  /** A fireball. */
  KingAttackValue: number;
  /** A thunder. */
  ThunderAttackValue: number;
  TopicErrorValue: number;
}

/** By the level of a rank. A rank is entered at its highest number: its first opponent is its best. */
const CORRECT_RATES = [0.7, 0.8, 0.85, 0.9, 0.95];
const KING_CORRECT_RATE = 0.98;

const capacity = (correctRate: number): Capacity => ({
  correctRate,
  KingBloodValue: 200,
  KingAttackValue: 20,
  ThunderAttackValue: 10,
  TopicErrorValue: 15,
});

/** Opponents by big rank and "level_" with the number of the level; kings have one, "level_1". */
export const KingBattleAICapacityValue = Object.fromEntries(
  BigDanIndex.map((rank) => {
    const { levelNum } = AllDanInfo[rank];
    const rates = levelNum ? CORRECT_RATES.slice(0, levelNum) : [KING_CORRECT_RATE];
    return [rank, Object.fromEntries(rates.map((rate, i) => [`level_${i + 1}`, capacity(rate)]))];
  }),
) as Readonly<Record<BigDanEnum, Readonly<Record<string, Capacity>>>>;

/** The opponent of a child at that place; the weakest where there is no such place. */
export function capacityAt(rank: BigDanEnum | undefined, level: number): Capacity {
  return KingBattleAICapacityValue[rank ?? 'Bronze'][`level_${level || 1}`] ?? capacity(CORRECT_RATES[0]!);
}
