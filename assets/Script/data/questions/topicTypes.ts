import type { QuestionType } from './QuestionType.ts';
import { scenes } from './scenes.ts';
import { sheets } from './sheets.ts';

const records = { ...sheets, ...scenes };
type Name = keyof typeof records;

const entries = Object.entries(records).map(([name, record]): [string, QuestionType] => [
  name,
  name in scenes ? { ...record, scene: true } : record,
]);

/** Ids of the question types by their names. */
export const TOPICTYPE = Object.fromEntries(entries.map(([name, { id }]) => [name, id])) as {
  readonly [name in Name]: (typeof records)[name]['id'];
};

export type QuestionTypeId = (typeof records)[Name]['id'];

/** In the order of their ids. */
export const questionTypes: readonly QuestionType[] = entries.map(([, record]) => record);

const byId = new Map(questionTypes.map((record) => [record.id, record]));

export function questionType(id: number): QuestionType | undefined {
  return byId.get(id);
}

/** Names of the question views' prefabs, below "Prefabs/TopicViews/". */
export const PVETopicViewPrefab: Readonly<Record<string, string>> = Object.fromEntries(
  entries.flatMap(([name, { view, prefab }]) => (prefab ? [[view ?? name, prefab]] : [])),
);

/** Question type to the prefab of its view. Several types share one; type 7 has none. */
export const TopicWithPrefabMap: ReadonlyMap<number, string> = new Map(
  questionTypes.flatMap(({ id, prefab }) => (prefab ? [[id, prefab] as const] : [])),
);
