import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { taughtTypes } from '#curriculum/types/index';
import { director } from '#engine';
import { TumiCustomEvent } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import type { LevelEndRecord } from '../data/levels.ts';
import { SceneName } from '../data/paths.ts';
import { tumi } from '../net/tumi.ts';
import { PVETopicDataManager } from './data/PVETopicDataManager.ts';
import { startLevel } from './scene/startLevel.ts';
import { ClumsyChild } from './testing/ClumsyChild.ts';
import { PlayedLevel } from './testing/PlayedLevel.ts';

const QUESTIONS = 4;
const STEPS = 800;

let failures: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  for (const level of ['log', 'debug', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  failures = vi.spyOn(console, 'error');
});
afterEach(() => {
  vi.restoreAllMocks();
});

it.each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10])('clumsy child %i breaks nothing', async (seed) => {
  const random = new Random(seed);
  const level = await PlayedLevel.start(random.pick(taughtTypes), {
    questions: QUESTIONS,
    seed: String(seed),
  });
  const travel = PVETopicDataManager.Instance.getCurTravel()!;
  const child = new ClumsyChild(level, random);
  const reports = vi.spyOn(tumi.sensors, 'trackEvent');
  const answered = () =>
    reports.mock.calls.filter(([event]) => event === 'AnswerQuestion').map(([, about]) => about?.question_id);
  const levels: { record: LevelEndRecord; asked: string[]; answered: unknown[] }[] = [];
  const listener = {};
  eventCenter.on(
    TumiCustomEvent.PVEGameEnd,
    (record) => {
      const asked = level.controller.asked.map(({ topic }) => String(topic.topicId));
      levels.push({ record, asked, answered: answered().slice(-QUESTIONS) });
    },
    listener,
  );

  for (let step = 0; step < STEPS; step++) {
    if (director.sceneName === SceneName.MainScene) await startLevel(travel, random.int(1, 3));
    await child.act();
  }
  // Whatever was done, the child can still play a level to its end.
  const before = levels.length;
  for (let step = 0; step < 300 && levels.length === before; step++) {
    if (director.sceneName === SceneName.MainScene) await startLevel(travel, 1);
    await level.goOn();
  }
  eventCenter.targetOff(listener);

  expect(levels.length).toBeGreaterThan(before);
  for (const { record, asked, answered } of levels) {
    expect(record.correctNum + record.incorrectNum).toBe(QUESTIONS);
    expect(answered).toEqual(asked);
  }
  expect(failures).not.toHaveBeenCalled();
});
