import { plan } from './plan/index.ts';
import type { KnowledgePointClassRow } from './rows.ts';
import { travels } from './travels.ts';
import { forms } from './types/entry.ts';
import { entryOf, taughtTypes } from './types/index.ts';

const typesOfForm = Object.fromEntries(
  forms.map((form, i) => [i + 1, taughtTypes.filter((type) => entryOf(type).form === form).join()]),
);

const classes: readonly KnowledgePointClassRow[] = plan
  .flatMap((grade) => grade.units)
  .map((unit) => ({
    // The first knowledge point names the unit: a unit that moves keeps its shelf.
    knowledgePointClassifyId: unit.points[0]!.id,
    name: unit.name,
    containChapters: travels
      .filter(({ row, point }) => unit.points.some(({ id }) => id === (row.repeats ?? point.id)))
      .map((travel) => travel.row.chapterId)
      .join(),
  }));

/** Form id to its question types, joined by ",": the wrong-question book shows questions that look alike together. */
export function formToTypes(): Readonly<Record<string, string>> {
  return typesOfForm;
}

/** Shelves of the wrong-question book, one a unit; every chapter lies on exactly one. */
export function knowledgePointClasses(): readonly KnowledgePointClassRow[] {
  return classes;
}
