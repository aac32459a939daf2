import { battleStages } from './kingBattle.ts';

/**
 * The tables that the game packages, by file name; each row has an `id` of its own. Battle questions, teaching videos and
 * printable sheets are empty until their screens exist.
 */
export const tables: Readonly<Record<string, () => readonly { id: number }[]>> = {
  PVPTopic: () => [],
  PVPChapterList: battleStages,
  TeachingLevel: () => [],
  BookPrint: () => [],
};
