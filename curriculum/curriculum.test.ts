/*
 * Holds the plan, the generated levels and the placement test to the rules they must keep
 * together. The plan tests compare the exported rows, titles, shelves and forms with each other.
 * The level tests run `makeLevel` over many seeds and let the checker of each type work the
 * questions out anew. The placement tests compare the rating rows and topics with the travel rows.
 * Order 1 is the first practice and order 3 the challenge, and the seed settles which questions
 * come.
 */
import { describe, expect, test } from 'vitest';
import { faultOf } from './checkers/reading.ts';
import {
  formToTypes,
  knowledgePointClasses,
  ratingRows,
  ratingTopics,
  titleRows,
  topicsOf,
  travelRows,
} from './index.ts';
import { makeLevel } from './level.ts';
import { plan } from './plan/index.ts';
import type { Question } from './question.ts';
import { questionsPerLevel, travels } from './travels.ts';
import { effortOf, entryOf, gistOf, isScene, taughtTypes } from './types/index.ts';

const rows = travelRows();
const unique = (list: readonly unknown[]) => new Set(list).size === list.length;
/**
 * Equal neighbours pass, since several rows share one knowledge point.
 */
const ascends = (list: readonly number[]) => list.every((n, i) => i === 0 || n >= list[i - 1]!);

describe('the plan', () => {
  test('stands in the order in which the map unlocks it', () => {
    // Packs the place into one number that sorts by grade, then unit, then point: type 2, grade 3,
    // unit 4, point 250 gives 234250. A unit id of 10 or more would spill into the grade.
    const place = (row: (typeof rows)[number]) =>
      ((row.gradeType * 10 + row.gradeId) * 10 + row.unitId) * 1000 + row.knowledgePointId;
    expect(ascends(rows.map(place))).toBe(true);
    expect(ascends(rows.map((row) => row.knowledgePointId))).toBe(true);
    expect(plan.map((grade) => [grade.gradeType, grade.gradeId])).toEqual([
      [1, 1],
      [2, 1],
      [2, 2],
      [2, 3],
    ]);
    for (const grade of plan) expect(ascends(grade.units.map((unit) => unit.term))).toBe(true);
  });

  test('is divided into small steps', () => {
    const between = (low: number, high: number, list: readonly unknown[], name: string) =>
      expect(list.length >= low && list.length <= high, name).toBe(true);
    for (const grade of plan) {
      between(5, 8, grade.units, grade.name);
      for (const unit of grade.units) {
        between(2, 5, unit.points, unit.name);
        for (const point of unit.points) between(3, 5, point.travels, point.name);
      }
    }
  });

  test('never goes long without a scene to play', () => {
    const names = travels.map(({ type, row }) => (isScene(type) ? '' : row.chapterName));
    // A scene leaves an empty name and so two commas in a row: a, b, scene, c joins to "a,b,,c"
    // and splits into "a,b" and "c". A comma within a chapter name would count as one chapter
    // more.
    const stretches = names.join().split(/,{2,}/);
    expect(stretches.filter((stretch) => stretch.split(',').length > 7)).toEqual([]);
  });

  test('names everything once', () => {
    const points = plan.flatMap((grade) => grade.units).flatMap((unit) => unit.points);
    expect(unique(points.map((point) => point.id))).toBe(true);
    expect(unique(points.map((point) => point.name))).toBe(true);
    expect(unique(rows.map((row) => row.chapterId))).toBe(true);
    expect(unique(rows.map((row) => row.chapterName))).toBe(true);
    // A travel id needs to be unique only within its grade type, so the type is part of the key.
    expect(unique(rows.map((row) => `${row.gradeType}/${row.travelId}`))).toBe(true);
    const ids = points.map((point) => point.id);
    // The bird rescue sends the child to these.
    for (const id of [222, 228, 240, 250, 254, 261]) expect(ids).toContain(id);
  });

  test('gives stars that a child can earn', () => {
    for (const row of rows) {
      const { star1, star2, star3 } = row;
      expect([star1, star2, star3]).toEqual(row.gradeType === 1 ? [3, 4, 5] : [0, 9, 10]);
      expect(row.recommendTime).toBeGreaterThanOrEqual(row.gradeType === 1 ? 30 : 130);
    }
    const timeOf = (id: number) => rows.find((row) => row.travelId === id)!.recommendTime;
    // 10以内加法口算, 进位加和退位减, 混合运算口算
    expect(timeOf(2543)).toBeGreaterThan(timeOf(2123));
    expect(timeOf(2791)).toBeGreaterThan(timeOf(2543));
  });

  test('teaches every question type, and each has its words', () => {
    const asked = new Set(travels.map((travel) => travel.type));
    expect(taughtTypes.filter((type) => !asked.has(type))).toEqual([]);

    const titles = new Map(titleRows().map((title) => [title.titleId, title]));
    // The map keeps one title per id, so a repeated id would make it smaller than the list.
    expect(titles.size).toBe(titleRows().length);
    for (const { row, type, numbers } of travels) {
      const title = titles.get(row.titleId);
      expect(title?.audio, row.chapterName).toBe(`speech:${encodeURIComponent(title!.name)}`);
      // A scene needs both the target text and its audio; any other type must leave at least one
      // of them empty.
      expect(title?.target !== '' && title?.targetAudio !== '', row.chapterName).toBe(isScene(type));
      const asks = /少|最小/.test(title!.name);
      if ([63, 64, 113, 118].includes(type)) {
        // The topics of these types don't say whether the largest or the smallest is wanted, so
        // the title's words and the variant have to agree. No variant counts as asking for the
        // larger.
        expect(asks, row.chapterName).toBe(['fewer', 'smallest'].includes(numbers.variant ?? ''));
      }
    }
  });

  test('puts every chapter on one shelf and every type into one form', () => {
    const chapters = knowledgePointClasses().flatMap((shelf) => shelf.containChapters.split(',').map(Number));
    // Duplicates are kept on purpose: a chapter on two shelves makes the lists differ just as a
    // forgotten one does.
    expect(chapters.sort((a, b) => a - b)).toEqual(rows.map((row) => row.chapterId).sort((a, b) => a - b));
    const shelfOf = (chapter: number) =>
      knowledgePointClasses().find((shelf) => shelf.containChapters.split(',').includes(`${chapter}`))?.name;
    expect([3614, 3615].map(shelfOf)).toEqual(['小数的初步认识', '两位数乘两位数']);
    expect(unique(knowledgePointClasses().map((shelf) => shelf.knowledgePointClassifyId))).toBe(true);
    const formed = Object.values(formToTypes()).flatMap((list) => list.split(',').map(Number));
    expect(formed.sort((a, b) => a - b)).toEqual(taughtTypes);
  });
});

