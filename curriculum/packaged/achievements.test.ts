import { expect, test } from 'vitest';
import { achievementRows } from './achievements.ts';

const rows = achievementRows();

test('orders are told apart, and rise within their group', () => {
  expect(new Set(rows.map((row) => row.achievementId)).size).toBe(rows.length);
  expect(new Set(rows.map((row) => `${row.groupName}-${row.groupOrder}`)).size).toBe(rows.length);
  for (const [i, row] of rows.entries()) {
    const before = rows[i - 1];
    if (before?.groupName === row.groupName && before.unlockType === row.unlockType)
      expect(Number(row.unlockValue), row.description).toBeGreaterThan(Number(before.unlockValue));
  }
});

test('the king battle has an achievement for each of its places', () => {
  const battle = rows.filter((row) => row.unlockType === 'Division');
  expect(battle.map((row) => Number(row.unlockValue))).toEqual([
    ...[8, 9, 17, 18, 19, 26, 27, 28, 29, 36, 37, 38, 39, 45, 46, 47, 48, 49, 55, 56, 57, 58, 59, 60],
  ]);
  expect(battle[2]).toMatchObject({ description: '王者对战段位达到奋斗白银 3', 'award.value': '500' });
  expect(battle.at(-1)).toMatchObject({ description: '王者对战段位达到算力王者', 'award.value': '3000' });
});
