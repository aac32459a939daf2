import { GradeType } from '../data/grades.ts';
import type { Topic } from '../data/questions/Topic.ts';
import type { GradeInfo } from '../data/TravelTable.ts';

/** In place of a chapter, a grade or a knowledge point: questions from photographed workbook pages. */
export const BOOK = 'book';
export const WORKBOOK_NAME = '口算册';

/** A row of the wrong-question book: solved questions that belong together. */
export interface ListConfigItem {
  topicKnowledgeSetConfigId: string;
  tpoicName: string;
  topicList: Topic[];
}

/** A grade, or the workbook with type -1 and grade 0. */
export interface GradeTab {
  gradeType: number;
  grade: number;
}

type Shelves = ReadonlyMap<string, ReadonlyMap<string, readonly Topic[]>>;

/** Where the book keeps what a tab shows. */
export function bookKeyOf({ gradeType, grade }: GradeTab): string {
  if (gradeType === -1) return BOOK;
  return gradeType === GradeType.preSchool ? '0' : String(grade);
}

/** The grades of the map that have solved questions, and the workbook last. */
export function tabsOf(
  shelves: Shelves,
  grades: ReadonlyMap<GradeType, ReadonlyMap<number, GradeInfo>>,
): GradeTab[] {
  const all: GradeTab[] = [...grades.values()].flatMap((infos) => [...infos.values()]);
  return [...all, { gradeType: -1, grade: 0 }]
    .filter((tab) => shelves.has(bookKeyOf(tab)))
    .map(({ gradeType, grade }) => ({ gradeType, grade }));
}

/** The workbook goes first, then knowledge points in the order in which they are taught. */
export function rowsOf(
  shelves: Shelves,
  tab: GradeTab,
  groups: ReadonlyMap<number, { name: string }>,
): ListConfigItem[] {
  const rows = [...(shelves.get(bookKeyOf(tab)) ?? [])].map(([key, topics]) => ({
    topicKnowledgeSetConfigId: key,
    tpoicName: key === BOOK ? WORKBOOK_NAME : (groups.get(Number(key))?.name ?? ''),
    topicList: [...topics],
  }));
  const place = ({ topicKnowledgeSetConfigId: key }: ListConfigItem) => (key === BOOK ? -1 : Number(key));
  return rows.sort((a, b) => place(a) - place(b));
}

/** Questions that are answered alike stand together; the others go by when they came into the book. */
export function byForm(topics: readonly Topic[], forms: ReadonlyMap<number, readonly number[]>): Topic[] {
  const formOf = (type: number) => [...forms].find(([, types]) => types.includes(type))?.[0];
  const places = new Map(
    topics.map((topic) => [topic, formOf(topic.type) ?? topic.wrongQuestionServerId] as const),
  );
  return [...topics].sort((a, b) => places.get(a)! - places.get(b)!);
}
