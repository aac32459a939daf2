import type { Component } from '#engine';

/** Acts when all has its place: what a `start` has built is arranged at the end of that frame. */
export function onceArranged(view: Component, act: () => void): void {
  view.scheduleOnce(() => view.scheduleOnce(act));
}
