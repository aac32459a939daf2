import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { wrapABTag } from '../reports/wrapABTag.ts';
import { type Answer, type Body, HttpAPI, RequestTopicStrategy } from '../transport/HttpAPI.ts';
import { ask, asker, listOf, orErrorLine, orKeywordLog, orWord } from './asking.ts';
import { Reports } from './Reports.ts';
import { askForTable } from './tables.ts';

/** Where a child starts on the level map. */
export type Placement = Body<'saveOrUpdateRatingData'>;

/** The lists of travel records, one for each kind of grade. */
export type LevelRecords = Answer<'getPveData'>;
export type TravelRecord = LevelRecords['primarySchool'][number];

export type QuestionRecord = Answer<'getTopicData'>[number];
export type KnowledgePoint = Answer<'getTopicKnowledgePointData'>[number];
/** For a finished knowledge point, or one still to be finished. */
export type Cup = Answer<'getFinishKnowledgePoint'>[number];

const guideReports = new Reports('reportGuideStage');
const placementReports = new Reports('saveOrUpdateRatingData');

export function requestTravelCfg() {
  wrapABTag(HttpAPI.getTravelData);
  return orKeywordLog(askForTable(HttpAPI.getTravelData), 'requestTravelCfg', undefined);
}

/** `isAhead`: for a level that the child may never begin. */
export function requestTopicCfg(
  { strategy = RequestTopicStrategy.Random, ...wish }: Body<'getTopicData'>,
  isAhead = false,
) {
  wrapABTag(HttpAPI.getTopicData);
  const { chapterId, position, size, travelId } = wish;
  const params = { chapterId, position, size, strategy, travelId };
  const asked = asker(isAhead)(HttpAPI.getTopicData, params);
  return orKeywordLog(asked, 'requestTopicCfg', undefined);
}

export const requestTitleData = (isQuiet = false) =>
  orErrorLine(listOf(askForTable(HttpAPI.getTitleData, isQuiet)), 'requestTitleData()', []);

/** Question-type numbers, separated by commas, by key. */
export const requestForm2TypeData = (isQuiet = false) =>
  orErrorLine(askForTable(HttpAPI.getForm2TypeData, isQuiet), 'requestForm2TypeData()', undefined);

export const requestKnowledgePointChaptersData = (isQuiet = false) =>
  orErrorLine(
    listOf(askForTable(HttpAPI.getTopicKnowledgePointData, isQuiet)),
    'requestKnowledgePointChaptersData()',
    [],
  );

export const getAllTopicData = () => ask(HttpAPI.getAllTopicData);

export async function requestCupList(): Promise<Cup[]> {
  const asked = orWord(listOf(ask(HttpAPI.getFinishKnowledgePoint, {})));
  const cups = await orKeywordLog(asked, 'requestCupList', []);
  QZLog.info(LOG_TAG.ApiServiceManager, 'requestCupList()', cups);
  return cups;
}

/** Nothing for a child without a placement; a failed request rejects. */
export const requestUserRatingData = (isQuiet = false) => asker(isQuiet)(HttpAPI.getRatingData);
/** Rejects as long as the backend doesn't have it, which goes on being told. */
export const savePlacement = (placement: Placement) => placementReports.send(placement);
/** What the backend hasn't heard of yet. */
export const unsentPlacement = () => placementReports.waiting().at(-1)?.body;
export const requestPveData = (isQuiet = false) => asker(isQuiet)(HttpAPI.getPveData);

/** Tells that the child has gone through a guide, such as a teaching video. */
export async function reportGuideStage(
  checkpoint: number,
  guideId: number,
  guideName: string,
): Promise<void> {
  const answer = await guideReports.send({ checkpoint, guideId, guideName });
  services.AchievementDataManager.checkHaveAchievementReward(answer);
}
