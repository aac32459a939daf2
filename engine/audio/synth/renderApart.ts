import type { Recipe } from './recipe.ts';
import { render } from './render.ts';

type Samples = Float32Array<ArrayBuffer>[];

/** Makes sounds in a worker of its own; where there is none, in this thread. */
class Workshop {
  private worker: Worker | null | undefined;
  private count = 0;
  private readonly waiting = new Map<number, (samples: Samples | null) => void>();

  async make(recipe: Recipe): Promise<Samples> {
    this.worker = this.worker === undefined ? this.open() : this.worker;
    const samples = this.worker && (await this.ask(this.worker, recipe));
    return samples ?? render(recipe);
  }

  private ask(worker: Worker, recipe: Recipe): Promise<Samples | null> {
    return new Promise((resolve) => {
      const id = this.count++;
      this.waiting.set(id, resolve);
      worker.postMessage({ id, recipe });
    });
  }

  private open(): Worker | null {
    try {
      const worker = new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' });
      worker.onmessage = ({ data }: MessageEvent<{ id: number; samples: Samples | null }>) => {
        this.waiting.get(data.id)?.(data.samples);
        this.waiting.delete(data.id);
      };
      worker.onerror = () => this.close();
      return worker;
    } catch {
      return null;
    }
  }

  private close(): void {
    this.worker = null;
    for (const resolve of this.waiting.values()) resolve(null);
    this.waiting.clear();
  }
}

// A click must not wait behind a tune that takes a second to make.
const tunes = new Workshop();
const effects = new Workshop();

/** Makes a sound without holding up a frame. */
export function renderApart(recipe: Recipe): Promise<Samples> {
  return (recipe.loop ? tunes : effects).make(recipe);
}
