import { expect, it } from 'vitest';
import { travelRows } from '#curriculum';
import { battleTopics } from './topics.ts';

it('deals ten formulas for every knowledge point, each with one right card', () => {
  for (const point of new Set(travelRows().map((row) => row.knowledgePointId))) {
    const topics = battleTopics(point, 10, 'test');
    expect(new Set(topics.map(({ topic }) => topic)).size).toBe(10);
    for (const { topic, answer, wrongAnswer } of topics) {
      const cards = [answer, ...wrongAnswer.split(',')];
      expect(topic.split('?')).toHaveLength(2);
      expect(new Set(cards).size).toBe(cards.length);
      expect([3, 4]).toContain(cards.length);
    }
  }
});
