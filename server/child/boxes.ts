import type { Database } from '../store/store.ts';
import { readDocument, writeDocument } from './documents.ts';
import { finishedPoints, levelOf, passedLevels } from './travels.ts';

const travelAt = (place: string) => {
  const [gradeType, travelId] = place.split('_').map(Number);
  return levelOf(gradeType!, travelId!);
};

/**
 * The coins of a treasure box are in the account; the child gets them to see, and to spend, when it opens the box. One
 * whose levels haven't all arrived yet has paid nothing, and is left out.
 */
export async function boxesOf(database: Database, accountId: string) {
  const boxes = Object.entries((await readDocument(database, accountId, 'boxes')) ?? {});
  const paid = boxes.length ? finishedPoints(await passedLevels(database, accountId)) : new Set<number>();
  const due: string[] = [];
  const opened: string[] = [];
  for (const [place, isOpened] of boxes) {
    const travel = travelAt(place);
    // One whose level has gone from the map stands nowhere: its coins are the child's.
    if (isOpened || !travel) opened.push(place);
    else if (paid.has(travel.knowledgePointId)) due.push(place);
  }
  return { due, opened };
}

/** Each is opened once, in whatever order the child's devices tell of it. */
export async function keepBox(database: Database, accountId: string, place: string, isOpened: boolean) {
  const boxes = (await readDocument(database, accountId, 'boxes')) ?? {};
  if (travelAt(place) && !boxes[place])
    await writeDocument(database, accountId, 'boxes', { ...boxes, [place]: isOpened });
}
