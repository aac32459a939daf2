import { battleTopics } from './battleTopics.ts';
import { filmRows } from './films.ts';
import { battleStages } from './kingBattle.ts';
import { workbookRows } from './workbooks.ts';

/** The tables that the game packages, by name; each row has an `id` of its own. */
export const tables: Readonly<Record<string, () => readonly { id: number }[]>> = {
  PVPTopicGrade1: () => battleTopics(1),
  PVPTopicGrade2: () => battleTopics(2),
  PVPTopicGrade3: () => battleTopics(3),
  PVPChapterList: battleStages,
  TeachingLevel: filmRows,
  BookPrint: workbookRows,
};
