import { HttpAPI } from '../transport/HttpAPI.ts';
import { ask, askWhole, orKeywordLog } from './asking.ts';
import { Reports } from './Reports.ts';

type Value = string | number;

/** What the wrong-question book keeps of a question. */
export interface WrongTopic {
  answer: Value;
  chapter: Value;
  grade?: Value | null;
  topic: string;
  topicId: Value;
  type: Value;
  unit?: Value | null;
}

/** A question of the book as the backend keeps it; numbers may come as text. */
export interface WrongQuestionRecord extends WrongTopic {
  id: Value;
  topic: string;
  chapterName: string;
  titleId?: Value;
  grade?: Value;
  /** Date and time of day with a blank between them: when it was last answered wrong. */
  updateTime?: string;
  doneAnswer?: string;
}

interface Solution {
  questionId: number;
  doneAnswer: string;
}

export interface PhotoCondition {
  /** Judging is possible now. */
  status?: boolean;
  /** Why it isn't, for the child. */
  dsc?: string;
  /** The recogniser to ask. */
  provider?: { name: string };
  /** -200: nobody knows. */
  code?: number;
}

const wrongReports = new Reports('reportWrongQuestionSet');
const solvedReports = new Reports<Solution>('eliminateQuestion');
const workbookReports = new Reports('reportBookStatistics');

export async function reportWrongQuestion(topics: readonly WrongTopic[]) {
  const wrongBookReqs = topics.map(wrongRecord);
  console.log('上传错题数据', JSON.stringify(wrongBookReqs));
  return (await wrongReports.send({ wrongBookReqs })).data;
}

/** `answer`: the child's answers, separated by commas. */
export const eliminateQuestion = (questionId: number, answer: string) =>
  solvedReports.send({ questionId, doneAnswer: answer }).then(({ data }) => data);

/** Solutions that the backend doesn't know yet. */
export const unsentSolutions = () => solvedReports.waiting().map(({ body }) => body);

export const getAllWrongQuestion = () =>
  askWhole<{ done?: WrongQuestionRecord[]; undone?: WrongQuestionRecord[] }>(HttpAPI.getAllWrongQuestion);

export const checkPicJudgementCondition = (): Promise<PhotoCondition> =>
  orKeywordLog(ask<PhotoCondition>(HttpAPI.checkPicJudgementCondition), 'checkPicJudgementCondition', {
    code: -200,
  });

export const CalculateOCR = (img_url: string, analyType: string) =>
  askWhole<object[]>(HttpAPI.picJudgement, { ossUrl: img_url, provider: analyType });

export const getQRcodeConfig = (qrData: string) =>
  askWhole<{ pageKey?: string }>(HttpAPI.qrDetail, { qrData });

export const reportBookStatistics = (correctRate: number, pageKey: string) =>
  workbookReports.send({ correctRate, pageKey });

/** Every value travels as text; a topic without grade or unit leaves them out. */
function wrongRecord({ answer, chapter, grade, topic, topicId, type, unit }: WrongTopic) {
  return {
    answer: String(answer),
    chapter: String(chapter),
    grade: textOf(grade),
    topic: String(topic),
    topicId: String(topicId),
    type: String(type),
    unit: textOf(unit),
  };
}

const textOf = (value: Value | null | undefined) =>
  value === undefined || value === null ? undefined : String(value);
