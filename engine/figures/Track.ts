import type { Notices, Playing } from './Playing.ts';

/** Plays animations one after the other; the last one stays on its final pose. */
export class Track {
  private readonly list: Playing[] = [];

  /** `change` hears when a queued animation takes over. */
  constructor(
    private readonly notices: Notices,
    private readonly change: (from: Playing, to: Playing) => void,
  ) {}

  get playing(): Playing | null {
    return this.list[0] ?? null;
  }

  get all(): readonly Playing[] {
    return this.list;
  }

  add(playing: Playing): void {
    this.list.push(playing);
  }

  clear(): void {
    for (const playing of this.list.splice(0)) playing._replace();
  }

  /** Ends with its figure. */
  abandon(): void {
    for (const playing of this.list.splice(0)) playing._abandon();
  }

  advance(dt: number): void {
    let left = dt;
    for (;;) {
      const playing = this.playing;
      if (!playing) return;
      left = playing._advance(left, this.list.length === 1, this.notices);
      if (left < 0 || this.playing !== playing || this.list.length === 1) return;
      this.list.shift();
      this.change(playing, this.list[0]!);
    }
  }
}
