import {
  breathe,
  drift,
  during,
  figure,
  hop,
  keys,
  loop,
  once,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import places from '../Texture/restaurant/parts.json' with { type: 'json' };
import { bend, blink, mascotParts, wear } from './parts/mascot.ts';
import { pieces } from './parts/pieces.ts';

const piece = pieces('restaurant', places);
/** What the mascot's body turns about. */
const BODY = [0, 14] as const;
const { stem } = mascotParts;

/** When the plate leaves the hand, and when the customer has it. */
const THROW = 0.5;
const AWAY = 0.72;

const none = keys({ scale: [[0, 0]] });

/** The bean as a cook, with its leaves above the cap. The food that it throws stands on `example`. */
export default figure({
  parts: {
    ...mascotParts,
    stem: { ...stem, y: stem.y! + 92 },
    toque: { in: 'body', ...piece('toque', BODY) },
    kerchief: { in: 'body', ...piece('kerchief', BODY) },
    ld_panzi: { in: 'root', picture: 'Texture/restaurant/platter', x: 136, y: 132, scale: 0.86 },
    example: { in: 'ld_panzi', y: 24, scale: 0.6 },
  },
  mix: 0.12,
  awaited: { right: ['gk_right'], wrong: [] },
  animations: {
    /** Waits for the order. */
    idle: loop(4, {
      ld_panzi: none,
      body: [breathe(0.02, { times: 2 }), sway(1)],
      toque: [sway(2.5, { late: 0.12 }), breathe(0.03, { times: 2, late: 0.15 })],
      stem: sway(4, { times: 2, late: 0.2 }),
      leafLeft: sway(6, { times: 2, late: 0.28 }),
      leafRight: sway(-6, { times: 2, late: 0.3 }),
      face: drift(3, 0),
      armLeft: sway(5, { times: 2, late: 0.2 }),
      armRight: sway(-5, { times: 2, late: 0.2 }),
      eyeLeft: blink(0.9, 2.7, 2.95),
      eyeRight: blink(0.9, 2.7, 2.95),
    }),

    /** Takes the plate on its hand and throws it to the customer. */
    right: once(
      1.6,
      {
        root: [during(0.75, 1.5, hop(52))],
        body: [
          keys({
            angle: [
              [0.14, 0],
              [0.4, 9, 'sineOut'],
              [0.56, -11, 'backOut'],
              [0.85, 0],
            ],
            stretch: [
              [0, 0],
              [0.2, 0.03],
              [0.42, -0.13],
              [0.56, 0.12],
              [0.74, 0],
            ],
          }),
          during(0.75, 1.5, squash(0.1)),
        ],
        armRight: [
          keys({
            angle: [
              [0, 0],
              [0.16, 76, 'backOut'],
              [0.4, 62],
              [0.56, 124, 'backOut'],
              [0.9, 96],
              [1.1, 118],
              [1.3, 90],
              [1.55, 0],
            ],
          }),
          bend,
        ],
        armLeft: [
          keys({
            angle: [
              [0.1, 0],
              [0.4, 24],
              [0.6, -30],
              [0.85, -100, 'backOut'],
              [1.1, -84],
              [1.3, -104],
              [1.55, 0],
            ],
          }),
          bend,
        ],
        ld_panzi: keys({
          scale: [
            [0.02, 0],
            [0.2, 1, 'backOut'],
            [AWAY, 1],
            [AWAY + 0.01, 0],
          ],
          x: [
            [0.2, 0],
            [0.42, -14],
            [THROW, 0],
            [AWAY, 104, 'linear'],
          ],
          y: [
            [0.2, 0],
            [0.42, -24],
            [THROW, 20],
            [AWAY, 76, 'sineOut'],
          ],
          angle: [
            [THROW, 0],
            [AWAY, -14],
          ],
        }),
        toque: [
          during(0.3, 1.55, wobble(9, 3)),
          keys({
            y: [
              [0.95, 0],
              [1.14, 20, 'quadOut'],
              [1.34, 0, 'quadIn'],
            ],
          }),
        ],
        stem: during(0.3, 1.6, wobble(12, 4)),
        leafLeft: during(0.4, 1.6, wobble(18, 4)),
        leafRight: during(0.4, 1.6, wobble(-18, 4)),
        footLeft: during(0.75, 1.5, hop(8)),
        footRight: during(0.75, 1.5, hop(8)),
        eyeLeft: wear('eye-happy', 0.5, 1.45),
        eyeRight: wear('eye-happy', 0.5, 1.45),
        mouth: wear('mouth-open', 0.1, 1.5),
      },
      { gk_right: AWAY },
    ),

    /** The cap slips over one eye; it looks up under it, sets it right and smiles. */
    wrong: once(1.6, {
      ld_panzi: none,
      body: keys({
        angle: [
          [0, 0],
          [0.2, 7, 'backOut'],
          [0.9, 6],
          [1.15, -3],
          [1.4, 0],
        ],
        stretch: [
          [0, 0],
          [0.16, -0.07],
          [0.9, -0.03],
          [1.08, 0.06],
          [1.35, 0],
        ],
      }),
      toque: keys({
        angle: [
          [0.05, 0],
          [0.26, 16, 'backOut'],
          [0.9, 14],
          [1.1, -5, 'sineOut'],
          [1.3, 0],
        ],
        x: [
          [0.05, 0],
          [0.26, -16],
          [0.9, -16],
          [1.1, 0],
        ],
        y: [
          [0.05, 0],
          [0.14, 8],
          [0.3, -38, 'backOut'],
          [0.9, -36],
          [1.1, 12, 'sineOut'],
          [1.28, 0],
        ],
      }),
      stem: keys({
        angle: [
          [0.05, 0],
          [0.3, 22],
          [0.9, 20],
          [1.2, 0],
        ],
        y: [
          [0.14, 0],
          [0.3, -30],
          [0.9, -28],
          [1.1, 8],
          [1.28, 0],
        ],
        x: [
          [0.05, 0],
          [0.26, -30],
          [0.9, -30],
          [1.1, 0],
        ],
      }),
      armRight: [
        keys({
          angle: [
            [0.1, 0],
            [0.3, -16],
            [0.8, -10],
            [1.05, 120, 'backOut'],
            [1.25, 90],
            [1.55, 0],
          ],
        }),
        bend,
      ],
      armLeft: during(0.1, 1, sway(-12)),
      eyeLeft: blink(1.2),
      eyeRight: blink(0.5, 1.2),
      mouth: wear('mouth-round', 0.08, 1),
    }),
  },
});
