import type { Page } from 'playwright-core';

const FRAME = 1000 / 60;
const CATEGORIES = ['devtools.timeline', 'disabled-by-default-devtools.timeline', 'blink.user_timing'];

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** In microseconds: when it began, how long it took, and how long the processor worked on it. */
  ts: number;
  dur?: number;
  tdur?: number;
}

/** What a page did, told so that it doesn't matter what else the machine does: by processor time and by frames. */
export class Trace {
  static async of(page: Page, play: () => Promise<unknown>): Promise<Trace> {
    const browser = page.context().browser()!;
    await browser.startTracing(page, { categories: CATEGORIES });
    await play();
    const { traceEvents } = JSON.parse(String(await browser.stopTracing()));
    return new Trace(traceEvents);
  }

  private readonly events: TraceEvent[];

  private constructor(events: TraceEvent[]) {
    const game = events.find(({ name }) => name === 'FireAnimationFrame');
    this.events = events
      .filter(({ pid, tid }) => pid === game?.pid && tid === game.tid)
      .sort((a, b) => a.ts - b.ts);
  }

  /** Milliseconds of the game's own work in each frame between two `performance.mark`s of the page. */
  frames(from: string, to: string): number[] {
    return this.costs('FireAnimationFrame', from, to);
  }

  /** Milliseconds between them on a machine that does nothing else and draws 60 frames a second. */
  time(from: string, to: string): number {
    return this.costs('RunTask', from, to).reduce((sum, cost) => sum + Math.max(cost, FRAME), 0);
  }

  private costs(task: string, from: string, to: string): number[] {
    const at = (mark: string) => this.events.find(({ name }) => name === mark)!.ts;
    const [start, end] = [at(from), at(to)];
    const costs = [0];
    for (const { name, ts, dur = 0, tdur = 0 } of this.events) {
      if (ts + dur < start || ts > end) continue;
      if (name === task) costs[costs.length - 1]! += tdur / 1000;
      else if (name === 'Commit') costs.push(0);
    }
    return costs;
  }
}
