import { frame } from '#engine/core/frame';

/** Seconds for which a failure is no news to whoever has just heard of it. */
const MOMENT = 1;

let isSilent = false;
let givenUpAt = Number.NEGATIVE_INFINITY;
let toldAt = Number.NEGATIVE_INFINITY;

/** The device itself knows that there is no network. */
export const isOffline = () => globalThis.navigator?.onLine === false;

/** What became of the latest request; whoever sends one says it here. */
export const networkState = {
  answered(): void {
    isSilent = false;
  },
  unanswered(): void {
    isSilent = true;
  },
  /** The user was told why the request failed. */
  told(): void {
    toldAt = frame.time;
  },
  /** The user was asked whether to try again, and didn't want to. */
  givenUp(): void {
    givenUpAt = frame.time;
    toldAt = frame.time;
  },
  get isLost(): boolean {
    return isSilent || isOffline();
  },
  get hasJustBeenTold(): boolean {
    return frame.time - toldAt < MOMENT;
  },
  get hasJustBeenGivenUp(): boolean {
    return frame.time - givenUpAt < MOMENT;
  },
};
