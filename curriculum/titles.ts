/*
 * Lists a title row for every taught type and for each of its variants, built once on load. Levels
 * take their title id from the same function that numbers these rows.
 */
import { speech } from './making/chinese.ts';
import type { Numbers } from './question.ts';
import type { TitleRow } from './rows.ts';
import type { Title } from './types/entry.ts';
import { entryOf, taughtTypes } from './types/index.ts';

const rows: readonly TitleRow[] = taughtTypes.flatMap((type) => {
  const entry = entryOf(type);
  return [
    titleRow(titleIdOf(type), entry),
    ...Object.entries(entry.variants ?? {}).map(([variant, title]) =>
      titleRow(titleIdOf(type, { variant }), title),
    ),
  ];
});

export function titleRows(): readonly TitleRow[] {
  return rows;
}

/** Ten ids for each type: its usual title first, then those of its variants. */
export function titleIdOf(type: number, { variant = '' }: Numbers = {}): number {
  // A variant without a title of its own is found at -1 and so gets the usual one: type 41 gives
  // 410, with "exact" 411.
  return type * 10 + 1 + Object.keys(entryOf(type).variants ?? {}).indexOf(variant);
}

function titleRow(titleId: number, { title, target = '' }: Title): TitleRow {
  return { titleId, name: title, audio: speech(title), target, targetAudio: speech(target) };
}
