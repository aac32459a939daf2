import {
  breathe,
  during,
  figure,
  keys,
  type Look,
  loop,
  type Motion,
  once,
  sway,
  wobble,
} from '#engine/figures/art';
import places from '../Texture/farm/parts.json' with { type: 'json' };
import { bareFace, faceLook } from './parts/face.ts';
import { blink, wear } from './parts/mascot.ts';
import { bare, pieces } from './parts/pieces.ts';

const piece = pieces('farm', places);

/** When the sprout shows, and when the vegetable shoots up under it. */
const SPROUT = 0.2;
const SHOOT = 0.72;

const look = (kind: 'bc' | 'hlb' | 'zlb'): Record<string, Look> => ({
  ...faceLook,
  top: { picture: `Texture/farm/${kind}-top` },
  veg: { picture: `Texture/farm/${kind}-body` },
});

/** A crumb of earth thrown to one side. */
function thrown(x: number, y: number, at: number): Motion {
  return keys({
    x: [
      [at, 0],
      [at + 0.5, x, 'sineOut'],
    ],
    y: [
      [at, 0],
      [at + 0.2, y, 'quadOut'],
      [at + 0.5, -4, 'quadIn'],
    ],
    opacity: [
      [at, 0],
      [at + 0.02, 1],
      [at + 0.42, 1],
      [at + 0.55, 0],
    ],
  });
}

const hidden = keys({ opacity: [[0, 0]] });

