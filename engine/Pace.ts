const FRAME = 1000 / 60;
/** A frame that comes a little early is in time: screens do not tick at exactly 60 Hz. */
const SLACK = 2.5;

/** Picks from the frames of a screen of any rate at most 60 a second, spread as evenly as they come. */
export class Pace {
  private due = 0;

  takes(now: number): boolean {
    const late = now - this.due;
    if (late < -SLACK) return false;
    this.due = late < SLACK ? now + FRAME : Math.max(this.due + FRAME, now);
    return true;
  }
}
