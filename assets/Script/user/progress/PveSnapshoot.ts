import { TravelState } from '../../data/levels.ts';

const PASSED = TravelState.Stage1 | TravelState.Stage2 | TravelState.Stage3;

/** How the travel that the child entered last has changed since, for the home map to show. */
export class PveSnapshoot {
  beforeState = TravelState.None;
  afterState = TravelState.None;
  /** A level has ended since. */
  done = false;
  /** One of them was passed for the first time. */
  firstDone = false;
  // What the home map has shown of it already.
  handleTravel = false;
  handleTreasureBox = false;
  handleUnitProgress = false;

  constructor(
    public travelIdx: number,
    /** Where the child stood before. */
    readonly from = travelIdx,
  ) {}

  /** A level has ended, with the travel now in this state. */
  finish(state: TravelState): void {
    this.done = true;
    this.afterState = state;
    if (state !== this.beforeState && state & PASSED) this.firstDone = true;
  }
}
