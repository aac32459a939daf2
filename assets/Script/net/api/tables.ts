import { addressOf, openStore } from '#engine/assets/keptFiles';
import { within } from '../../app/inTime.ts';
import type { AnswerOf, Endpoint } from '../transport/HttpAPI.ts';
import { asker } from './asking.ts';

/** Seconds in which a newer table has to come where the device has the last one. */
const SOON = 2;

const shelf = () => openStore('game-tables');

/** Nothing where the browser keeps nothing. */
async function recall<E extends Endpoint>(endpoint: E): Promise<AnswerOf<E> | undefined> {
  try {
    return await (await (await shelf()).match(addressOf(endpoint.api)))?.json();
  } catch {
    return undefined;
  }
}

async function remember<E extends Endpoint>(endpoint: E, table: AnswerOf<E>): Promise<void> {
  try {
    await (await shelf()).put(addressOf(endpoint.api), new Response(JSON.stringify(table)));
  } catch {
    // It is asked for again.
  }
}

/** A table that is the same for every child. Where the backend doesn't answer soon, that of the last time serves. */
export async function askForTable<E extends Endpoint>(endpoint: E, isQuiet = false): Promise<AnswerOf<E>> {
  const known = await recall(endpoint);
  const newest = asker(isQuiet || !!known)(endpoint, {} as never);
  newest.then((table) => remember(endpoint, table)).catch(() => {});
  return known ? within(SOON, newest).catch(() => known) : newest;
}
