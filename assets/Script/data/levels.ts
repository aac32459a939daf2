import type { LevelResult } from './LevelResult.ts';
import type { Travel } from './Travel.ts';

export const LevelType = {
  Practice: 'practice',
  Challenge: 'challenge',
  PVEBattle: 'PVEBattle',
} as const;
export type LevelType = (typeof LevelType)[keyof typeof LevelType];

/** Levels of one map node: the last is the challenge, the others are practice. */
export const ConstLevelPerLayer = 3;

/** State of a map node. Ordered, and single bits: from `Unlocked` upwards the node can be played. */
export enum TravelState {
  None = 0,
  Locked = 1,
  /** Not playable, but a tap offers to jump there. */
  LockedClickable = 4,
  Unlocked = 8,
  Stage1 = 16,
  Stage2 = 32,
  Stage3 = 64,
}

/** State of a knowledge point's treasure box. */
export enum TreasureChestState {
  None = 0,
  Unavailable = 1,
  Available = 2,
  Received = 3,
}

/** Questions of one monster battle. */
export const PVE_LEVEL_TOPIC_SIZE = 10;

/** Blood left at the end of a monster battle: above the first three stars, above the second two, from the last one. */
export const PVE_LEVEL_STAR_RANK: readonly number[] = [70, 50, 10];

/** Date pattern of the update times in progress records. */
export const SVR_DATE_FMT = 'yyyy-MM-dd hh:mm:ss';

/** The result of a run of questions, as "PVEGameEnd" carries it. */
export interface LevelEndRecord extends LevelResult {
  TravelInfo: Travel;
  chapterName: string;
  /** Seconds. */
  currentTime: number;
  /** 0 to 1, of all questions of the run. */
  correctRate: number;
  starNum: number;
  /** Answers of the questions given up. */
  correctAnswer: string[];
  /** Questions that took more than one try, in pieces, with their answers and the tries. */
  graspTopics: string[][];
  graspAnswer: string[];
  graspErrorCount: number[];
  practicePass: boolean;
  comboAllCount: number;
}
