/** Writes the packaged tables from the curriculum: `npx tsx tools/tables.ts`. The same plan gives the same bytes. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { tables } from '#curriculum/packaged/tables';

const folder = new URL('../assets/resources/Bin/', import.meta.url);

mkdirSync(folder, { recursive: true });
for (const [name, rows] of Object.entries(tables)) {
  const lines = rows().map((row) => `\n${JSON.stringify(row)}`);
  writeFileSync(new URL(`${name}.json`, folder), `[${lines.join(',')}\n]\n`);
}
