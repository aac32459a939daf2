import { type LevelEndRecord, LevelType } from '../../data/levels.ts';
import { tokenize } from '../../data/questions/formulaText.ts';
import type { Travel } from '../../data/Travel.ts';
import { countStars } from '../data/countStars.ts';
import { type Asked, TopicState } from './Asked.ts';

interface Played {
  travel: Travel;
  levelType: LevelType | undefined;
  /** How many questions the level was meant to have. */
  topicCount: number;
  /** How many it had. */
  playedCount: number;
  asked: readonly Asked[];
  seconds: number;
  combo: number;
}

export function levelEndRecord(played: Played): LevelEndRecord {
  const { travel, levelType, topicCount, playedCount, asked, seconds, combo } = played;
  // The last one may still be celebrated.
  const solved = asked.filter(({ state, isSolved }) => state === TopicState.Correct || (isSolved && !state));
  const missed = asked.filter(({ state }) => state === TopicState.Error);
  const grasped = solved.filter(({ wrongAnswers }) => wrongAnswers > 0);
  const correctRate = playedCount ? solved.length / playedCount : 0;
  const practicePass = correctRate >= passLine(topicCount);
  const earnsStars = practicePass && levelType === LevelType.Challenge;
  return {
    TravelInfo: travel,
    chapterName: travel.chapterName,
    correctNum: solved.length,
    incorrectNum: missed.length,
    currentTime: seconds,
    correctRate,
    starNum: earnsStars ? countStars(travel, { correctRate, topicCount, seconds }) : 0,
    correctAnswer: missed.map(({ topic }) => topic.answer),
    graspTopics: grasped.map(({ topic }) => tokenize(topic.topic)),
    graspAnswer: grasped.map(({ topic }) => topic.answer),
    graspErrorCount: grasped.map(({ wrongAnswers }) => wrongAnswers + 1),
    practicePass,
    comboAllCount: combo,
    timeCost: seconds,
  };
}

/** Part of the questions that passes a level. */
export const passLine = (topicCount: number) => (topicCount === 5 ? 0.6 : 0.8);
