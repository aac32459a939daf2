import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { taughtTypes } from '#curriculum/types/index';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { givenAnswer } from '../question/frame/givenAnswer.ts';
import { answerInBook } from '../question/testing/answerInBook.ts';
import { PlayedLevel } from './testing/PlayedLevel.ts';

// A child plays a level of every question type that is taught, and confirms also what was judged without it.

let failures: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  for (const level of ['log', 'debug', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  failures = vi.spyOn(console, 'error');
});
afterEach(() => vi.restoreAllMocks());

it.each(taughtTypes)('type %i: right, then wrong and right, then given up', async (type) => {
  const level = await PlayedLevel.start(type, { questions: 3 });
  await level.question(0);
  await level.answer(true);
  const { currentTopic, PVEGameTopic_component } = level.controller;
  const given = givenAnswer(PVEGameTopic_component!);
  await level.question(1);
  await level.confirm();
  expect(level.controller.asked.at(-1)!.wrongAnswers).toBe(0);
  await level.answer(false);
  await level.question(1);
  await level.answer(true);
  await level.question(2);
  for (const _ of 'xx') {
    await level.answer(false);
    await level.question(2);
  }
  await level.stage.tap('skip');
  await level.stage.until(() => PopupManager.Instance.isPopupHas('PVEResultView'));
  expect(level.records).toMatchObject([{ correctNum: 2, incorrectNum: 1, graspErrorCount: [2] }]);
  expect(given.join('')).not.toBe('');
  expect(await answerInBook(currentTopic!, given)).toEqual(given);
  expect(failures).not.toHaveBeenCalled();
});
