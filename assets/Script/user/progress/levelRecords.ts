import { type LevelResult, recorded } from '../../data/LevelResult.ts';
import { SVR_DATE_FMT } from '../../data/levels.ts';
import { PlayerSingleTravelData, type PracticeRecord } from '../../data/storage/PlayerSingleTravelData.ts';
import type { Travel } from '../../data/Travel.ts';
import TimeUtil from '../../data/tools/TimeUtil.ts';
import type { PVEModel } from './PVEModel.ts';

/** Plays of a practice that are counted: so many pass it. */
const MOST_PLAYS = 3;

const now = () => TimeUtil.formatDate(SVR_DATE_FMT);

/** A travel that the child hasn't played. */
export const newRecord = ({ travelId, idx, gradeType }: Travel): PlayerSingleTravelData =>
  new PlayerSingleTravelData(travelId, idx, 0, 0, 0, 0, 0, 0, [], gradeType, now());

/** Enters the result into the child's progress. */
export function enterResult(progress: PVEModel, travel: Travel, result: LevelResult): void {
  const known = progress.playerTravelDatas.get(travel.idx);
  const record = known ?? newRecord(travel);
  progress.playerTravelDatas.set(travel.idx, record);
  record.updateTime = now();
  if (result.order === undefined) enterChallenge(record, result);
  else enterPractice(record, firstPlay(result, result.order), !known);
}

function enterChallenge(record: PlayerSingleTravelData, result: LevelResult): void {
  const star = Math.max(record.star, result.starNum ?? 0);
  Object.assign(record, recorded(result), { star, timeCost: Math.floor(result.timeCost) });
}

function enterPractice(record: PlayerSingleTravelData, play: PracticeRecord, isFirst: boolean): void {
  const { order, ...totals } = play;
  if (isFirst) Object.assign(record, totals);
  record.practiceData ??= [];
  const known = record.practiceData.filter((practice) => practice.order === order);
  if (!known.length) record.practiceData.push(play);
  for (const practice of known) {
    practice.practiceCount = Math.min(practice.practiceCount + 1, MOST_PLAYS);
    practice.practiceMaxScore = Math.max(practice.practiceMaxScore, play.practiceMaxScore);
  }
}

/** What was reached once stays reached, whichever account of it is the newer one. */
export function keepBest(record: PlayerSingleTravelData, known: PlayerSingleTravelData | undefined): void {
  if (!known) return;
  if (known.star > record.star) {
    const { star, correctQuestionNumber, incorrectQuestionNumber, timeCost } = known;
    Object.assign(record, { star, correctQuestionNumber, incorrectQuestionNumber, timeCost });
  }
  record.practiceData ??= [];
  for (const play of known.practiceData ?? []) {
    const same = record.practiceData.find(({ order }) => order === play.order);
    if (same) {
      same.practiceCount = Math.max(same.practiceCount, play.practiceCount);
      same.practiceMaxScore = Math.max(same.practiceMaxScore, play.practiceMaxScore);
    } else {
      record.practiceData.push(play);
      record.practiceData.sort((one, other) => one.order - other.order);
    }
  }
}

const firstPlay = (result: LevelResult, order: number): PracticeRecord => ({
  order,
  practiceCount: 1,
  practiceMaxScore: result.correctNum,
  ...recorded(result),
});
