/*
 * Sends two quick taps, then a late one, through `keepTapsApart` and counts which events still
 * reach listeners behind it. Each row gives the seconds and pixels between the first two.
 */
import { expect, test, vi } from 'vitest';
import { keepTapsApart } from './pageTaps.ts';

const surface = (isPage: boolean) => {
  // A page finds itself as the closest dialog; the game finds none, so the canvas stands for it.
  const element = { closest: () => (isPage ? element : null) };
  return element as unknown as Element;
};
const [game, page, other] = [surface(false), surface(true), surface(true)];

test.each([
  ['a page that the first tap has closed', page, game, 0.1, 0, false],
  ['a page that the first tap has opened', game, page, 0.1, 0, false],
  ['a page that lay over another', page, other, 0.1, 0, false],
  ['the same page twice', page, page, 0.1, 0, true],
  ['the game a moment later', page, game, 0.5, 0, true],
  ['the game elsewhere', page, game, 0.1, 200, true],
])('a second tap counts where it should: %s', (_, first, second, later, aside, counts) => {
  const window = new EventTarget();
  vi.stubGlobal('window', window);
  keepTapsApart(game, ({ clientX: x, clientY: y }) => ({ x, y }));
  const heard: string[] = [];
  // Registered after `keepTapsApart`, so that its `stopImmediatePropagation` can silence these
  // listeners.
  for (const type of ['pointerdown', 'click']) window.addEventListener(type, () => heard.push(type));
  const tap = (target: Element, seconds: number, clientX: number) => {
    heard.length = 0;
    for (const type of ['pointerdown', 'pointerup', 'click']) {
      const event = new Event(type, { cancelable: true });
      const about = { target, clientX, clientY: 0, timeStamp: seconds * 1000 };
      // An event's `target` and `timeStamp` are read-only, so own properties have to hide them.
      for (const [key, value] of Object.entries(about)) Object.defineProperty(event, key, { value });
      window.dispatchEvent(event);
    }
    return heard.length;
  };
  expect(tap(first, 1, 0)).toBe(2);
  // A dropped tap isn't remembered, so the third is compared with the first, a full second
  // earlier.
  expect(tap(second, 1 + later, aside)).toBe(counts ? 2 : 0);
  // Whoever goes on tapping means what is there now.
  expect(tap(second, 2, aside)).toBe(2);
  vi.unstubAllGlobals();
});
