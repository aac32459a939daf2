import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import type { PracticeRecord } from '../../data/storage/PlayerSingleTravelData.ts';
import type { TitleRecord, TravelRow } from '../../data/Travel.ts';
import { wrapABTag } from '../reports/wrapABTag.ts';
import { HttpAPI, RequestTopicStrategy } from '../transport/HttpAPI.ts';
import { ask, askQuietly, listOf, orErrorLine, orKeywordLog } from './asking.ts';
import { Reports } from './Reports.ts';

/** Where a child starts on the level map. */
export interface Placement {
  gradeType: number;
  gradeId: number;
  travelId?: number;
}

/** The lists of travel records, one for each kind of grade. */
export interface LevelRecords {
  kindergarten?: TravelRecord[];
  primarySchool?: TravelRecord[];
}

export interface TravelRecord {
  travelId: number;
  practiceCount: number;
  practiceMaxScore: number;
  star: number;
  correctQuestionNumber: number;
  incorrectQuestionNumber: number;
  timeCost: number;
  practiceData?: PracticeRecord[];
  updateTime: string;
}

const guideReports = new Reports('reportGuideStage');

export interface QuestionRecord {
  topicId: number;
  topic: string;
  typeId: number;
  chapterId: number;
  chapterName: string;
  answer: string;
  /** Of a battle's question: what its other cards say, separated by commas. */
  wrongAnswer?: string;
}

export interface KnowledgePoint {
  knowledgePointClassifyId: number;
  name: string;
  /** Chapter numbers, separated by commas. */
  containChapters: string;
}

/** For a finished knowledge point, or one still to be finished. */
export interface Cup {
  gradeType: number;
  gradeId: number;
  knowledgePointName: string;
  finishStatus: number | boolean;
  /** A date, a blank and a time of day. */
  finishTime?: string;
}

export interface TopicRequest {
  chapterId: number;
  position: number;
  size: number;
  strategy?: RequestTopicStrategy;
  travelId: number;
}

export function requestTravelCfg() {
  wrapABTag(HttpAPI.getTravelData);
  return orKeywordLog(ask<TravelRow[]>(HttpAPI.getTravelData, {}), 'requestTravelCfg', undefined);
}

/** `isAhead`: for a level that the child may never begin. */
export function requestTopicCfg(
  { strategy = RequestTopicStrategy.Random, ...wish }: TopicRequest,
  isAhead = false,
) {
  wrapABTag(HttpAPI.getTopicData);
  const { chapterId, position, size, travelId } = wish;
  const params = { chapterId, position, size, strategy, travelId };
  const asked = (isAhead ? askQuietly : ask)<QuestionRecord[]>(HttpAPI.getTopicData, params);
  return orKeywordLog(asked, 'requestTopicCfg', undefined);
}

export const requestTitleData = () =>
  orErrorLine(listOf(ask<TitleRecord[]>(HttpAPI.getTitleData, {})), 'requestTitleData()', []);

/** Question-type numbers, separated by commas, by key. */
export const requestForm2TypeData = () =>
  orErrorLine(ask<Record<string, string>>(HttpAPI.getForm2TypeData, {}), 'requestForm2TypeData()', undefined);

export const requestKnowledgePointChaptersData = () =>
  orErrorLine(
    listOf(ask<KnowledgePoint[]>(HttpAPI.getTopicKnowledgePointData, {})),
    'requestKnowledgePointChaptersData()',
    [],
  );

export const getAllTopicData = () => ask<QuestionRecord[]>(HttpAPI.getAllTopicData);

export async function requestCupList(): Promise<Cup[]> {
  const cups = await orKeywordLog(
    listOf(ask<Cup[]>(HttpAPI.getFinishKnowledgePoint, {})),
    'requestCupList',
    [],
  );
  QZLog.info(LOG_TAG.ApiServiceManager, 'requestCupList()', cups);
  return cups;
}

/** Nothing for a child without a placement; a failed request rejects. */
export const requestUserRatingData = () => ask<Placement | undefined>(HttpAPI.getRatingData);
export const requestPveData = () => ask<LevelRecords>(HttpAPI.getPveData);

/** Tells that the child has gone through a guide, such as a teaching video. */
export async function reportGuideStage(
  checkpoint: number,
  guideId: number,
  guideName: string,
): Promise<void> {
  const answer = await guideReports.send({ checkpoint, guideId, guideName });
  services.AchievementDataManager?.checkHaveAchievementReward(answer);
}
