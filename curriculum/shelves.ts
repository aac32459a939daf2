import type { KnowledgePointClassRow } from './rows.ts';

/** Forms of the wrong-question book: question types that look alike stand together, joined by ",". */
export function formToTypes(): Readonly<Record<string, string>> {
  return {};
}

/** Shelves of the wrong-question book; every chapter lies on exactly one. */
export function knowledgePointClasses(): readonly KnowledgePointClassRow[] {
  return [];
}
