import {
  breathe,
  during,
  figure,
  hop,
  hopShadow,
  keys,
  loop,
  type Motion,
  squash,
  sway,
} from '#engine/figures/art';
import { bend, blink, mascotParts, wear } from './parts/mascot.ts';

/** Two hops, then a flight on whirring leaves. */
const FIRST = [0, 0.7] as const;
const SECOND = [0.6, 1.3] as const;
const FLIGHT = [1.25, 3] as const;
const LENGTH = 3.4;

const height = keys({
  y: [
    [FLIGHT[0], 0],
    [1.45, 0],
    [1.8, 96, 'sineOut'],
    [2.05, 84],
    [2.35, 100],
    [2.6, 90],
    [2.85, 0, 'quadIn'],
  ],
});

/** The leaves beat like wings, each to its side. */
function whirr(side: 1 | -1): Motion {
  return during(1.5, 2.74, sway(24 * side, { times: 9 }));
}

function arm(side: 1 | -1): Motion[] {
  return [
    during(...FIRST, sway(-14 * side)),
    during(...SECOND, sway(-14 * side)),
    keys({
      angle: [
        [1.3, 0],
        [1.45, -18 * side],
        [1.7, 74 * side, 'backOut'],
        [2.1, 62 * side],
        [2.5, 76 * side],
        [2.85, 100 * side],
        [3.1, -8 * side],
        [3.3, 0],
      ],
    }),
    bend,
  ];
}

const foot: Motion[] = [
  during(...FIRST, hop(7)),
  during(...SECOND, hop(7)),
  keys({
    y: [
      [1.45, 0],
      [1.7, 6],
      [2.7, 6],
      [2.85, 0],
    ],
  }),
];

/** Shown while the game gets ready: the bean hops and flies a little way up. */
export default figure({
  parts: mascotParts,
  animations: {
    play: loop(LENGTH, {
      shadow: [
        during(...FIRST, hopShadow(0.3)),
        during(...SECOND, hopShadow(0.3)),
        keys({
          scale: [
            [1.45, 1],
            [1.8, 0.6],
            [2.6, 0.6],
            [2.85, 1, 'quadIn'],
          ],
        }),
      ],
      root: [during(...FIRST, hop(46)), during(...SECOND, hop(46)), height],
      body: [
        during(...FIRST, squash(0.1)),
        during(...SECOND, squash(0.1)),
        keys({
          stretch: [
            [1.25, 0],
            [1.43, -0.14, 'sineOut'],
            [1.6, 0.12],
            [1.9, 0],
            [2.6, 0],
            [2.8, 0.1],
            [2.92, -0.15, 'quadOut'],
            [3.1, 0.05],
            [3.25, 0],
          ],
          angle: [
            [1.6, 0],
            [1.95, 5],
            [2.4, -5],
            [2.75, 0],
          ],
        }),
        breathe(0.01, { times: 2 }),
      ],
      footLeft: [...foot, during(1.6, 2.8, sway(14, { times: 2 }))],
      footRight: [...foot, during(1.6, 2.8, sway(14, { times: 2, late: 0.5 }))],
      armLeft: arm(-1),
      armRight: arm(1),
      stem: [sway(3, { times: 2 }), during(2.85, LENGTH, sway(8, { times: 1 }))],
      leafLeft: [during(...FIRST, sway(16)), during(...SECOND, sway(16)), whirr(1)],
      leafRight: [during(...FIRST, sway(-16)), during(...SECOND, sway(-16)), whirr(-1)],
      eyeLeft: [blink(1.1, 3.12), wear('eye-happy', 1.62, 2.8)],
      eyeRight: [blink(1.1, 3.12), wear('eye-happy', 1.62, 2.8)],
      mouth: [wear('mouth-open', 1.56, 2.82), wear('mouth-round', 2.82, 2.96)],
    }),
  },
});
