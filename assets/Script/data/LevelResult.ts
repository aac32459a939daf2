/** What the answers of a level or a battle came to: one object from the last answer to the backend's report. */
export interface LevelResult {
  /** Questions answered right, in the end. */
  correctNum: number;
  /** Questions given up, or in a battle answered wrong. */
  incorrectNum: number;
  /** Seconds, with fractions. */
  timeCost: number;
  /** Of a practice level: its place before the challenge, from 1. */
  order?: number;
  /** Of a challenge or a monster battle. */
  starNum?: number;
}

// Stored files and the backend have names of their own, which stand only here.

export interface RecordedResult {
  correctQuestionNumber: number;
  incorrectQuestionNumber: number;
  timeCost: number;
}

export const recorded = ({ correctNum, incorrectNum, timeCost }: LevelResult): RecordedResult => ({
  correctQuestionNumber: correctNum,
  incorrectQuestionNumber: incorrectNum,
  timeCost,
});

export const ofRecord = (record: RecordedResult): LevelResult => ({
  correctNum: record.correctQuestionNumber,
  incorrectNum: record.incorrectQuestionNumber,
  timeCost: record.timeCost,
});

/** The answers of a battle, as they are reported. */
export const reportedAnswers = ({ correctNum, incorrectNum }: LevelResult) => ({
  correctQuestionNumber: correctNum,
  wrongQuestionNumber: incorrectNum,
});
