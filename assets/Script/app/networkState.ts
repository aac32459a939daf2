import { frame } from '#engine/core/frame';

/** Seconds for which a failure is no news to whoever didn't want to try again. */
const MOMENT = 1;

let isSilent = false;
let refusedAt = Number.NEGATIVE_INFINITY;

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
  /** The user was asked whether to try again, and didn't want to. */
  givenUp(): void {
    refusedAt = frame.time;
  },
  get isLost(): boolean {
    return isSilent || isOffline();
  },
  get hasJustBeenGivenUp(): boolean {
    return frame.time - refusedAt < MOMENT;
  },
};
