import type { RatingTopicRow } from '#curriculum/rows';
import { GradeType } from '../../data/grades.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { Topic } from '../../data/questions/Topic.ts';
import { Singleton } from '../../data/Singleton.ts';
import { Utils } from '../../data/tools/Utils.ts';
import { tumi } from '../../net/tumi.ts';
import { type QuestionBank, RatingManagerV2 } from '../RatingManagerV2.ts';

export enum Result {
  None,
  Wrong,
  Right,
}

export enum Term {
  None,
  First,
  Second,
}

export enum ScoreLevel {
  Excellent,
  Good,
  Qualified,
  General,
}

export interface RatingAnswerRecord {
  topic: RatingTopicRow;
  /** Seconds. */
  timeCost: number;
  result: Result;
  /** 0 to 1. */
  score: number;
}

/** With its place in the test, from 1. */
export interface RatingQuestion {
  topic: Topic;
  topicOrder: number;
}

/** Answers on a knowledge point before the test may leave it. */
const TOPIC_NUM_PER_KNOWLEGE_POINT = 2;
/** How many knowledge points the test goes on, from the lowest average score to the highest. */
const KNOWLEGE_POINT_NAVIGATIONS = [-5, -3, 1, 2];
const GRADE_NAMES: Record<number, string> = {
  [GradeType.preSchool]: '幼儿园',
  [GradeType.schoolAge]: '小学',
};
const IN_TIME = 0.4;
const RIGHT = 0.6;

/** Finds out where a child begins: looks for the knowledge points that it can do well and quickly. */
export class RatingTestModel extends Singleton {
  static get Instance(): RatingTestModel {
    return RatingTestModel.GetInstance(RatingTestModel);
  }

  gradeType: number = GradeType.preSchool;
  gradeID = -1;
  term = Term.None;
  /** By knowledge point, in the order of their first answers. */
  readonly records = new Map<number, RatingAnswerRecord[]>();
  readonly usedTopics: RatingTopicRow[] = [];
  private topicsByKnowlege: QuestionBank = new Map();

  @hookCheckPoint
  async init(gradeType: number, gradeID: number, term: Term): Promise<void> {
    this.reset();
    Object.assign(this, { gradeType, gradeID, term });
    const bank = await RatingManagerV2.Instance.getTopics(gradeType, gradeID);
    if (this.gradeType === gradeType && this.gradeID === gradeID) this.topicsByKnowlege = bank;
  }

  @hookCheckPoint
  reset(): void {
    this.topicsByKnowlege = new Map();
    this.records.clear();
    this.usedTopics.length = 0;
    Object.assign(this, { gradeType: GradeType.preSchool, gradeID: -1, term: Term.None });
  }

  @hookCheckPoint
  submitAnswer(topicID: number, result: Result, timeCost: number): void {
    const topic = [...this.topicsByKnowlege.values()].flat().find((row) => row.topicId === topicID);
    if (!topic) return;
    const isInTime = topic.standardTime >= timeCost;
    const score = (isInTime ? IN_TIME : 0) + (result === Result.Right ? RIGHT : 0);
    const record = { topic, timeCost, result, score };
    const { knowledgePointId: point } = topic;
    this.records.set(point, [...(this.records.get(point) ?? []), record]);
    QZLog.debug(LOG_TAG.RatingTestModel, 'submitAnswer', record);
    tumi.sensors.trackEvent('AnswerQuestion', {
      topic_name: String(topic.typeName),
      custom_state: GRADE_NAMES[topic.gradeType],
      question_id: String(topicID),
      used_time: timeCost,
    });
  }

  /** Nothing when there is none to ask. */
  @hookCheckPoint
  getNextTopic(): RatingQuestion | undefined {
    const ids = [...this.topicsByKnowlege.keys()];
    const [lowest, highest] = [ids[0], ids.at(-1)];
    if (lowest === undefined || highest === undefined) return undefined;
    const last = this.usedTopics.at(-1);
    const wanted = last ? this.handleLastTopic(last, ids) : this.firstPoint(lowest);
    const point = Math.min(Math.max(wanted, lowest), highest);
    const unused = this.topicsByKnowlege.get(point)?.filter((row) => !this.usedTopics.includes(row));
    const row = Utils.getRandomItemOfArray(unused);
    if (!row) return undefined;
    this.usedTopics.push(row);
    QZLog.debug(LOG_TAG.RatingTestModel, 'getNextTopic', row);
    return { topic: topicOf(row), topicOrder: this.usedTopics.length };
  }

  /** The knowledge point of the next question. */
  handleLastTopic(lastTopic: RatingTopicRow, knowledgePointIDs: readonly number[]): number {
    const { knowledgePointId: point, meanInterval } = lastTopic;
    const records = this.records.get(point) ?? [];
    if (records.length < TOPIC_NUM_PER_KNOWLEGE_POINT) return point;
    const band = meanInterval.split(',').findIndex((most) => averageScore(records) <= Number(most));
    const jump = band < 0 ? KNOWLEGE_POINT_NAVIGATIONS.at(-1)! : (KNOWLEGE_POINT_NAVIGATIONS[band] ?? 0);
    return pointAfter(point, jump, knowledgePointIDs);
  }

  /** Types that the next question may have, the likeliest first: of this knowledge point, and of those around it. */
  get typesAhead(): readonly number[] {
    const ids = [...this.topicsByKnowlege.keys()];
    const last = this.usedTopics.at(-1);
    const from = last?.knowledgePointId ?? this.firstPoint(ids[0] ?? 0);
    const jumps = last ? [...KNOWLEGE_POINT_NAVIGATIONS, 0].reverse() : [0];
    const topics = jumps.flatMap((jump) => this.topicsByKnowlege.get(pointAfter(from, jump, ids)) ?? []);
    return [...new Set(topics.map(({ typeId }) => typeId))];
  }

  @hookCheckPoint
  score2level(score: number): ScoreLevel {
    if (score > 0.7) return ScoreLevel.Excellent;
    if (score > 0.6) return ScoreLevel.Good;
    return score > 0.5 ? ScoreLevel.Qualified : ScoreLevel.General;
  }

  private firstPoint(otherwise: number): number {
    const { gradeType, gradeID, term } = this;
    const [first] = RatingManagerV2.Instance.getRatingKnowledgeInfoList(gradeType, gradeID, term);
    return first?.knowledgePointId ?? otherwise;
  }
}

/** So many knowledge points further, or the last one there is. */
function pointAfter(point: number, jump: number, ids: readonly number[]): number {
  return ids[Math.min(Math.max(ids.indexOf(point) + jump, 0), ids.length - 1)]!;
}

/** Free of the small errors of sums of tenths, since it is compared with the bands' edges. */
export const averageScore = (records: readonly RatingAnswerRecord[]) =>
  Math.round((records.reduce((sum, { score }) => sum + score, 0) / records.length) * 1e9) / 1e9;

function topicOf({ topicId, topic, typeId, chapterId, chapterName, answer, titleId }: RatingTopicRow): Topic {
  const [formula = '', performTopic] = topic.split(',');
  return new Topic().initData({
    topicId,
    topic: formula,
    performTopic,
    nativeTopic: topic,
    type: typeId,
    unit: 0,
    chapter: chapterId,
    chapterName,
    answer,
    titleId: titleId ?? -1,
  });
}

Object.assign(globalThis, { RatingTestModel });
