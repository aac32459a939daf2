import { during, figure, hop, keys, type Motion, once, shake, squash, wobble } from '#engine/figures/art';
import { faceParts } from './parts/face.ts';
import { blink, wear } from './parts/mascot.ts';

const HAPPY = 1.8;
const SAD = 1.9;

/** Pops out of the lamp and goes back into it. */
const visit = (length: number): Motion =>
  keys({
    scale: [
      [0, 0.3],
      [0.24, 1.1, 'sineOut'],
      [0.36, 0.97],
      [0.46, 1],
      [length - 0.26, 1],
      [length - 0.18, 1.06],
      [length, 0.3, 'quadIn'],
    ],
    opacity: [
      [0, 0],
      [0.05, 1],
      [length - 0.06, 1],
      [length, 0],
    ],
  });

/** A snowflake drifts down beside it. */
function flake(side: number, late: number): Motion {
  return keys({
    x: [
      [late, 0],
      [late + 0.5, side * 22],
      [late + 1, side * 6],
    ],
    y: [
      [late, 70],
      [late + 1.1, -70, 'linear'],
    ],
    angle: [
      [late, 0],
      [late + 1.1, side * 150, 'linear'],
    ],
    opacity: [
      [late, 0],
      [late + 0.15, 1],
      [late + 0.85, 1],
      [late + 1.05, 0],
    ],
  });
}

/** The freezer's own opinion: a snowball with ear muffs. */
export default figure({
  parts: {
    flakeLeft: { picture: 'Texture/jars/flake', x: -118 },
    flakeRight: { picture: 'Texture/jars/flake', x: 118, scale: 0.8 },
    root: {},
    ball: { in: 'root', picture: 'Texture/jars/face-disc', anchorY: 0.04, y: -86 },
    band: { in: 'ball', picture: 'Texture/jars/band', y: 140 },
    face: { in: 'ball', y: 84, scale: 1.06 },
    ...faceParts,
    muffLeft: { in: 'ball', picture: 'Texture/jars/muff', x: -86, y: 92 },
    muffRight: { in: 'ball', picture: 'Texture/jars/muff', x: 86, y: 92, scaleX: -1 },
  },
  awaited: { happy: [], sad: [] },
  animations: {
    /** All right: it jumps, and snow falls. */
    happy: once(HAPPY, {
      root: [visit(HAPPY), during(0.4, 0.95, hop(44)), during(0.9, 1.45, hop(34))],
      ball: [during(0.4, 0.95, squash(0.13)), during(0.9, 1.45, squash(0.1)), during(0.3, 1.5, wobble(8, 3))],
      flakeLeft: flake(-1, 0.2),
      flakeRight: flake(1, 0.4),
      eyeLeft: wear('eye-happy', 0.2),
      eyeRight: wear('eye-happy', 0.2),
      mouth: wear('mouth-open', 0.16),
    }),

    /** Not yet: brr! It shivers, then looks up and smiles: once more. */
    sad: once(SAD, {
      root: [visit(SAD), during(0.36, 1.05, shake(7, 9))],
      ball: keys({
        stretch: [
          [0.3, 0],
          [0.45, -0.08],
          [1.05, -0.06],
          [1.22, 0.06],
          [1.4, 0],
        ],
        angle: [
          [1.05, 0],
          [1.3, 7, 'backOut'],
          [1.6, 5],
        ],
      }),
      band: during(0.3, 1.3, wobble(4, 3)),
      flakeLeft: flake(-1, 0.3),
      flakeRight: flake(1, 0.15),
      eyeLeft: [wear('eye-closed', 0.36, 1.08), blink(1.35)],
      eyeRight: [wear('eye-closed', 0.36, 1.08), blink(1.35)],
      mouth: wear('mouth-sad', 0.1, 1.15),
    }),
  },
});
