import { expect, it } from 'vitest';
import { travelRows } from '#curriculum';
import { battleTopics } from './topics.ts';

it('deals ten formulas for every knowledge point, each with one right card', () => {
  for (const point of new Set(travelRows().map((row) => row.knowledgePointId))) {
    const topics = battleTopics(point, 10, 'test');
    expect(new Set(topics.map(({ topic }) => topic)).size).toBe(10);
    for (const { topic, answer, wrongAnswer, typeId } of topics) {
      const cards = [answer, ...wrongAnswer.split(',')];
      expect(topic.split('?')).toHaveLength(2);
      // Number bonds, tens and ones, runs of numbers and missing signs only look like formulas.
      expect([8, 9, 17, 18, 19, 81, 108]).not.toContain(typeId);
      expect(new Set(cards).size).toBe(cards.length);
      expect([3, 4]).toContain(cards.length);
    }
  }
});

it('tempts with whole tens beside whole tens, and with neighbours elsewhere', () => {
  const points = [...new Set(travelRows().map((row) => row.knowledgePointId))];
  const topics = points.flatMap((point) => battleTopics(point, 10, 'test'));
  const wrongOf = (form: RegExp) =>
    topics.filter(({ topic }) => form.test(topic)).flatMap(({ wrongAnswer }) => wrongAnswer.split(','));
  const besideTens = wrongOf(/^\d+0[+-]\d+0=\?$/);
  expect(besideTens.length).toBeGreaterThan(0);
  expect(besideTens.filter((wrong) => !wrong.endsWith('0'))).toEqual([]);
  expect(wrongOf(/^\d[+]\d=\?$/).some((wrong) => !wrong.endsWith('0'))).toBe(true);
});
