/*
 * Checks that numbers given as text in a question record become numbers, while worded chapters
 * stay text.
 */
import { expect, it } from 'vitest';
import { Topic } from './Topic.ts';

const record = { topicId: '12', topic: '1+?=3', nativeTopic: '1+?=3', type: '1', unit: 1, chapterName: '' };

it.each([
  ['8', 8],
  ['book', 'book'],
  ['pvp', 'pvp'],
])('a question of chapter %s, with numbers as text', (chapter, known) => {
  // The record has no titleId, so -1 stands in.
  expect(new Topic().initData({ ...record, chapter, answer: 2 })).toMatchObject({
    topicId: 12,
    type: 1,
    chapter: known,
    answer: '2',
    titleId: -1,
  });
});