/** One place of a field: earth, then a vegetable that is glad to be out. */
export default figure({
  parts: {
    soil: piece('soil'),
    sprout: piece('sprout'),
    root: {},
    top: { in: 'veg', ...bare(piece('hlb-top', 'hlb-body')) },
    veg: { in: 'root', ...bare(piece('hlb-body')) },
    face: { in: 'veg', y: 44, scale: 0.48 },
    ...bareFace,
    lip: piece('lip'),
    crumb1: { picture: 'Texture/farm/crumb', x: -16, y: 4 },
    crumb2: { picture: 'Texture/farm/crumb', x: 14, y: 4, scale: 0.8 },
    crumb3: { picture: 'Texture/farm/crumb', x: -4, y: 4, scale: 0.65 },
    crumb4: { picture: 'Texture/farm/crumb', x: 24, y: 2, scale: 0.6 },
  },
  skins: { default: {}, bc: look('bc'), hlb: look('hlb'), zlb: look('zlb') },
  awaited: { right: [] },
  animations: {
    /** Bare earth. */
    normal: once(0.1, {
      sprout: hidden,
      root: hidden,
      lip: hidden,
      crumb1: hidden,
      crumb2: hidden,
      crumb3: hidden,
      crumb4: hidden,
    }),

    /** The earth stirs, a sprout looks out, and up comes the vegetable. */
    right: once(1.6, {
      soil: [
        during(0, 0.4, wobble(3, 2)),
        keys({
          stretch: [
            [0, 0],
            [0.12, -0.1],
            [0.24, 0.16],
            [0.4, 0],
            [SHOOT - 0.1, -0.08],
            [SHOOT + 0.08, 0.14],
            [SHOOT + 0.3, 0],
          ],
        }),
      ],
      lip: keys({
        opacity: [
          [SHOOT - 0.08, 0],
          [SHOOT, 1],
        ],
        stretch: [
          [SHOOT, 0],
          [SHOOT + 0.08, 0.14],
          [SHOOT + 0.3, 0],
        ],
      }),
      sprout: [
        keys({
          scale: [
            [SPROUT, 0],
            [SPROUT + 0.26, 0.62, 'backOut'],
            [SHOOT - 0.1, 0.5],
            [SHOOT + 0.06, 0.7],
          ],
          opacity: [
            [SPROUT, 0],
            [SPROUT + 0.02, 1],
            [SHOOT + 0.02, 1],
            [SHOOT + 0.08, 0],
          ],
        }),
        during(SPROUT + 0.1, SHOOT, wobble(12, 2)),
      ],
      root: keys({
        opacity: [
          [SHOOT - 0.02, 0],
          [SHOOT, 1],
        ],
        scale: [
          [SHOOT, 0.2],
          [SHOOT + 0.22, 1, 'sineOut'],
        ],
        y: [
          [SHOOT, -10],
          [SHOOT + 0.2, 26, 'quadOut'],
          [SHOOT + 0.38, 0, 'quadIn'],
        ],
      }),
      veg: [
        keys({
          stretch: [
            [SHOOT, 0.35],
            [SHOOT + 0.2, 0.16],
            [SHOOT + 0.36, 0.06],
            [SHOOT + 0.44, -0.15, 'quadOut'],
            [SHOOT + 0.6, 0.06],
            [SHOOT + 0.74, 0],
          ],
        }),
        during(SHOOT + 0.1, 1.6, wobble(5, 2)),
      ],
      top: [
        keys({
          stretch: [
            [SHOOT + 0.1, -0.25],
            [SHOOT + 0.34, 0.22],
            [SHOOT + 0.48, -0.16],
            [SHOOT + 0.7, 0],
          ],
        }),
        during(SHOOT + 0.2, 1.6, wobble(10, 2)),
      ],
      eyeLeft: wear('eye-happy', 0, 1.44),
      eyeRight: wear('eye-happy', 0, 1.44),
      mouth: wear('mouth-open', SHOOT + 0.1, 1.46),
      crumb1: thrown(-34, 52, SHOOT),
      crumb2: thrown(36, 60, SHOOT + 0.02),
      crumb3: thrown(-22, 76, SHOOT + 0.04),
      crumb4: thrown(30, 34, SPROUT),
    }),

    /** Grown: breathes and looks about. */
    right_normal: loop(2.8, {
      sprout: hidden,
      crumb1: hidden,
      crumb2: hidden,
      crumb3: hidden,
      crumb4: hidden,
      veg: [breathe(0.025, { times: 2 }), sway(2.5)],
      top: [sway(5, { late: 0.12 }), breathe(0.03, { times: 2, late: 0.15 })],
      eyeLeft: blink(0.8, 2.1),
      eyeRight: blink(0.8, 2.1),
    }),

    /** Cut: a happy leap into the cart that comes by, one second later. */
    end: once(1.2, {
      sprout: hidden,
      soil: keys({
        stretch: [
          [0, 0],
          [0.12, -0.12],
          [0.24, 0.1],
          [0.44, 0],
        ],
      }),
      lip: keys({
        opacity: [
          [0.12, 1],
          [0.2, 0],
        ],
      }),
      root: keys({
        x: [
          [0.12, 0],
          [1.1, 150, 'linear'],
        ],
        y: [
          [0, 0],
          [0.12, -8],
          [0.6, 250, 'quadOut'],
          [1.1, 96, 'quadIn'],
        ],
        scale: [
          [0.5, 1],
          [1.1, 0.82],
        ],
        opacity: [
          [1.06, 1],
          [1.12, 0],
        ],
      }),
      veg: keys({
        stretch: [
          [0, 0],
          [0.11, -0.2, 'sineOut'],
          [0.22, 0.26],
          [0.6, 0],
          [1, 0.12],
        ],
        angle: [
          [0.2, 0],
          [1.05, -360, 'sineInOut'],
        ],
      }),
      top: during(0.1, 1.1, wobble(18, 3)),
      eyeLeft: wear('eye-happy', 0.2),
      eyeRight: wear('eye-happy', 0.2),
      mouth: [wear('mouth-round', 0, 0.2), wear('mouth-open', 0.2)],
      crumb1: thrown(-34, 46, 0.12),
      crumb2: thrown(36, 58, 0.12),
      crumb3: thrown(-16, 70, 0.14),
      crumb4: thrown(22, 40, 0.13),
    }),
  },
});