describe('levels', () => {
  test.each(taughtTypes.map((type) => ({ type, name: entryOf(type).name })))(
    'type $type $name: a thousand questions are right',
    ({ type }) => {
      const levels = travels.filter((travel) => travel.type === type);
      // Must come before the loop: without a level `asked` would stay at 0 and the loop would
      // never end.
      expect(levels, 'no level asks it').not.toEqual([]);
      const { check } = entryOf(type);
      // Each seed plays all levels of the type, and seeds 0, 1, 2 take orders 1, 2, 3 in turn. Two
      // levels of ten questions reach the thousand after 50 seeds.
      for (let seed = 0, asked = 0; asked < 1000; seed++) {
        for (const travel of levels) {
          const run = makeLevel(travel, 1 + (seed % 3), seed);
          asked += run.length;
          expect(run.length).toBe(questionsPerLevel(travel.grade));
          expect(unique(run.map((question) => question.topic)), `${travel.row.chapterName} repeats`).toBe(
            true,
          );
          for (const question of run) {
            const fault = faultOf(check, question);
            if (fault)
              expect.fail(`${travel.row.chapterName} ${question.topic} → ${question.answer}: ${fault}`);
          }
        }
      }
    },
  );

  test('are the same for the same child and attempt, and others the next time', () => {
    for (const { row } of travels) {
      const request = { travelId: row.travelId, chapterId: row.chapterId, position: 1, size: 10 };
      const first = topicsOf(request, 'child 1, attempt 1');
      expect(topicsOf(request, 'child 1, attempt 1')).toEqual(first);
      expect(unique(first.map((topic) => topic.topicId))).toBe(true);
      // One later attempt may happen to equal the first; the test fails only if all three do.
      const others = [2, 3, 4].map((attempt) => topicsOf(request, `child 1, attempt ${attempt}`));
      expect(
        others.every((topics) => JSON.stringify(topics) === JSON.stringify(first)),
        row.chapterName,
      ).toBe(false);
    }
    expect(topicsOf({ travelId: 1, chapterId: 1, position: 1, size: 5 }, 1)).toEqual([]);
  });

  test('get harder from the first practice to the challenge', () => {
    for (const travel of travels) {
      const [practice, challenge] = [1, 3].map((order) =>
        Array.from({ length: 20 }, (_, seed) => makeLevel(travel, order, seed)).flat(),
      ) as [Question[], Question[]];
      // Sums are comparable because both sides play 20 runs of the same length.
      const effort = (questions: Question[]) =>
        questions.reduce((sum, question) => sum + effortOf(travel.type, question), 0);
      // Where hardly more questions exist than are asked, every run has the same ones.
      const different = new Set(practice.map((question) => gistOf(travel.type, question))).size;
      // At ten questions a level, fewer than 15 different ones in the practice runs skip the
      // comparison. So does an effort of 0.
      if (different < 1.5 * questionsPerLevel(travel.grade) || effort(practice) === 0) continue;
      expect(effort(challenge), travel.row.chapterName).toBeGreaterThan(effort(practice));
    }
  });

  test('tell ten stories, and not by one sign', () => {
    for (const travel of travels.filter(({ type }) => type === 85)) {
      for (let seed = 0; seed < 30; seed++) {
        const run = makeLevel(travel, 1 + (seed % 3), seed);
        // Without its digits, the same story told with other numbers counts as a repeat.
        const stories = run.map(({ topic }) => topic.replace(/\d+/g, ''));
        expect(unique(stories), travel.row.chapterName).toBe(true);
        const results = run.map(({ topic, answer }) => {
          const [a = 0, b = 0] = topic.match(/\d+/g)!.map(Number);
          // Tells growing from shrinking results: 35+8=43 exceeds both numbers, 35-8=27 does not.
          // A run needs both kinds, hence the set of two.
          return Number(answer) > Math.max(a, b);
        });
        expect(new Set(results).size, travel.row.chapterName).toBe(2);
      }
    }
  });

  test('ask nothing twice while another question is left', () => {
    for (const travel of travels) {
      const runs = Array.from({ length: 30 }, (_, seed) =>
        makeLevel(travel, 1, seed).map((question) => gistOf(travel.type, question)),
      );
      // If 30 runs turn up only six different questions for a level of ten, each run must contain
      // all six; otherwise none may repeat.
      const most = Math.min(questionsPerLevel(travel.grade), new Set(runs.flat()).size);
      for (const run of runs) expect(new Set(run).size, travel.row.chapterName).toBe(most);
    }
  });

  test('have twice as many questions as a run plays', () => {
    for (const travel of travels) {
      const topics = Array.from({ length: 60 }, (_, seed) => makeLevel(travel, 1 + (seed % 3), seed)).flat();
      // Ten to twenty, or nine and another number: there are no more of them.
      const enough = [16, 82, 88, 117].includes(travel.type) ? 1 : 2;
      // A level of ten needs 20 different topics over the 60 runs, or ten for the types excepted
      // above.
      expect(new Set(topics.map(({ topic }) => topic)).size, travel.row.chapterName).toBeGreaterThanOrEqual(
        enough * questionsPerLevel(travel.grade),
      );
    }
  });
});

