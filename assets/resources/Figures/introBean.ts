import { breathe, during, figure, hop, keys, loop, once, squash, sway } from '#engine/figures/art';
import { blink, mascotParts, wear } from './parts/mascot.ts';
import { arm, arms, eyes, leaves } from './parts/play.ts';

/** Comes before a level and says what is to be done. */
export default figure({
  parts: mascotParts,
  mix: 0.16,
  awaited: { in: [], out: [] },
  animations: {
    /** Hops in, stops short and greets. */
    in: once(1.3, {
      root: [
        keys({
          x: [
            [0, -260],
            [0.6, 14, 'sineOut'],
            [0.78, 0],
          ],
        }),
        during(0, 0.34, hop(70)),
        during(0.3, 0.66, hop(46)),
      ],
      shadow: keys({
        x: [
          [0, -260],
          [0.6, 14, 'sineOut'],
          [0.78, 0],
        ],
      }),
      body: [
        during(0, 0.34, squash(0.12)),
        during(0.3, 0.7, squash(0.14)),
        keys({
          angle: [
            [0, -10],
            [0.5, -8],
            [0.68, 8],
            [0.86, -3],
            [1.1, 0],
          ],
        }),
      ],
      ...leaves(0.55, 1.3, 24),
      armLeft: arm(-1, [0, 40], [0.6, 20], [1.3, 0]),
      armRight: arm(1, [0, 40], [0.55, 20], [0.78, 112, 'backOut'], [0.92, 80], [1.06, 110], [1.3, 20]),
      ...eyes(wear('eye-happy', 0.6, 1.15)),
      mouth: wear('mouth-open', 0.1, 1.2),
    }),

    /** Stands and waits. */
    loop: loop(2.6, {
      body: [breathe(0.026, { times: 2 }), sway(1.4)],
      stem: sway(4, { times: 2, late: 0.15 }),
      leafLeft: sway(7, { times: 2, late: 0.25 }),
      leafRight: sway(-7, { times: 2, late: 0.28 }),
      armLeft: sway(6, { times: 2, late: 0.2 }),
      armRight: sway(-6, { times: 2, late: 0.2 }),
      ...eyes(blink(0.6, 1.9)),
    }),

    /** Talks with its whole body, and shows up to the sentence. */
    play: loop(2.4, {
      body: [breathe(0.03, { times: 3 }), sway(3)],
      face: keys({
        x: [
          [0, 0],
          [0.5, 8],
          [1.2, 8],
          [1.7, -4],
          [2.4, 0],
        ],
        y: [
          [0, 0],
          [0.5, 5],
          [1.2, 5],
          [1.7, 0],
        ],
      }),
      stem: sway(5, { times: 3, late: 0.15 }),
      leafLeft: sway(9, { times: 3, late: 0.25 }),
      leafRight: sway(-9, { times: 3, late: 0.3 }),
      armLeft: arm(-1, [0, 14], [0.5, 30], [1.1, 14], [1.6, 60], [2, 46], [2.4, 14]),
      armRight: arm(
        1,
        [0, 20],
        [0.45, 104, 'backOut'],
        [0.8, 92],
        [1.15, 106],
        [1.6, 58],
        [2, 40],
        [2.4, 20],
      ),
      ...eyes(blink(0.95), wear('eye-happy', 1.7, 2.15)),
      mouth: [
        wear('mouth-open', 0.08, 0.3),
        wear('mouth-round', 0.38, 0.52),
        wear('mouth-open', 0.62, 0.86),
        wear('mouth-round', 0.98, 1.1),
        wear('mouth-open', 1.24, 1.46),
        wear('mouth-open', 1.66, 2.2),
      ],
    }),

    /** Let's go: a hop, and off to the right. */
    out: once(1, {
      root: [
        during(0, 0.5, hop(60)),
        keys({
          x: [
            [0.46, 0],
            [0.6, -22],
            [1, 240, 'quadIn'],
          ],
        }),
      ],
      shadow: keys({
        x: [
          [0.46, 0],
          [0.6, -22],
          [1, 240, 'quadIn'],
        ],
      }),
      body: [
        during(0, 0.5, squash(0.12)),
        keys({
          angle: [
            [0.46, 0],
            [0.6, 9],
            [0.8, -14],
          ],
        }),
      ],
      ...leaves(0.1, 1, 22),
      ...arms([0, 0], [0.18, 110, 'backOut'], [0.45, 84], [0.62, 20], [0.85, 44]),
      footLeft: during(0.55, 1, sway(32, { times: 2 })),
      footRight: during(0.55, 1, sway(-32, { times: 2 })),
      ...eyes(wear('eye-happy', 0.08, 0.56)),
      mouth: wear('mouth-open', 0.05),
    }),
  },
});
