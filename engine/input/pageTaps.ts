import type { Point } from '../core/geometry.ts';
import { isNear, TWICE } from './touch.ts';

interface Tap extends Point {
  /** The page that it hit, or the game's canvas. */
  surface: Element;
  time: number;
}

/**
 * Pages may lie over the game, and over each other. Of a double tap both taps are meant for the one that the first has hit,
 * also where another has come or is left by then.
 */
export function keepTapsApart(canvas: Element, place: (event: PointerEvent) => Point): void {
  let tapped: Tap | undefined;
  let isSecond = false;
  const read = (event: PointerEvent): Tap => ({
    ...place(event),
    surface: (event.target as Element).closest('dialog') ?? canvas,
    time: event.timeStamp / 1000,
  });
  const drop = (event: Event) => {
    event.stopImmediatePropagation();
    event.preventDefault();
  };
  // Before anybody else hears of it.
  const hear = <K extends 'pointerdown' | 'pointerup' | 'click'>(
    type: K,
    act: (event: WindowEventMap[K]) => void,
  ) => window.addEventListener(type, act, true);

  hear('pointerdown', (event) => {
    const tap = read(event);
    const isElsewhere = tapped?.surface !== tap.surface;
    isSecond = !!tapped && isElsewhere && isNear(tap, tapped) && tap.time - tapped.time < TWICE.seconds;
    if (isSecond) drop(event);
  });
  hear('pointerup', (event) => {
    if (!isSecond) tapped = read(event);
  });
  hear('click', (event) => {
    if (isSecond) drop(event);
    // The next one may come from a key.
    isSecond = false;
  });
}