describe('the placement test', () => {
  test('starts every knowledge point at its first level and has questions for a whole test on it', () => {
    // A set keeps the order of first appearance, so this checks the order of the points as well as
    // their completeness.
    expect(ratingRows().map((row) => row.knowledgePointId)).toEqual([
      ...new Set(rows.map((row) => row.knowledgePointId)),
    ]);
    for (const { gradeType, gradeId } of plan) {
      const starts = ratingRows().filter((row) => row.gradeType === gradeType && row.gradeId === gradeId);
      expect(new Set(starts.map((row) => row.term))).toEqual(new Set([1, 2]));
      const bank = ratingTopics(gradeType, gradeId);
      expect(unique(bank.map((topic) => topic.topicId)), `${gradeType}/${gradeId}`).toBe(true);
      expect([...new Set(bank.map((topic) => topic.knowledgePointId))]).toEqual(
        starts.map((row) => row.knowledgePointId),
      );
      for (const start of starts) {
        const first = rows.find((row) => row.gradeType === gradeType && row.travelId === start.travelId);
        // The very first row has none before it; undefined then passes the comparison below.
        const before = rows[rows.indexOf(first!) - 1];
        expect(first?.knowledgePointId).toBe(start.knowledgePointId);
        expect(before?.knowledgePointId).not.toBe(start.knowledgePointId);
        const asked = bank.filter((topic) => topic.knowledgePointId === start.knowledgePointId);
        expect(asked.length).toBeGreaterThanOrEqual(10);
      }
    }
    expect(ratingTopics(3, 1)).toEqual([]);
  });

  test('asks who can’t read one task on each knowledge point, and few in all', () => {
    const bank = ratingTopics(1, 1);
    // A point with two titles would add a second key, so as many keys as points means one task for
    // each.
    const tasks = new Map(bank.map((topic) => [`${topic.knowledgePointId} ${topic.titleId}`, topic.titleId]));
    expect(tasks.size).toBe(new Set(bank.map((topic) => topic.knowledgePointId)).size);
    // Points have to share titles: 20 points may use at most nine.
    expect(new Set(tasks.values()).size).toBeLessThan(tasks.size / 2);
  });
});
