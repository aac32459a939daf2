import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { topicsOf, travelRows } from '#curriculum';
import { titleRows } from '#curriculum/titles';
import { travels } from '#curriculum/travels';
import { taughtTypes } from '#curriculum/types/index';
import { delayFiles } from '#engine/testing/delayFiles';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { SceneManager } from '../app/scenes/SceneManager.ts';
import { PopupResPath } from '../data/paths.ts';
import { registered } from '../data/services.ts';
import { PVETopicDataManager } from '../level/data/PVETopicDataManager.ts';
import { answerQuestion } from '../level/testing/answerQuestion.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import type { WrongQuestionRecord } from '../net/api/wrongBook.ts';
import { answerInBook } from '../question/testing/answerInBook.ts';
import { loadFormulaElements } from '../question/testing/formulaElements.ts';
import { loadPopups, Parent } from '../user/settings/testing/parent.ts';
import type { WrongQuestionSetController } from './WrongQuestionSetController.ts';
import { WrongQuestionSetDataManager } from './WrongQuestionSetDataManager.ts';
import type { WrongQuestionSetPractisePopup } from './WrongQuestionSetPractisePopup.ts';

const { WrongQuestionSetPractisePopup: PRACTICE, WrongQuestionSetLisPopup: PAGE } = PopupResPath;
const book = WrongQuestionSetDataManager.Instance;

let parent: Parent;
let popup: WrongQuestionSetPractisePopup;
let failures: ReturnType<typeof vi.spyOn>;
let reports: string[];

beforeAll(async () => {
  await loadFormulaElements();
  await loadPopups(PRACTICE, PAGE, PopupResPath.Dialog);
});
beforeEach(() => {
  for (const kind of ['warn', 'log', 'info', 'debug'] as const)
    vi.spyOn(console, kind).mockImplementation(() => {});
  failures = vi.spyOn(console, 'error');
  registered.ADService = undefined;
  parent = new Parent();
  parent.logIn();
  PVETopicDataManager.Instance.analysisTravelData(travelRows());
  PVETopicDataManager.Instance.parseTitleData(titleRows());
  book.knowledgePointChaptersData.set(1, { knowledgePointClassifyId: 1, name: '', containChapters: [1] });
  book.clearUserCache();
  reports = [];
  vi.spyOn(ApiServiceManager, 'reportWrongQuestion').mockImplementation(
    async ([topic]) => void reports.push(`again ${topic!.topic} in grade ${topic!.grade}`),
  );
  vi.spyOn(ApiServiceManager, 'eliminateQuestion').mockImplementation(
    async (id, answer) => void reports.push(`solved ${id}: ${answer}`),
  );
  vi.spyOn(ApiServiceManager, 'getAllWrongQuestion').mockRejectedValue('no network');
});
afterEach(() => vi.restoreAllMocks());

const sums = (...answers: number[]): WrongQuestionRecord[] =>
  answers.map((answer, i) => ({
    id: i + 1,
    topicId: i,
    topic: `${answer}+0=?`,
    type: 1,
    chapter: 1,
    chapterName: '加法',
    grade: 3,
    answer,
    updateTime: '2021-10-20 08:00:00',
  }));

/** Questions as the curriculum asks them. */
function taught(type: number, count: number): WrongQuestionRecord[] {
  const { chapterId, travelId } = travels.find((travel) => travel.type === type)!.row;
  const rows = topicsOf({ chapterId, travelId, position: 1, size: 10 }, 'book').slice(0, count);
  return rows.map((row, i) => ({ ...row, id: i + 1, type, chapter: 1, chapterName: '' }));
}

async function begin(records: WrongQuestionRecord[]): Promise<WrongQuestionSetController> {
  book.parseUnDone(records);
  popup = await parent.open<WrongQuestionSetPractisePopup>(PRACTICE, 'WrongQuestionSetPractisePopup');
  return popup.controller;
}

async function next(index: number): Promise<void> {
  const { controller } = popup;
  await parent.stage.until(() => controller.asked.length === index + 1 && !controller.clickLock, 20);
  // A tap that comes sooner was meant for the question before.
  await parent.stage.advance(0.5);
}
const answer = (isRight: boolean) => answerQuestion(parent.stage, popup.controller, isRight);

it.each(taughtTypes)('type %i: missed, solved the next time, and seen in the book', async (type) => {
  const records = taught(type, 2);
  const [first, second] = records;
  const controller = await begin(records);
  await next(0);
  await answer(false);
  await next(1);
  await answer(true);
  await next(2);
  expect(controller.currentTopic!.nativeTopic).toBe(first!.topic);
  await answer(true);
  await parent.stage.until(() => popup.allEliminatedNode.active, 20);
  const solved = [...book.wrongQuestionDoneSetMap.values()].flatMap((grade) => grade.get('1')!);
  expect(solved.map(({ nativeTopic }) => nativeTopic)).toEqual([second!.topic, first!.topic]);
  for (const topic of solved) {
    const given = topic.doneAnswer.split(',');
    expect(given.join('')).not.toBe('');
    expect(await answerInBook(topic, given)).toEqual(given);
  }
  expect(failures).not.toHaveBeenCalled();
});

