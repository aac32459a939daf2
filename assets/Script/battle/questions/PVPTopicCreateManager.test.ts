import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { CfgPVPTopics } from '../../data/config/configs.ts';
import { setRandomSource } from '../../data/tools/random.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVPTopicCreateManager } from './PVPTopicCreateManager.ts';

const picker = PVPTopicCreateManager.Instance;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const random = new Random('picker');
  setRandomSource(() => random.next());
  UserCenter.Instance.init();
});
afterEach(() => setRandomSource());

const deal = (count: number) => Array.from({ length: count }, () => picker.getTopicString()!);

it('has nothing to ask before the table has come, and everything after', async () => {
  expect(picker.getTopicString()).toBeUndefined();
  await picker.load();
  const { topicString, answer, wrongAnswers, type } = picker.getTopicString()!;
  expect([topicString, answer, wrongAnswers, type]).toEqual([
    expect.stringMatching(/^\d+[+-]\d+=\?$/),
    expect.stringMatching(/^\d+$/),
    expect.stringMatching(/^\d+,\d+,\d+$/),
    1049,
  ]);
  picker.topicMarks.clear();
});

it('asks all questions of a stage before one comes again', async () => {
  await picker.load();
  const count = picker.parseTopicDirectory(
    UserCenter.Instance.userModel.pvpModel.getCurrentPvpChapterCfg()!,
  ).length;
  const ids = (questions: { id: number }[]) => new Set(questions.map(({ id }) => id)).size;
  expect([ids(deal(count)), ids(deal(count))]).toEqual([count, count]);
});

it('asks kings what all the ranks below are asked, each rank as often', async () => {
  Object.assign(UserCenter.Instance.userModel.pvpModel, { Grade: 3, BigDan: 'King', DanLevel: 0 });
  await picker.load();
  const chapters = deal(1200).map(({ id }) => CfgPVPTopics[id]!.chapter);
  const share = (first: number, last: number) =>
    chapters.filter((one) => one >= first && one <= last).length / 1200;
  expect(share(521, 540)).toBeCloseTo(1 / 6, 1);
  expect(share(651, 688)).toBeCloseTo(1 / 6, 1);
});
