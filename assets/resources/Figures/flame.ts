import {
  breathe,
  drift,
  during,
  figure,
  grow,
  keys,
  loop,
  type Motion,
  once,
  shake,
  sway,
} from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { blink, character, wear } from './parts/character.ts';
import { flare } from './parts/moves.ts';

/** When the fire leaps up. */
const LIT = 0.86;
const BURNS = 2.4;

const body = character('flame', {
  glow: { at: [0, -100], scale: 1.2 },
  shadow: {},
  smoke1: { draw: 'smoke', at: [0, 0], x: -6, y: 176, scale: 1.5, hidden: true },
  smoke2: { draw: 'smoke', at: [0, 0], x: 10, y: 176, scale: 1.5, hidden: true },
  root: { draw: '' },
  left: { in: 'root', at: [-52, -60] },
  right: { in: 'root', at: [54, -60] },
  middle: { in: 'root', at: [0, -70] },
  body: { in: 'root' },
  inner: { in: 'root', at: [0, -6] },
  face: { in: 'root', draw: '', at: [0, -60] },
  cheeks: { in: 'face', at: [0, -46] },
  eyes: { in: 'face', at: [0, -66] },
  mouth: { in: 'face', at: [0, -36] },
});

const EMBERS = 6;
const embers = character(
  'flame',
  Object.fromEntries(
    Array.from({ length: EMBERS }, (_, i) => [
      `ember${i}`,
      { draw: 'ember', x: [-58, 40, -16, 66, 18, -40][i]!, y: [90, 120, 160, 70, 60, 150][i]!, hidden: true },
    ]),
  ),
);
const sparks = burst('spark', {
  pictures: ['Texture/effects/spark-gold', 'Texture/effects/star-gold'],
  count: 14,
  reach: 290,
  from: LIT,
  to: LIT + 0.85,
  y: 110,
  fall: 40,
  pointed: true,
});

const shown = (name: string) => wear(`flame/${name}`);
/** Rises and fades, again and again without a break; `late` is a part of the round. */
const rise = (
  picture: string,
  times: number,
  late: number,
  height: number,
  aside: number,
  seen = 1,
): Motion => {
  const show = shown(picture);
  const motion: Motion = (pose, time, length) => {
    const part = ((time / length) * times + late) % 1;
    show(pose, time, length);
    pose.y += height * part;
    pose.x += aside * Math.sin(part * 5);
    pose.opacity = seen * Math.min(1, part * 6, (1 - part) * 1.6);
    const size = picture === 'smoke' ? 0.4 + 0.9 * part : 1.1 - 0.6 * part;
    pose.scaleX *= size;
    pose.scaleY *= size;
  };
  return Object.assign(motion, { pictures: show.pictures });
};

/** Licks upwards: two waves of different speed never look like one. */
const lick = (degrees: number, times: number, late: number): Motion[] => [
  sway(degrees, { times, late }),
  breathe(0.13, { times: times + 1, late: late + 0.2 }),
];

/** Low and asleep: what the colours and the tongues do from one moment to another. */
const out = (from = 0, to = Number.POSITIVE_INFINITY) => ({
  left: wear('flame/left-out', from, to),
  middle: wear('flame/middle-out', from, to),
  right: wear('flame/right-out', from, to),
  body: wear('flame/body-out', from, to),
  inner: wear('flame/inner-out', from, to),
});
const LOW = { root: -0.1, left: 0.86, middle: 0.76, right: 0.8 } as const;
/** Leaps from low to high, past it and back. */
const leap = (low: number): Motion =>
  keys({
    scaleY: [
      [0, low],
      [LIT - 0.3, low],
      [LIT - 0.06, low * 0.7, 'sineOut'],
      [LIT + 0.16, 1.26, 'quadOut'],
      [LIT + 0.42, 0.86],
      [LIT + 0.66, 1.08],
      [LIT + 0.9, 1],
    ],
  });

