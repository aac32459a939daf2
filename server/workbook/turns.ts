interface Turn {
  whose: unknown;
  begin(): void;
}

/** Lets only so much be done at once, and for nobody two things: whoever sends many waits for himself alone. */
export class Turns {
  private readonly busy = new Set<unknown>();
  private waiting: Turn[] = [];

  constructor(private readonly most: number) {}

  async take<T>(whose: unknown, work: () => Promise<T>): Promise<T> {
    await new Promise<void>((begin) => {
      this.waiting.push({ whose, begin });
      this.beginNext();
    });
    try {
      return await work();
    } finally {
      this.busy.delete(whose);
      // All others who wait come before his next.
      const isHis = (turn: Turn) => turn.whose === whose;
      this.waiting = [...this.waiting.filter((turn) => !isHis(turn)), ...this.waiting.filter(isHis)];
      this.beginNext();
    }
  }

  private beginNext() {
    if (this.busy.size >= this.most) return;
    const next = this.waiting.findIndex(({ whose }) => !this.busy.has(whose));
    if (next < 0) return;
    const [turn] = this.waiting.splice(next, 1);
    this.busy.add(turn!.whose);
    turn!.begin();
  }
}
