import { expect, it } from 'vitest';
import { afterBattle } from './ladder.ts';

type Place = [rank: string, level: number, star: number];

it.each<[Place, 'win' | 'loss', Place]>([
  [['新秀青铜', 3, 0], 'win', ['新秀青铜', 3, 1]],
  [['新秀青铜', 3, 3], 'win', ['新秀青铜', 2, 1]],
  [['新秀青铜', 1, 3], 'win', ['奋斗白银', 3, 1]],
  [['聪慧黄金', 1, 4], 'win', ['敏捷铂金', 4, 1]],
  [['智者星耀', 1, 5], 'win', ['算力王者', 0, 1]],
  [['算力王者', 0, 7], 'win', ['算力王者', 0, 8]],
  [['奋斗白银', 3, 1], 'loss', ['奋斗白银', 3, 0]],
  [['奋斗白银', 2, 0], 'loss', ['奋斗白银', 3, 2]],
  [['奋斗白银', 3, 0], 'loss', ['新秀青铜', 1, 2]],
  [['巧思钻石', 5, 0], 'loss', ['敏捷铂金', 1, 3]],
  [['算力王者', 0, 1], 'loss', ['算力王者', 0, 0]],
  [['算力王者', 0, 0], 'loss', ['智者星耀', 1, 4]],
  [['新秀青铜', 3, 0], 'loss', ['新秀青铜', 3, 0]],
])('after %s a %s leads to %s', ([rank, level, star], outcome, place) => {
  const after = afterBattle({ rank, level, star }, outcome === 'win');
  expect([after.rank, after.level, after.star]).toEqual(place);
});