it.each([0.1, 0.8])(
  'who gives up %f s after a wrong answer has the next question untouched',
  async (seconds) => {
    const controller = await begin(taught(98, 3));
    await next(0);
    await answer(false);
    await parent.stage.advance(seconds);
    await parent.stage.tap('skip');
    await next(1);
    await parent.stage.advance(4);
    expect(controller.asked.map(({ state, wrongAnswers }) => [state, wrongAnswers])).toEqual([
      ['错误', 0],
      [undefined, 0],
    ]);
    expect(failures).not.toHaveBeenCalled();
  },
);

it('counts what is left, tells the backend at once, and ends with joy', async () => {
  const { stage } = parent;
  await begin(sums(3, 4));
  await next(0);
  const shown = () => [popup.labelErrorCount.text, popup.labelTitle.text, popup.labelDate.text];
  expect(shown()).toEqual(['错题数：2', '知识点：加法', '2021/10/20']);
  await stage.tap('skip');
  await next(1);
  await answer(true);
  await next(2);
  expect(shown()[0]).toBe('错题数：1');
  await answer(false);
  await next(3);
  await answer(true);
  await stage.until(() => popup.allEliminatedNode.active);
  // The last question's land hides the map until the joy does.
  await stage.until(() => !popup.controller.frame.node.active);
  expect(popup.allEliminatedNode.opacity).toBe(255);
  expect(shown()).toEqual(['错题数：0', '', '']);
  expect(reports).toEqual(['again 3+0=? in grade 3', 'solved 2: 4', 'again 3+0=? in grade 3', 'solved 1: 3']);
  await stage.tap('ButtonOK');
  await stage.until(() => PopupManager.Instance.isPopupHas('WrongQuestionSetListPopup'));
  expect(PopupManager.Instance.isPopupHas('WrongQuestionSetPractisePopup')).toBe(false);
  expect(stage.find('WrongQuestionSetListPopup/Wrong').active).toBe(false);
});

it('a break comes after the eleventh question, if it was solved', async () => {
  const controller = await begin(sums(...Array(12).fill(1)));
  const breaks = vi.spyOn(controller.breaks, 'play');
  for (let i = 0; i < 11; i++) {
    expect(breaks).not.toHaveBeenCalled();
    await next(i);
    await answer(true);
  }
  await next(11);
  expect(breaks.mock.calls.map(([, number]) => number)).toEqual([1]);
});

it('asks before a child leaves questions behind; solved ones stay solved', async () => {
  const { stage } = parent;
  await begin(sums(3, 4));
  await next(0);
  await answer(true);
  await next(1);
  for (const button of ['btn_positive', 'btn_negative']) {
    await stage.tap('WrongQuestionSetPractisePopup/QuestionFrame/Top/BackBtn');
    await stage.until(() => PopupManager.Instance.isPopupHas('Dialog'));
    await stage.advance(0.6);
    expect(popup.controller.pauseTime).toBe(true);
    await stage.tap(button);
    await stage.advance(0.1);
    expect(popup.controller.pauseTime).toBe(button === 'btn_negative');
  }
  await stage.until(() => PopupManager.Instance.isPopupHas('WrongQuestionSetListPopup'));
  expect(book.wrongQuestionUndoneSetMap.map(({ answer }) => answer)).toEqual(['4']);
});

it('opens only for who still looks at the book', async () => {
  const { stage } = parent;
  const isOpen = (path: string) => PopupManager.Instance.isPopupHas(path.split('/').at(-1)!);
  book.parseUnDone(sums(3, 4));
  const first = await parent.open(PAGE, 'WrongQuestionSetListPopup');
  SceneManager.Instance.resLoader.releaseRes(PRACTICE);
  delayFiles((path) => path === PRACTICE, 4);
  await stage.tap('GoBtn');
  await stage.tap('BackBtn');
  expect(first.isValid).toBe(false);
  await parent.open(PAGE, 'WrongQuestionSetListPopup');
  await stage.advance(6);
  expect([isOpen(PAGE), isOpen(PRACTICE)]).toEqual([true, false]);
  SceneManager.Instance.resLoader.releaseRes(PRACTICE);
  await stage.tap('GoBtn');
  await stage.until(() => isOpen(PRACTICE) && !isOpen(PAGE));
});
