import { expect, test } from 'vitest';
import { fill } from '../checkers/reading.ts';
import { sign } from '../making/numbers.ts';
import { BATTLE_TYPE } from './battleQuestions.ts';
import { type BattleTopicRow, battleTopics } from './battleTopics.ts';
import { battleStages } from './kingBattle.ts';
import { tables } from './tables.ts';
import { workbookRows } from './workbooks.ts';

test('no two rows of a packaged table have one id', () => {
  for (const rows of Object.values(tables)) {
    const ids = rows().map(({ id }) => id);
    expect(new Set(ids).size).toBe(ids.length);
  }
});

test('sheets keep the files that apps on phones know', () => {
  const fileOf = (id: number) => workbookRows().find((row) => row.id === id)?.pdfUrl;
  expect([1, 48, 49, 86, 210, 211, 233].map(fileOf)).toEqual(
    ['G1-1-1-1', 'G1-1-6-6', 'G1-2-1-1', 'G2-1-1-5', 'G3-2-4-10', 'G0-1-1-1', 'G0-2-3-1'].map(
      (name) => `workbooks/${name}.pdf`,
    ),
  );
});

/** "3/4" is worth as much as "0.75". */
const worth = (answer: string) => {
  const [top, below = '1'] = answer.split('/');
  return Number(top) / Number(below);
};

/** Whether a formula with brackets and decimals says the truth. */
function isTrue(formula: string): boolean {
  const [left, relation, right] = formula.split(/([<>=])/);
  const value = (side = '') => Math.round(1000 * new Function(`return ${side}`)());
  return sign(value(left), value(right)) === relation;
}

/** One card is right, and the others are worth something else. */
function isFair({ topic, type, answer, wrongAnswers }: BattleTopicRow): boolean {
  const wrong = wrongAnswers.split(',');
  const isRelation = /[<>=]/.test(answer);
  const isFormula = /^[\d.+\-*/=?()]+$/.test(topic) && type === BATTLE_TYPE.equation;
  return (
    new Set([answer, ...wrong]).size === (isRelation ? 3 : 4) &&
    (isRelation || !wrong.map(worth).includes(worth(answer))) &&
    (!isFormula || isTrue(fill(topic, [answer])))
  );
}

test('every battle has enough questions, each with one right card', () => {
  // Two kings with a health of 200 stand at most 39 rounds, in each of which a thunder takes 10.
  const longest = 39;
  for (const grade of [1, 2, 3]) {
    const rows = battleTopics(grade);
    expect(new Set(rows.map(({ topic }) => topic)).size).toBe(rows.length);
    for (const { chapterList } of battleStages().filter((stage) => stage.grade === grade && stage.rank < 7)) {
      const questions = rows.filter(({ chapter }) => chapterList.includes(chapter));
      expect(new Set(questions.map(({ chapter }) => chapter)).size).toBe(chapterList.length);
      expect(questions.length).toBeGreaterThan(longest);
    }
    expect(rows.filter((row) => !isFair(row)).map(({ topic }) => topic)).toEqual([]);
  }
});

test('king battles stay within their grade', () => {
  const topics = (grade: number) => battleTopics(grade).map(({ topic }) => topic);
  expect(topics(2).filter((topic) => /秒|吨|千米|毫米|元\d\d分|[3-9]天.*小时/.test(topic))).toEqual([]);
  expect(topics(2).some((topic) => /^\d元\d角\d分=\?分$/.test(topic))).toBe(true);
  const pairs = topics(3)
    .map((topic) => /^(\d)\/(\d),(\d)\/(\d)$/.exec(topic))
    .filter((pair) => pair !== null);
  expect(pairs.length).toBeGreaterThan(100);
  expect(pairs.filter(([, a, b, c, d]) => a !== c && b !== d)).toEqual([]);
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
