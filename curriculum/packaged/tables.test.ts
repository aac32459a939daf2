import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { battleStages } from './kingBattle.ts';
import { tables } from './tables.ts';

test.each(Object.keys(tables))('the game packages %s as the curriculum has it', (name) => {
  const file = new URL(`../../assets/resources/Bin/${name}.json`, import.meta.url);
  // Otherwise: npx tsx tools/tables.ts
  expect(JSON.parse(readFileSync(file, 'utf8'))).toEqual(tables[name]!());
});

test('the king battle has a stage for every sub-level of every grade', () => {
  const rows = battleStages();
  expect(rows.map(({ id }) => id)).toEqual(Array.from({ length: 75 }, (_, i) => i + 1));
  expect(rows[3]).toEqual({
    id: 4,
    name: '20以内不进退位加减',
    grade: 1,
    rank: 2,
    rankIndex: 3,
    rankName: '奋斗白银3',
    countDown: 12,
    chapterList: [30, 31, 32, 33, 34, 35, 36, 37, 38, 42, 43, 44, 45, 46, 47, 48, 49, 50],
  });
  const timesOf = (grade: number) => rows.filter((row) => row.grade === grade).map((row) => row.countDown);
  const first = [12, 10, 8, 12, 10, 8, 12, 10, 8, 7, 12, 10, 8, 7, 12, 10, 8, 7, 5, 12, 10, 8, 7, 5, 3];
  const later = [
    18, 15, 12, 18, 15, 12, 18, 15, 12, 10, 18, 15, 12, 10, 18, 15, 12, 10, 9, 18, 15, 12, 10, 9, 8,
  ];
  expect([1, 2, 3].map(timesOf)).toEqual([first, later, later]);
  expect(rows.filter((row) => row.rankName === '算力王者').map((row) => row.chapterList)).toEqual([
    [],
    [],
    [],
  ]);
});
