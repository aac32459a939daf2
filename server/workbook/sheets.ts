import type { Store } from '../store/store.ts';
import type { PlacedExercise } from './placed.ts';
import type { PrintedSheet } from './workbook.ts';

/** Keeps what lies on printed sheets: their photographs may come when lessons and layout have long changed. */
export async function keepSheets(store: Store, sheets: readonly PrintedSheet[]) {
  const rows = sheets.map(({ code, exercises }) => ({ code, exercisesJson: JSON.stringify(exercises) }));
  if (rows.length === 0) return;
  await store.write((database) =>
    database
      .insertInto('sheet')
      .values(rows)
      .onConflict((conflict) => conflict.doNothing())
      .execute(),
  );
}

export async function exercisesOn(store: Store, code: string): Promise<PlacedExercise[] | undefined> {
  const row = await store.read
    .selectFrom('sheet')
    .select('exercisesJson')
    .where('code', '=', code)
    .executeTakeFirst();
  return row && JSON.parse(row.exercisesJson);
}
