import type { Tween } from '#engine';
import type { Run } from '../Run.ts';

/** Seconds without a touch. */
const PATIENCE = 10;

/** Speaks up whenever the child has done nothing for a while. */
export class Reminder {
  private rounds: Tween<object> | null = null;

  constructor(
    private readonly view: { readonly run: Run },
    private readonly speak: () => void,
  ) {}

  /** The child did something, or has just heard what to do. */
  restart(): void {
    this.stop();
    this.rounds = this.view.run.every(PATIENCE, this.speak);
  }

  stop(): void {
    this.rounds?.stop();
  }
}
