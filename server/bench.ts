/*
 * Starts server processes, puts them under load and holds errors, response times and memory
 * against fixed limits. The server is bundled first; then come one process on a database file,
 * many print requests at once, and, where PostgreSQL can be started, one process and then four on
 * the same database. Each finding goes through check, which prints and collects it, so a miss
 * doesn't stop the later measurements. Servers, database and folder are cleared away in finally
 * blocks, also after an error.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { workbookRows } from '#curriculum/packaged/workbooks';
import { bundleServer } from './bundle.ts';
import { ended, startPostgres } from './testing/postgres.ts';
import { loadFromProcess, megabytes, prepareChild, startProcess } from './testing/processes.ts';

const CHILDREN = 50;
const SECONDS = 10;
const LOADERS = 3;
const PARENTS = 500;

/** Measures the backend on both databases and says whether it is as fast and small as it must be. */
export async function benchServer(): Promise<boolean> {
  const folder = mkdtempSync(join(tmpdir(), 'game-bench-'));
  const results: boolean[] = [];
  await bundleServer();
  const check = (what: string, value: string, good: boolean) => {
    console.log(`${good ? 'ok  ' : 'MISS'} ${what}: ${value}`);
    results.push(good);
  };
  try {
    const sqlite = await measure([join(folder, 'game.db')]);
    check('errors', String(sqlite.errors), sqlite.errors === 0);
    check(`${CHILDREN} children, 99 % within 50 ms`, `${sqlite.slow.toFixed(1)} ms`, sqlite.slow < 50);
    check('memory below 150 MB', `${sqlite.megabytes.toFixed(0)} MB`, sqlite.megabytes < 150);
    console.log(`     ${sqlite.rate.toFixed(0)} requests a second`);

    const printed = await printAtOnce(join(folder, 'sheets.db'));
    check(`${PARENTS} parents who print at once are served`, String(printed), printed === PARENTS);

    const postgres = await startPostgres({ durable: true });
    // Without PostgreSQL the results so far decide alone; the folder is still removed.
    if (!postgres) return !results.includes(false);
    try {
      const one = await measure([postgres.url]);
      const four = await measure(Array(4).fill(postgres.url));
      const times = four.rate / one.rate;
      check('errors with PostgreSQL', String(one.errors + four.errors), one.errors + four.errors === 0);
      const rates = `${one.rate.toFixed(0)} to ${four.rate.toFixed(0)} requests a second`;
      check('four processes serve 2.5 times as much', `${times.toFixed(2)} times, ${rates}`, times >= 2.5);
    } finally {
      await postgres.stop();
    }
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
  return !results.includes(false);
}

/** Starts a server for each database given, and lets all children play at once. */
async function measure(databases: string[]) {
  const servers: Awaited<ReturnType<typeof startProcess>>[] = [];
  try {
    // Each server is listed as soon as it runs, so that the finally block can stop it if a later
    // one fails to start.
    for (const database of databases) servers.push(await startProcess(database));
    const urls = servers.map((server) => server.url);
    // All children are prepared at the first server; the others accept them because the servers of
    // one measurement share a database.
    const tokens = await Promise.all(Array.from({ length: CHILDREN }, (_, i) => prepareChild(urls[0]!, i)));
    // Deals the children out in turn: 50 among 3 loaders makes 17, 17 and 16.
    const share = (part: number) => tokens.filter((_, i) => i % LOADERS === part);
    const run = (seconds: number) =>
      Promise.all(
        Array.from({ length: LOADERS }, (_, part) => loadFromProcess({ urls, tokens: share(part), seconds })),
      );
    // A second of warming up, whose times and errors are not counted.
    await run(1);
    const loaded = await run(SECONDS);
    // Sorted as numbers, since the default order is that of text, with 10 before 9. Of 10000
    // times, the one at index 9900 is then reported as slow.
    const times = loaded.flatMap((one) => one.times).sort((a, b) => a - b);
    return {
      errors: loaded.reduce((sum, one) => sum + one.errors, 0),
      slow: times[Math.floor(times.length * 0.99)]!,
      rate: times.length / SECONDS,
      megabytes: Math.max(...servers.map((server) => megabytes(server.process, 'VmHWM'))),
    };
  } finally {
    await Promise.all(servers.map((server) => ended(server.process, 'SIGTERM')));
  }
}

/** Every workbook is asked for, by two parents or more; the result is how many get theirs. */
async function printAtOnce(database: string): Promise<number> {
  const server = await startProcess(database);
  const rows = workbookRows();
  const isServed = async (i: number) => {
    const reply = await fetch(`${server.url}/${rows[i % rows.length]!.pdfUrl}`);
    // A good status is not enough: the body must also begin like a PDF.
    return reply.ok && (await reply.text()).startsWith('%PDF-');
  };
  try {
    // A failed request counts as not served; otherwise a single one would reject the whole count.
    const served = await Promise.all(
      Array.from({ length: PARENTS }, (_, i) => isServed(i).catch(() => false)),
    );
    return served.filter(Boolean).length;
  } finally {
    await ended(server.process, 'SIGTERM');
  }
}

// Holds only when Node was started with this module, so importing it measures nothing.
if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  process.exitCode = (await benchServer()) ? 0 : 1;
}
