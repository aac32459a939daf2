/** Records by id. Ids are whole numbers, so a table is visited in ascending order. */
export type Table<T> = Record<number, T>;

/** All tables by name. A table whose loading failed is partly or wholly empty. */
export const __Configs: Record<string, Table<object>> = {};
Object.assign(globalThis, { __Configs });

export function register<T extends object>(name: string): Table<T> {
  const table: Table<T> = Object.create(null);
  __Configs[name] = table;
  return table;
}

/** A question of the king battle. */
export class CfgPVPTopic {
  id = 0;
  /** The formula, with "?" where the answer goes. */
  topic = '';
  type = 0;
  answer = '';
  unit = 0;
  chapter = 0;
  /** Separated by commas. */
  wrongAnswers = '';
}
export const CfgPVPTopics = register<CfgPVPTopic>('PVPTopic');

/** One rank stage of one grade. */
export class CfgPVPChapterList {
  id = 0;
  name = '';
  grade = 0;
  /** The big rank, 1 to 7. */
  rank = 0;
  /** Counts down to 1 within the rank; 0 for the highest rank. */
  rankIndex = 0;
  rankName = '';
  /** Seconds for one question. */
  countDown = 0;
  chapterList: number[] = [];
}
export const CfgPVPChapterLists = register<CfgPVPChapterList>('PVPChapterList');

/** A teaching video. */
export class CfgTeachingLevel {
  id = 0;
  name = '';
  /** The chapter that it teaches; -1 for none. */
  topicId = 0;
  url = '';
  allTime = 0;
  pauseTimes: number[] = [];
  coverTime = 0;
  cover = '';
  /** Absent where the table has no descriptions. */
  desc?: string = '';
}
export const CfgTeachingLevels = register<CfgTeachingLevel>('TeachingLevel');

/** A printable workbook file. */
export class CfgBookPrint {
  id = 0;
  grade = 0;
  term = 0;
  chapterId = 0;
  chapterName = '';
  knowledgeId = 0;
  knowledgeName = '';
  pageCount = 0;
  pdfUrl = '';
  size = '';
}
export const CfgBookPrints = register<CfgBookPrint>('BookPrint');
