/** What a question is made of, wherever it comes from; numbers may come as text. */
export interface TopicData {
  topicId: number | string;
  topic: string;
  performTopic?: string;
  nativeTopic: string;
  type: number | string;
  unit: number | string;
  chapter: number | string;
  chapterName: string;
  answer: number | string;
  titleId?: number;
  grade?: number;
  wrongQuestionServerId?: number;
  updateTime?: string;
  doneAnswer?: string;
}

/** One question. The server's text is cut at its commas: the formula, how it is shown, and what only `nativeTopic` has. */
export class Topic {
  topicId!: number;
  /** The formula. */
  topic!: string;
  /** Its use depends on the question type; most have none. */
  performTopic: string | undefined;
  /** Decides on the view. */
  type!: number;
  unit!: number;
  /** Questions from elsewhere have a word instead: "book" for a photographed workbook, "pvp" for the king battle. */
  chapter!: number | string;
  chapterName = '';
  /** Commas between blanks, in the order of filling; vertical bars between whole answers that are as good. */
  answer!: string;
  /** Of the entry in the wrong-question book, as the next two are. */
  wrongQuestionServerId = 1;
  updateTime = '';
  /** The whole text as the server sent it. */
  nativeTopic = '';
  /** What the child answered then. */
  doneAnswer = '';
  grade: number | undefined;
  /** -1 without a title. */
  titleId = -1;

  initData(data: TopicData): this {
    this.topicId = Number(data.topicId);
    this.topic = data.topic;
    this.performTopic = data.performTopic;
    this.nativeTopic = data.nativeTopic;
    this.type = Number(data.type);
    this.unit = Number(data.unit);
    this.chapter = Number.isNaN(Number(data.chapter)) ? data.chapter : Number(data.chapter);
    this.chapterName = data.chapterName;
    this.answer = String(data.answer);
    this.titleId = data.titleId ?? -1;
    this.grade = data.grade;
    this.wrongQuestionServerId = data.wrongQuestionServerId ?? 1;
    this.updateTime = data.updateTime ?? '';
    this.doneAnswer = data.doneAnswer ?? '';
    return this;
  }
}
