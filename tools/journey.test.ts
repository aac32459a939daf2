import { rmSync } from 'node:fs';
import { mkdtemp } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { build } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Node } from '#engine';
import { type RunningServer, startServer } from '../server/main.ts';
import { findBrowser, openBrowser } from './browser.ts';

// The main road in a real browser, on the built game and a backend of its own.

let folder: string;
let server: RunningServer;
let browser: Browser;

const hasBrowser = findBrowser() !== null;
if (!hasBrowser) console.warn('No browser: the journey through the game is not tested.');

beforeAll(async () => {
  if (!hasBrowser) return;
  folder = await mkdtemp(join(tmpdir(), 'journey-'));
  await build({ logLevel: 'error', build: { outDir: join(folder, 'game') } });
  server = await startServer({
    port: 0,
    host: '127.0.0.1',
    database: join(folder, 'children.db'),
    publicFolder: join(folder, 'game'),
  });
  browser = await openBrowser();
}, 120_000);

afterAll(async () => {
  await browser?.close();
  await server?.close();
  if (folder) rmSync(folder, { recursive: true, force: true });
});

type Game = { tumi?: { node: Node } };

/** Waits until a node of that name is on screen. */
async function seen(page: Page, name: string): Promise<void> {
  await page.waitForFunction((name) => {
    const world = (window as unknown as Game).tumi?.node.parent;
    return world && [...world.walk()].some((node) => node.name === name && node.activeInHierarchy);
  }, name);
}

test.runIf(hasBrowser)(
  'a child starts the game, enters as a guest, and comes back to the main scene',
  async () => {
    const page = await browser.newPage({ viewport: { width: 384, height: 832 } });
    const failures: string[] = [];
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    await page.goto(server.url);
    await seen(page, 'NewMainScene');
    await page.reload();
    await seen(page, 'NewMainScene');
    expect(failures).toEqual([]);
  },
  60_000,
);
