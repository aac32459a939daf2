import { execFile } from 'node:child_process';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { mkdtemp } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { Browser, Page } from 'playwright-core';
import type { Component } from '#engine';
import type { PageHomeNew } from '../assets/Script/home/map/PageHomeNew.ts';
import { type RunningServer, startServer } from '../server/main.ts';
import { openBrowser, PATIENCE } from './browser.ts';

type Game = { tumi?: Component };

/** In the page. */
declare const pageHomeNew: PageHomeNew;

interface Phone {
  userAgent?: string;
  browser?: Browser;
}

/** The game as it is built for players, in a real browser and on a backend of its own. */
export class BuiltGame {
  private constructor(
    private readonly folder: string,
    /** What players get. */
    readonly publicFolder: string,
    private server: RunningServer,
    private readonly browser: Browser,
  ) {}

  static async start(): Promise<BuiltGame> {
    const folder = await mkdtemp(join(tmpdir(), 'built-game-'));
    const publicFolder = join(folder, 'game');
    await build(publicFolder);
    return new BuiltGame(folder, publicFolder, await serve(folder), await openBrowser());
  }

  get port(): number {
    return this.server.port;
  }

  get url(): string {
    return this.server.url;
  }

  /** Puts another version in its place. */
  upgrade(settings: Record<string, string>): Promise<void> {
    return build(this.publicFolder, settings);
  }

  /** From now on nobody gets an answer. */
  unplug(): Promise<void> {
    return this.server.close();
  }

  async plugIn(): Promise<void> {
    this.server = await serve(this.folder, this.server.port);
  }

  /** A phone of its own, on which nobody has played yet. */
  async openPhone({ userAgent, browser = this.browser }: Phone = {}): Promise<Page> {
    const context = await browser.newContext({
      baseURL: this.server.url,
      userAgent,
      viewport: { width: 384, height: 832 },
    });
    context.setDefaultTimeout(PATIENCE);
    await context.addInitScript(() =>
      addEventListener('securitypolicyviolation', ({ violatedDirective, blockedURI }) =>
        queueMicrotask(() => {
          throw new Error(`${violatedDirective} forbids ${blockedURI}`);
        }),
      ),
    );
    // What a test leaves open would play on behind the next ones.
    if (process.env.VITEST) (await import('vitest')).onTestFinished(() => context.close());
    return context.newPage();
  }

  async stop(): Promise<void> {
    await this.browser.close();
    await this.server.close();
    rmSync(this.folder, { recursive: true, force: true });
  }
}

async function build(publicFolder: string, settings: Record<string, string> = {}): Promise<void> {
  // In a process of its own: a test's environment would make it a build for developers.
  // Others may build at the same time, each into its own folder.
  await promisify(execFile)('node_modules/.bin/vite', ['build', '--outDir', publicFolder, '--bypass-lock'], {
    env: { ...process.env, ...settings, NODE_ENV: 'production' },
  });
  forbid(publicFolder);
}

const serve = (folder: string, port = 0) =>
  startServer({
    port,
    host: '127.0.0.1',
    database: join(folder, 'children.db'),
    publicFolder: join(folder, 'game'),
  });

/** Puts the rules that operators read in the README into the page; what they forbid then fails it. */
function forbid(publicFolder: string): void {
  const rules = /Content-Security-Policy "(.+)"/.exec(readFileSync('server/README.md', 'utf8'))![1]!;
  const page = join(publicFolder, 'index.html');
  const html = readFileSync(page, 'utf8');
  for (const twin of ['.br', '.gz']) rmSync(page + twin);
  writeFileSync(
    page,
    html.replace('<head>', `<head><meta http-equiv="Content-Security-Policy" content="${rules}">`),
  );
}

/** Taps the topmost node of that name whose middle is on screen, once it stands still there. */
export async function tap(page: Page, name: string): Promise<void> {
  await seen(page, name);
  const place = await page.evaluate(
    async ([name, patience]) => {
      const tumi = (window as unknown as Game).tumi!;
      const world = tumi.node.parent!;
      const end = performance.now() + patience;
      let last = { x: Number.NaN, y: Number.NaN };
      while (performance.now() < end) {
        // Time of play: the page has more frames than the game, and in those nothing moves.
        await tumi.wait(0.1);
        const scale = innerWidth / 768;
        const places = [...world.walk()]
          .filter((node) => node.name === name && node.activeInHierarchy && node.boxInWorld.width)
          .map(({ boxInWorld: box }) => ({
            x: (box.x + box.width / 2) * scale,
            y: innerHeight - (box.y + box.height / 2) * scale,
          }))
          .filter(({ x, y }) => x > 0 && x < innerWidth && y > 0 && y < innerHeight);
        const now = places.pop() ?? { x: Number.NaN, y: Number.NaN };
        if (Math.hypot(now.x - last.x, now.y - last.y) < 1) return now;
        last = now;
      }
      throw new Error(`${name} doesn’t stay in one place`);
    },
    [name, PATIENCE] as const,
  );
  await page.mouse.click(place.x, place.y);
}

/** Waits until a node of that name is on screen. */
export async function seen(page: Page, name: string): Promise<void> {
  await page.waitForFunction((name) => {
    const world = (window as unknown as Game).tumi?.node.parent;
    return world && [...world.walk()].some((node) => node.name === name && node.activeInHierarchy);
  }, name);
}

/** The bean asks a new child, which then begins with its first level. */
export async function beginAtTerm(page: Page): Promise<void> {
  for (const name of ['ButtonStart', 'RatingGradeItemNew', 'ButtonOK', 'ButtonSkip', 'ButtonOK'])
    await tap(page, name);
}

/** From the level to the map. */
export async function leaveLevel(page: Page): Promise<void> {
  await tap(page, 'BackBtn');
  await tap(page, 'btn_negative');
  await seen(page, 'PageHomeNewMenu');
}

/** From the map, also where the child hasn't come yet: the first level of a knowledge point. */
export async function openLevel(page: Page, travelId: number): Promise<void> {
  await page.evaluate((id) => {
    const layer = [...pageHomeNew.layerDataMap].find(([, { data }]) => data.travelId === id)![0];
    pageHomeNew.forceFocusToLayer(layer, 0);
  }, travelId);
  await page.waitForFunction(() => !pageHomeNew.isForceScrolling);
  await tap(page, 'Map');
  await tap(page, 'btn_positive');
}
