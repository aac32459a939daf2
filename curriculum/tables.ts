/**
 * The tables that the game packages, by file name; each row has an `id` of its own. Battle questions and ranks, teaching
 * videos and printable sheets find their chapters in the plan; they are empty until those screens exist.
 */
export const tables: Readonly<Record<string, () => readonly { id: number }[]>> = {
  PVPTopic: () => [],
  PVPChapterList: () => [],
  TeachingLevel: () => [],
  BookPrint: () => [],
};
