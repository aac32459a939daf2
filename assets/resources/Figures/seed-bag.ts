import { breathe, during, figure, keys, type Look, loop, type Motion, once, sway } from '#engine/figures/art';
import places from '../Texture/farm/parts.json' with { type: 'json' };
import { faceParts } from './parts/face.ts';
import { blink, wear } from './parts/mascot.ts';
import { bare, pieces } from './parts/pieces.ts';

const piece = pieces('farm', places);
/** What the bag turns about: where the finger holds it. */
const MIDDLE = [0, 0] as const;

const look = (kind: 'bc' | 'hlb' | 'zlb'): Record<string, Look> => {
  const seed = { picture: `Texture/farm/seed-${kind}` } as const;
  return {
    peek: { picture: `Texture/farm/peek-${kind}` },
    bow: { picture: `Texture/farm/bow-${kind}` },
    ...Object.fromEntries(SEEDS.map((name) => [name, seed])),
  };
};
const SEEDS = ['seed1', 'seed2', 'seed3', 'seed4', 'seed5', 'seed6'] as const;

/** Falls out of the turned bag. */
function fall(order: number): Motion {
  const at = 0.5 + order * 0.07;
  const side = order % 2 ? 1 : -1;
  return keys({
    x: [
      [at, 0],
      [at + 0.34, side * (14 + 9 * order)],
    ],
    y: [
      [at, 0],
      [at + 0.34, -120, 'quadIn'],
    ],
    angle: [
      [at, 0],
      [at + 0.34, side * 140],
    ],
    opacity: [
      [at, 0],
      [at + 0.03, 1],
      [at + 0.3, 1],
      [at + 0.36, 0],
    ],
  });
}

const hidden = keys({ opacity: [[0, 0]] });
const noSeeds = Object.fromEntries(SEEDS.map((name) => [name, hidden]));
const seed = { x: 0, y: -70, scale: 0.8 } as const;

/** A bag of seeds that shows its number; held in its middle. */
export default figure({
  parts: {
    seed1: seed,
    seed2: seed,
    seed3: seed,
    seed4: seed,
    seed5: seed,
    seed6: seed,
    root: {},
    peek: { in: 'neck', ...bare(piece('peek-hlb', 'neck')) },
    neck: { in: 'sack', ...piece('neck', 'sack') },
    sack: { in: 'root', ...piece('sack', MIDDLE) },
    bow: { in: 'sack', ...bare(piece('bow-hlb', 'sack')) },
    face: { in: 'sack', y: 106 + 16, scale: 0.62 },
    ...faceParts,
    tag: { in: 'sack', ...piece('tag', 'sack') },
    /** The numeral stands here. */
    number: { in: 'tag', y: 4 },
    mittLeft: { in: 'tag', picture: 'Texture/farm/mitt', x: -53, y: 12 },
    mittRight: { in: 'tag', picture: 'Texture/farm/mitt', x: 53, y: 12, scaleX: -1 },
  },
  mix: 0.14,
  skins: { bc: look('bc'), hlb: look('hlb'), zlb: look('zlb') },
  awaited: { right: [] },
  animations: {
    /** Waits to be taken. */
    loop: loop(3.2, {
      ...noSeeds,
      sack: [breathe(0.022, { times: 2 }), sway(0.8)],
      neck: breathe(0.04, { times: 2, late: 0.12 }),
      peek: [sway(5, { late: 0.15 }), keys({ y: [[0, -14]] })],
      tag: sway(1.2, { late: 0.1 }),
      eyeLeft: blink(0.9, 2.3),
      eyeRight: blink(0.9, 2.3),
    }),

    /** Held up: kicks with joy. The first pose must do, as it begins anew with each move of the finger. */
    select: loop(0.9, {
      ...noSeeds,
      root: sway(5),
      sack: [keys({ stretch: [[0, 0.06]] }), breathe(0.03, { times: 2 })],
      neck: breathe(0.08, { times: 2, late: 0.15 }),
      peek: [sway(9, { late: 0.2 }), keys({ y: [[0, 8]] })],
      tag: sway(-3, { late: 0.1 }),
      eyeLeft: wear('eye-happy'),
      eyeRight: wear('eye-happy'),
      mouth: wear('mouth-open'),
    }),

    /** Turns over, pours out its seeds and is gone. */
    right: once(1.2, {
      root: keys({
        y: [
          [0, 0],
          [0.14, -10],
          [0.4, 44, 'sineOut'],
          [0.95, 40],
        ],
        angle: [
          [0, 0],
          [0.14, 14],
          [0.46, -168, 'backOut'],
          [0.58, -156],
          [0.68, -176],
          [0.78, -158],
          [0.9, -170],
        ],
        scale: [
          [0.92, 1],
          [0.98, 1.08],
          [1.18, 0, 'sineIn'],
        ],
      }),
      sack: [
        keys({
          stretch: [
            [0, 0],
            [0.13, -0.12],
            [0.34, 0.12],
            [0.6, -0.04],
            [0.95, -0.14],
          ],
        }),
      ],
      peek: keys({
        scale: [
          [0.3, 1],
          [0.46, 0],
        ],
      }),
      neck: during(0.4, 0.95, breathe(0.16, { times: 3 })),
      eyeLeft: wear('eye-happy'),
      eyeRight: wear('eye-happy'),
      mouth: wear('mouth-open'),
      ...Object.fromEntries(SEEDS.map((name, i) => [name, fall(i)])),
    }),
  },
});
