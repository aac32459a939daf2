/** Writes the packaged tables from the curriculum: `npx tsx tools/tables.ts`. The same plan gives the same bytes. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { achievementRows } from '#curriculum/packaged/achievements';
import { tables } from '#curriculum/packaged/tables';

const folder = new URL('../assets/resources/', import.meta.url);

function write(name: string, rows: readonly object[]) {
  const lines = rows.map((row) => `\n${JSON.stringify(row)}`);
  writeFileSync(new URL(`${name}.json`, folder), `[${lines.join(',')}\n]\n`);
}

mkdirSync(new URL('Bin/', folder), { recursive: true });
for (const [name, rows] of Object.entries(tables)) write(`Bin/${name}`, rows());
write('AchievementConfig', achievementRows());
