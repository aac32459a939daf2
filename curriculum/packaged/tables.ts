import { battleTopics } from './battleTopics.ts';
import { battleStages } from './kingBattle.ts';

/**
 * The tables that the game packages, by name; each row has an `id` of its own. Teaching videos and printable sheets are
 * empty until their screens exist.
 */
export const tables: Readonly<Record<string, () => readonly { id: number }[]>> = {
  PVPTopicGrade1: () => battleTopics(1),
  PVPTopicGrade2: () => battleTopics(2),
  PVPTopicGrade3: () => battleTopics(3),
  PVPChapterList: battleStages,
  TeachingLevel: () => [],
  BookPrint: () => [],
};
