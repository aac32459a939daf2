import { wait } from '#engine/core/wait';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { ALLEVENTENUM } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../data/log/QZLog.ts';
import { Topic } from '../data/questions/Topic.ts';
import { Singleton } from '../data/Singleton.ts';
import { services } from '../data/services.ts';
import { Utils } from '../data/tools/Utils.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import type { KnowledgePoint } from '../net/api/learning.ts';
import { hasWaitingReports, sendReports } from '../net/api/Reports.ts';
import { unsentSolutions, type WrongQuestionRecord } from '../net/api/wrongBook.ts';
import { watchSession } from '../user/session/session.ts';
import { UserCenter } from '../user/UserCenter.ts';
import { BOOK, type ListConfigItem } from './shelves.ts';

/** A group of chapters whose solved questions stand together. */
export interface KnowledgePointClass extends Omit<KnowledgePoint, 'containChapters'> {
  knowledgePointClassifyId: number;
  name: string;
  containChapters: readonly number[];
}

/** Seconds for what the backend has to know before it is asked for the book. */
const PATIENCE = 5;
const DEBUG_QUESTIONS = 10;

/** What a logged-in child got wrong, as the backend keeps it. A guest has no such book. */
export class WrongQuestionSetDataManager extends Singleton {
  static get Instance(): WrongQuestionSetDataManager {
    return WrongQuestionSetDataManager.GetInstance(WrongQuestionSetDataManager);
  }

  /** To be solved. */
  wrongQuestionUndoneSetMap: Topic[] = [];
  /** Solved, by grade and group of knowledge points. */
  wrongQuestionDoneSetMap = new Map<string, Map<string, Topic[]>>();
  readonly knowledgePointChaptersData = new Map<number, KnowledgePointClass>();
  /** Question types that are answered alike. */
  readonly form2TypeData = new Map<number, number[]>();
  /** What the preview is to show. */
  currentPreviewListConfigItem: ListConfigItem | undefined;
  /** For trying out questions: all there are, by type. */
  readonly typeTopicMap = new Map<number, Topic[]>();
  randomTopicArray: Topic[] = [];

  /** The latest load brought nothing: what is here may be old, or missing. */
  hasFailed = false;

  private asked = 0;
  private taken = 0;

  /** Never rejects: when there is no answer, all stays as it was, and `hasFailed` says so. */
  async getAndUpdateALlWrongQuestion(): Promise<Topic[] | undefined> {
    if (!UserCenter.Instance.isUserLogin()) return undefined;
    await this.load().catch((error) => UserCenter.UpLoadKeywordLog(error, 'getAllWrongQuestion'));
    return this.wrongQuestionUndoneSetMap;
  }

  /**
   * Rejects when the book can't be read. An answer that comes after a newer one, or to another child, is dropped, and so
   * is one that nobody has asked for, when a page may show the book by then.
   */
  async load(isQuiet = false): Promise<void> {
    if (!UserCenter.Instance.isUserLogin()) return;
    const number = ++this.asked;
    const lasts = watchSession();
    const isWanted = () => lasts() && number > this.taken && !(isQuiet && PopupManager.Instance.hasPopup());
    this.typeTopicMap.clear();
    void this.parseForm2TypeData(isQuiet);
    try {
      if (hasWaitingReports()) await Promise.race([sendReports(), wait(PATIENCE)]);
      await this.parseKnowledgePointChaptersData(isQuiet);
      if (!isWanted()) return;
      const { data } = await ApiServiceManager.getAllWrongQuestion(isQuiet);
      if (!isWanted()) return;
      this.taken = number;
      this.take(data?.undone ?? [], data?.done ?? []);
    } catch (error) {
      if (!isWanted()) return;
      this.hasFailed ||= !isQuiet;
      throw error;
    }
  }

  /** Nobody else may see this child's book. */
  clearUserCache(): void {
    this.taken = this.asked;
    this.hasFailed = false;
    this.currentPreviewListConfigItem = undefined;
    this.parseUnDone([]);
    this.parseDone([]);
    eventCenter.emit(ALLEVENTENUM.WrongQuestionSetChange);
  }

  getCurrentWrongQuestionSet(): Topic[] {
    return [...this.wrongQuestionUndoneSetMap];
  }

  /** The child has solved a question: it is done here at once, and at the backend as soon as that can be reached. */
  eliminate(topic: Topic, doneAnswer: string): void {
    const { wrongQuestionServerId: id } = topic;
    // Questions that are only tried out stand in no book.
    if (!id || !UserCenter.Instance.isUserLogin()) return;
    ApiServiceManager.eliminateQuestion(id, doneAnswer).catch((error) =>
      QZLog.error(LOG_TAG.WrongQuestionSetController, 'eliminateQuestion', String(error)),
    );
    const others = this.wrongQuestionUndoneSetMap.filter((other) => other.wrongQuestionServerId !== id);
    this.wrongQuestionUndoneSetMap = others;
    topic.doneAnswer = doneAnswer;
    this.file(topic);
    eventCenter.emit(ALLEVENTENUM.WrongQuestionSetChange);
  }

  // ---- what the backend answers

