import type { MessagePort } from 'node:worker_threads';
import Tinypool from 'tinypool';

/** Milliseconds that a thread waits for more work: it keeps fonts and pictures open. */
const PATIENCE = 60_000;
/** Milliseconds that a piece of work may take, whatever has happened to its thread; waiting for its turn is no work. */
const LONGEST = 20_000;

/** Compiled, it lies beside the server. */
const program = import.meta.url.endsWith('.js') ? './work.js' : './work.source.mjs';

/** A few threads for one kind of work, which is done in the order in which it came. */
export class Crew {
  private threads: Tinypool | undefined;
  private free: number;
  private readonly waiting: (() => void)[] = [];

  constructor(private readonly size: number) {
    this.free = size;
  }

  async run<T>(name: string, task: unknown, transferList?: MessagePort[]): Promise<T> {
    if (this.free > 0) this.free--;
    else await new Promise<void>((begin) => this.waiting.push(begin));
    try {
      const signal = AbortSignal.timeout(LONGEST);
      return await this.pool().run(task, { name, transferList, signal });
    } finally {
      const next = this.waiting.shift();
      if (next) next();
      else this.free++;
    }
  }

  /** What still waits is never done: nobody is left to ask for it. */
  async end() {
    this.waiting.length = 0;
    await this.threads?.destroy();
    this.threads = undefined;
  }

  private pool(): Tinypool {
    if (this.threads) return this.threads;
    this.threads = new Tinypool({
      filename: new URL(program, import.meta.url).href,
      minThreads: 0,
      maxThreads: this.size,
      idleTimeout: PATIENCE,
      execArgv: [],
      // Without them each thread keeps its waste until there is a hundred megabytes of it.
      resourceLimits: { maxOldGenerationSizeMb: 192, maxYoungGenerationSizeMb: 16 },
    });
    // A thread that breaks must not take the server with it.
    this.threads.on('error', (failure) => console.error('Work aside failed:', failure));
    return this.threads;
  }
}
