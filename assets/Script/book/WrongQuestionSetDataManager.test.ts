import { beforeEach, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { ALLEVENTENUM } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { GradeType } from '../data/grades.ts';
import { silence } from '../data/testing/silence.ts';
import type { WrongQuestionRecord } from '../net/api/wrongBook.ts';
import { HttpAPI } from '../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../net/transport/NetworkModuleBase.ts';
import { tumi } from '../net/tumi.ts';
import { UserCenter } from '../user/UserCenter.ts';
import { rowsOf, tabsOf } from './shelves.ts';
import { WrongQuestionSetDataManager } from './WrongQuestionSetDataManager.ts';

const book = WrongQuestionSetDataManager.Instance;
const SUCCESS = { code: 'SUCCESS', status: 200, message: '' };
const groups = [
  { knowledgePointClassifyId: 3, name: '十以内', containChapters: '30,31' },
  { knowledgePointClassifyId: 12, name: '二十以内', containChapters: '31,32' },
];

let answers: (() => Promise<unknown>)[];
let canReport: boolean;
let changes: number;

const record = (id: number, more: Partial<WrongQuestionRecord> = {}): WrongQuestionRecord => ({
  id,
  topicId: 7,
  topic: `${id}+1=?`,
  type: '1',
  chapter: '30',
  chapterName: '加法',
  answer: id + 1,
  grade: '1',
  ...more,
});
const answer = (undone: WrongQuestionRecord[], done: WrongQuestionRecord[] = []) =>
  answers.push(async () => ({ ...SUCCESS, data: { undone, done } }));
const undone = () => book.wrongQuestionUndoneSetMap.map(({ wrongQuestionServerId }) => wrongQuestionServerId);

beforeEach(() => {
  new Stage();
  silence();
  for (const level of ['log', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  storage.clear();
  answers = [];
  canReport = true;
  const sendRequest = async (endpoint: unknown) => {
    if (endpoint === HttpAPI.getTopicKnowledgePointData) return groups;
    if (endpoint === HttpAPI.getForm2TypeData) return { 1: '1,2', 2: '' };
    return answers.shift()!();
  };
  const tryRequest = async () => (canReport ? SUCCESS : undefined);
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest, tryRequest });
  UserCenter.Instance.init();
  book.clearUserCache();
  changes = 0;
  eventCenter.targetOff(book);
  eventCenter.on(ALLEVENTENUM.WrongQuestionSetChange, () => changes++, book);
  logIn('mei');
});

function logIn(ucId: string): void {
  Object.assign(UserCenter.Instance.userModel, { _isUserJoined: true, ucId, userToken: ucId });
}

it('reads questions, and puts the solved ones away by grade and group', async () => {
  const open = record(1, { topic: '8+?=15,show,more', chapter: 'pvp', grade: '', titleId: 0 });
  answer(
    [open],
    [
      record(2, { grade: 0 }),
      record(3, { chapter: 'book', grade: '2' }),
      record(4, { chapter: 'book', grade: undefined }),
      record(5, { chapter: 31 }),
      record(6, { chapter: 32 }),
      record(7, { chapter: 'pvp' }),
      record(8, { chapter: 99 }),
      record(9, { chapter: 'book' }),
    ],
  );
  await book.getAndUpdateALlWrongQuestion();
  const { nativeTopic, topic, performTopic, grade, titleId, chapter } = book.wrongQuestionUndoneSetMap[0]!;
  expect({ nativeTopic, topic, performTopic, grade, titleId, chapter }).toEqual({
    nativeTopic: '8+?=15,show,more',
    topic: '8+?=15',
    performTopic: 'show',
    grade: -1,
    titleId: -1,
    chapter: 'pvp',
  });
  const grades = new Map([
    [GradeType.preSchool, new Map([[1, { grade: 1, gradeType: 1, name: '幼儿园' }]])],
    [GradeType.schoolAge, new Map([1, 2, 3].map((grade) => [grade, { grade, gradeType: 2, name: '' }]))],
  ]);
  const shelves = book.wrongQuestionDoneSetMap;
  const shown = tabsOf(shelves, grades).map((tab) => [
    `${tab.gradeType} ${tab.grade}`,
    ...rowsOf(shelves, tab, book.knowledgePointChaptersData).map(
      ({ tpoicName, topicList }) =>
        `${tpoicName}: ${topicList.map((each) => each.wrongQuestionServerId).join()}`,
    ),
  ]);
  expect(shown).toEqual([
    ['1 1', '十以内: 2'],
    ['2 1', '口算册: 9', '十以内: 5', '二十以内: 6'],
    ['2 2', '口算册: 3'],
    ['-1 0', '口算册: 4'],
  ]);
});

it('keeps the book when a load fails, and takes no answer that a newer one has overtaken', async () => {
  answer([record(1)]);
  await book.getAndUpdateALlWrongQuestion();
  answers.push(() => Promise.reject('no network'));
  await book.getAndUpdateALlWrongQuestion();
  expect([undone(), book.hasFailed, changes]).toEqual([[1], true, 1]);

  let arrive = (_: unknown) => {};
  answers.push(() => new Promise((resolve) => (arrive = resolve)));
  const slow = book.getAndUpdateALlWrongQuestion();
  await expect.poll(() => answers.length).toBe(0);
  answer([record(3)]);
  await book.getAndUpdateALlWrongQuestion();
  arrive({ ...SUCCESS, data: { undone: [record(2)] } });
  await slow;
  expect([undone(), book.hasFailed]).toEqual([[3], false]);
});

it('is gone with the child, who also takes along what is still to come', async () => {
  answer([record(1)]);
  await book.getAndUpdateALlWrongQuestion();
  let arrive = (_: unknown) => {};
  answers.push(() => new Promise((resolve) => (arrive = resolve)));
  const late = book.getAndUpdateALlWrongQuestion();
  await expect.poll(() => answers.length).toBe(0);
  UserCenter.ClearUserCache();
  expect([undone(), changes]).toEqual([[], 2]);
  expect(await book.getAndUpdateALlWrongQuestion()).toBeUndefined();
  logIn('lele');
  arrive({ ...SUCCESS, data: { undone: [record(2)] } });
  await late;
  expect(undone()).toEqual([]);
});

it('a solved question stays solved, whatever the backend knows of it', async () => {
  answer([record(1), record(2)]);
  await book.getAndUpdateALlWrongQuestion();
  canReport = false;
  book.eliminate(book.wrongQuestionUndoneSetMap[0]!, '2');
  const solved = () =>
    book.wrongQuestionDoneSetMap
      .get('1')
      ?.get('3')
      ?.map(({ doneAnswer }) => doneAnswer);
  expect([undone(), solved()]).toEqual([[2], ['2']]);
  answer([record(1), record(2)]);
  await book.getAndUpdateALlWrongQuestion();
  expect([undone(), solved()]).toEqual([[2], ['2']]);
});
