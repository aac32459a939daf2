import { type Answer, type Body, HttpAPI } from '../transport/HttpAPI.ts';
import { ask, askQuietly, askWhole, orKeywordLog, orWord, wholeAsker } from './asking.ts';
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

/** A question as the book takes it in, be it from the backend or from the game's own tables. */
export interface WrongQuestionRecord extends WrongTopic {
  id: Value;
  chapterName: string;
  titleId?: Value;
  grade?: Value;
  /** Date and time of day with a blank between them: when it was last answered wrong. */
  updateTime?: string;
  doneAnswer?: string;
}

/** Whether photographs can be judged now. */
export interface PhotoCondition extends Partial<Answer<'checkPicJudgementCondition'>> {
  /** -200: nobody knows. */
  code?: number;
}

const wrongReports = new Reports('reportWrongQuestionSet');
const solvedReports = new Reports('eliminateQuestion');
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

export const getAllWrongQuestion = (isQuiet = false) => wholeAsker(isQuiet)(HttpAPI.getAllWrongQuestion);

export const checkPicJudgementCondition = (): Promise<PhotoCondition> =>
  orKeywordLog(orWord(ask(HttpAPI.checkPicJudgementCondition)), 'checkPicJudgementCondition', {
    code: -200,
  });

export const CalculateOCR = (img_url: string, analyType: string) =>
  askWhole(HttpAPI.picJudgement, { ossUrl: img_url, provider: analyType });

/** The host's camera lies over the game meanwhile: nobody would see a question about the network. */
export const getQRcodeConfig = async (qrData: string) => ({
  data: await askQuietly(HttpAPI.qrDetail, { qrData }),
});

export const reportBookStatistics = (correctRate: number, pageKey: string) =>
  workbookReports.send({ correctRate, pageKey });

/** Every value travels as text; a topic without grade or unit leaves them out. */
function wrongRecord(wrong: WrongTopic): Body<'reportWrongQuestionSet'>['wrongBookReqs'][number] {
  const { answer, chapter, grade, topic, topicId, type, unit } = wrong;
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