/** A day's practice, as a little fire. It stands on its origin, 236 high. */
export default figure({
  parts: {
    ...body,
    ...embers,
    flash: { picture: 'Texture/effects/flash', y: 110, opacity: 0 },
    ring: { picture: 'Texture/effects/ring', y: 100, opacity: 0, tint: '#ffb02e' },
    ...(sparks.parts as Record<never, never>),
  },
  mix: 0.1,
  awaited: { fire: [] },
  animations: {
    /** Gone out, it sleeps and smokes a little. */
    extinct_normal: loop(3.2, {
      glow: keys({ opacity: [[0, 0]] }),
      root: [keys({ stretch: [[0, LOW.root]] }), breathe(0.045)],
      left: [out().left, keys({ scaleY: [[0, LOW.left]] }), sway(4, { late: 0.1 })],
      middle: [out().middle, keys({ scaleY: [[0, LOW.middle]] }), sway(5, { late: 0.2 })],
      right: [out().right, keys({ scaleY: [[0, LOW.right]] }), sway(-4, { late: 0.15 })],
      body: out().body,
      inner: [out().inner, keys({ scaleY: [[0, 0.8]] })],
      face: drift(0, 2, { late: 0.1 }),
      cheeks: keys({ opacity: [[0, 0.35]] }),
      eyes: wear('flame/eyes-closed'),
      mouth: [wear('flame/mouth-round'), keys({ scale: [[0, 0.62]] }), breathe(0.16, { late: 0.1 })],
      smoke1: rise('smoke', 1, 0, 130, 16, 0.8),
      smoke2: rise('smoke', 1, 0.5, 130, -16, 0.8),
    }),

    /** Wakes, ducks and leaps up in flames. */
    fire: once(LIT + 1.5, {
      glow: keys({
        opacity: [
          [LIT - 0.1, 0],
          [LIT + 0.15, 1],
        ],
        scale: [
          [LIT - 0.1, 0.4],
          [LIT + 0.2, 1.35, 'quadOut'],
          [LIT + 0.7, 1],
        ],
      }),
      root: [
        keys({
          stretch: [
            [0, LOW.root],
            [0.3, -0.04],
            [LIT - 0.36, -0.08],
            [LIT - 0.05, -0.25, 'sineOut'],
            [LIT + 0.14, 0.3, 'quadOut'],
            [LIT + 0.4, -0.14],
            [LIT + 0.64, 0.06],
            [LIT + 0.86, 0],
          ],
          y: [
            [LIT, 0],
            [LIT + 0.2, 34, 'quadOut'],
            [LIT + 0.4, 0, 'quadIn'],
          ],
        }),
        during(0.24, LIT, shake(-7, 5)),
      ],
      shadow: keys({
        scale: [
          [LIT, 1],
          [LIT + 0.2, 0.72],
          [LIT + 0.4, 1],
        ],
      }),
      left: [out(0, LIT).left, leap(LOW.left), during(LIT, LIT + 1.5, sway(9, { times: 2 }))],
      middle: [
        out(0, LIT).middle,
        leap(LOW.middle),
        during(LIT, LIT + 1.5, sway(7, { times: 2, late: 0.5 })),
      ],
      right: [out(0, LIT).right, leap(LOW.right), during(LIT, LIT + 1.5, sway(-9, { times: 2 }))],
      body: out(0, LIT).body,
      inner: [out(0, LIT).inner, leap(0.8)],
      eyes: [
        wear('flame/eyes-closed', 0, 0.22),
        wear('flame/eyes-oops', LIT - 0.26, LIT),
        wear('flame/eyes-happy', LIT, LIT + 1.05),
      ],
      mouth: [
        wear('flame/mouth-round', 0, LIT - 0.26),
        wear('flame/mouth-wry', LIT - 0.26, LIT),
        wear('flame/mouth-open', LIT),
      ],
      cheeks: keys({
        opacity: [
          [0, 0.35],
          [LIT, 1],
        ],
      }),
      flash: [flare(LIT - 0.04, 0.34), during(LIT - 0.04, LIT + 0.3, grow(1, 3.6, 'linear'))],
      ring: flare(LIT, 0.6, [0.6, 2.5]),
      ...sparks.moves,
    }),

    fire_normal: loop(BURNS, {
      glow: keys({
        scale: [
          [0, 1],
          [0.6, 1.05],
          [1.3, 0.97],
          [1.9, 1.04],
          [BURNS, 1],
        ],
      }),
      root: [breathe(0.03, { times: 2 }), sway(1.6)],
      left: lick(8, 3, 0),
      middle: lick(6, 2, 0.3),
      right: lick(-8, 3, 0.45),
      inner: [breathe(0.05, { times: 3, late: 0.2 }), sway(2.5, { times: 2 })],
      face: drift(2.5, 2, { late: 0.15 }),
      eyes: [blink('flame', 0.5), wear('flame/eyes-happy', 1.35, 2.15)],
      mouth: wear('flame/mouth-open'),
      ...Object.fromEntries(
        Array.from({ length: EMBERS }, (_, i) => [
          `ember${i}`,
          rise('ember', 2, (i * 0.37) % 1, 150, i % 2 ? 14 : -14),
        ]),
      ),
    }),
  },
});