  private take(undone: WrongQuestionRecord[], done: WrongQuestionRecord[]): void {
    const unsent = new Map(unsentSolutions().map((solution) => [solution.questionId, solution.doneAnswer]));
    const isSolved = ({ id }: WrongQuestionRecord) => unsent.has(Number(id));
    const solved = undone.filter(isSolved).map((record) => ({
      ...record,
      doneAnswer: unsent.get(Number(record.id)),
    }));
    this.parseUnDone(undone.filter((record) => !isSolved(record)));
    // Without their groups they can't be put away: those that lie there stay.
    this.hasFailed = !this.knowledgePointChaptersData.size;
    if (!this.hasFailed) this.parseDone([...solved, ...done]);
    eventCenter.emit(ALLEVENTENUM.WrongQuestionSetChange);
  }

  parseUnDone(records: readonly WrongQuestionRecord[]): void {
    this.wrongQuestionUndoneSetMap = records.map((record) => this.createTopicFromObj(record));
  }

  parseDone(records: readonly WrongQuestionRecord[]): void {
    this.wrongQuestionDoneSetMap = new Map();
    for (const record of records) this.file(this.createTopicFromObj(record));
  }

  /** Questions of the king battle, and those that no group takes, are not kept once they are solved. */
  private file(topic: Topic): void {
    const { chapter, grade = -1 } = topic;
    const [first] = this.knowledgePointChaptersData.keys();
    if (first === undefined) return;
    if (chapter === BOOK) {
      this.parseWrongQuestionDoneSetMap(grade < 0 ? BOOK : String(grade), BOOK, topic);
      return;
    }
    for (const [id, { containChapters }] of this.knowledgePointChaptersData) {
      if (!containChapters.includes(Number(chapter))) continue;
      this.parseWrongQuestionDoneSetMap(String(grade), String(id), topic);
      return;
    }
  }

  parseWrongQuestionDoneSetMap(gradeKey: string, knowledgePointKey: string, topic: Topic): void {
    const grade = this.wrongQuestionDoneSetMap.get(gradeKey) ?? new Map<string, Topic[]>();
    this.wrongQuestionDoneSetMap.set(gradeKey, grade);
    const topics = grade.get(knowledgePointKey);
    if (topics) topics.push(topic);
    else grade.set(knowledgePointKey, [topic]);
  }

  createTopicFromObj(record: WrongQuestionRecord): Topic {
    const { id, topic, titleId, grade } = record;
    const { answerTopic, performTopic } = this.splitTopics(topic);
    return new Topic().initData({
      ...record,
      topic: answerTopic,
      performTopic,
      nativeTopic: topic,
      unit: record.unit ?? 0,
      grade: grade === undefined || grade === '' ? -1 : Number(grade),
      titleId: Number(titleId) || -1,
      wrongQuestionServerId: Number(id),
    });
  }

  splitTopics(topic: string): { answerTopic: string; performTopic: string | undefined } {
    const [answerTopic = '', performTopic] = topic.split(',');
    return { answerTopic, performTopic: performTopic || undefined };
  }

  async parseForm2TypeData(isQuiet = false): Promise<void> {
    if (this.form2TypeData.size) return;
    const forms = (await ApiServiceManager.requestForm2TypeData(isQuiet)) ?? {};
    for (const [form, types] of Object.entries(forms)) this.form2TypeData.set(Number(form), numbersOf(types));
  }

  async parseKnowledgePointChaptersData(isQuiet = false): Promise<void> {
    if (this.knowledgePointChaptersData.size) return;
    for (const row of await ApiServiceManager.requestKnowledgePointChaptersData(isQuiet))
      this.knowledgePointChaptersData.set(row.knowledgePointClassifyId, {
        ...row,
        containChapters: numbersOf(row.containChapters),
      });
  }

  // ---- for trying out questions in the practice

  async getTypeTopicMap(): Promise<ReadonlyMap<number, Topic[]>> {
    if (this.typeTopicMap.size) return this.typeTopicMap;
    const questions = await ApiServiceManager.getAllTopicData().catch((error) => {
      QZLog.error(LOG_TAG.WrongQuestionSetController, 'getAllTopicData', String(error));
      return [];
    });
    for (const { topicId, topic, typeId, chapterId, chapterName, answer } of questions) {
      const record = {
        id: 0,
        topicId,
        topic,
        type: typeId,
        chapter: chapterId,
        chapterName,
        answer,
        unit: 1,
      };
      const topics = this.typeTopicMap.get(typeId) ?? [];
      topics.push(this.createTopicFromObj(record));
      this.typeTopicMap.set(typeId, topics);
    }
    return this.typeTopicMap;
  }

  async spawnAllTypeTopic(): Promise<void> {
    const all = [...(await this.getTypeTopicMap()).values()];
    const picks = all.map((topics) => Utils.getRandomItemOfArray(topics)!);
    this.tryOut(picks.sort((a, b) => a.type - b.type));
  }

  async spawnSpecifyTypeTopic(type: number): Promise<void> {
    this.tryOut((await this.getTypeTopicMap()).get(type)?.slice(0, DEBUG_QUESTIONS) ?? []);
  }

  private tryOut(topics: Topic[]): void {
    this.randomTopicArray = topics;
    if (topics.length) this.wrongQuestionUndoneSetMap = topics;
  }
}

const numbersOf = (list: string | readonly number[] | undefined): number[] =>
  typeof list === 'string' ? list.split(',').filter(Boolean).map(Number) : [...(list ?? [])];

services.WrongQuestionSetDataManager = WrongQuestionSetDataManager.Instance;
