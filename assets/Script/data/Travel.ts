import type { GradeType } from './grades.ts';

/** A node of the level map as the server lists it: two practice levels and a challenge. */
export interface TravelRow {
  /** Unique within the grade type. */
  readonly travelId: number;
  /** Where its questions come from. */
  readonly chapterId: number;
  readonly chapterName: string;
  readonly gradeType: GradeType;
  readonly gradeId: number;
  readonly gradeName: string;
  readonly unitId: number;
  readonly unitName: string;
  readonly unitDetail: string;
  readonly knowledgePointId: number;
  readonly knowledgePointName: string;
  readonly titleId: number;
  /** Seconds in which a school child's challenge earns its stars. */
  readonly recommendTime?: number;
  /** Right answers for one, two and three stars; 0 asks for none. */
  readonly star1: number;
  readonly star2: number;
  readonly star3: number;
  /** It joined its knowledge point after children had finished that: nothing that they won asks for it. */
  readonly isAdded?: boolean;
  /** Its questions belong to this knowledge point, which was taught before. */
  readonly repeats?: number;
}

export interface Travel extends TravelRow {
  /** Place in the whole table, from 1. It may change with the table: what is stored has grade type and travel id. */
  readonly idx: number;
  /** Place in the knowledge point, from 1. */
  readonly knowledgePointOrder: number;
  /** The knowledge point's number on the map that is shown. */
  knowledgePointNumbering?: number;
}

/** Title of a question and goal of a level, with the addresses of their spoken texts. */
export interface TitleRecord {
  titleId: number;
  name?: string;
  audio?: string;
  /** A level that has one opens with the mascot telling it. */
  target?: string;
  targetAudio?: string;
}

/** Names a travel where something is stored: it stays when the table grows. */
export const placeOf = ({ gradeType, travelId }: Pick<Travel, 'gradeType' | 'travelId'>) =>
  `${gradeType}_${travelId}`;
