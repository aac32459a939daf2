import { breathe, during, figure, hop, keys, loop, once, squash, sway, wobble } from '#engine/figures/art';
import places from '../Texture/farm/parts.json' with { type: 'json' };
import { faceParts } from './parts/face.ts';
import { blink, wear } from './parts/mascot.ts';
import { pieces } from './parts/pieces.ts';

const piece = pieces('farm', places);
const sleeve = piece('sleeve', 'coat');

/** Watches over the fields and is glad with the child; 310 high. */
export default figure({
  parts: {
    shadow: { picture: 'Texture/mascot/shadow', y: -1, scale: 0.7 },
    root: {},
    pole: { in: 'root', ...piece('pole') },
    armLeft: { in: 'coat', ...sleeve },
    armRight: { in: 'coat', ...sleeve, x: -sleeve.x!, scaleX: -1 },
    coat: { in: 'root', ...piece('coat') },
    head: { in: 'coat', ...piece('noggin', 'coat') },
    scarf: { in: 'coat', ...piece('scarf', 'coat') },
    face: { in: 'head', y: 202 - 154, scale: 0.8 },
    ...faceParts,
    hat: { in: 'head', ...piece('hat', 'noggin') },
  },
  mix: 0.15,
  awaited: { right: [], wrong: [] },
  animations: {
    /** Sways in the wind. */
    idle: loop(4, {
      root: sway(1.2),
      coat: [breathe(0.015, { times: 2 }), sway(1)],
      head: sway(2.5, { late: 0.12 }),
      armLeft: sway(4, { times: 2, late: 0.2 }),
      armRight: sway(4, { times: 2, late: 0.3 }),
      scarf: sway(3, { times: 2, late: 0.3 }),
      hat: sway(1.5, { late: 0.2 }),
      eyeLeft: blink(1, 2.9, 3.15),
      eyeRight: blink(1, 2.9, 3.15),
    }),

    /** Throws up its arms and its hat, and catches it with the head. */
    right: once(1.6, {
      shadow: keys({
        scale: [
          [0.15, 1],
          [0.42, 0.75],
          [0.7, 1],
        ],
      }),
      root: [during(0, 0.9, hop(46)), during(0.1, 1.5, wobble(5, 3))],
      coat: [during(0, 0.9, squash(0.1)), during(0.85, 1.5, squash(0.05))],
      head: during(0.1, 1.5, wobble(9, 3)),
      armLeft: keys({
        angle: [
          [0, 0],
          [0.14, 20],
          [0.36, -62, 'backOut'],
          [0.56, -44],
          [0.76, -66],
          [0.96, -44],
          [1.14, -60],
          [1.4, 5],
          [1.6, 0],
        ],
      }),
      armRight: keys({
        angle: [
          [0, 0],
          [0.14, -20],
          [0.36, 62, 'backOut'],
          [0.56, 44],
          [0.76, 66],
          [0.96, 44],
          [1.14, 60],
          [1.4, -5],
          [1.6, 0],
        ],
      }),
      hat: keys({
        y: [
          [0.12, -4],
          [0.2, 0],
          [0.55, 84, 'quadOut'],
          [0.92, -6, 'quadIn'],
          [1.04, 0],
        ],
        angle: [
          [0.2, 0],
          [0.92, 360, 'linear'],
        ],
      }),
      scarf: during(0.1, 1.5, wobble(14, 3)),
      eyeLeft: wear('eye-happy', 0.14, 1.4),
      eyeRight: wear('eye-happy', 0.14, 1.4),
      mouth: wear('mouth-open', 0.12, 1.45),
    }),

    /** The hat slips over its eyes; it lifts it with a nod and smiles again: try once more. */
    wrong: once(1.9, {
      root: during(0, 0.7, wobble(4, 2)),
      coat: keys({
        stretch: [
          [0, 0],
          [0.2, -0.05],
          [1.1, -0.04],
          [1.3, 0.05],
          [1.5, 0],
        ],
      }),
      head: keys({
        angle: [
          [0, 0],
          [0.22, -9, 'backOut'],
          [0.6, -9],
          [0.75, -4],
          [0.9, -12],
          [1.05, -8],
          [1.28, 5, 'backOut'],
          [1.6, 0],
        ],
      }),
      hat: keys({
        y: [
          [0.08, 0],
          [0.16, 10],
          [0.34, -46, 'backOut'],
          [1.08, -46],
          [1.26, 16, 'sineOut'],
          [1.42, 0],
        ],
        angle: [
          [0.1, 0],
          [0.34, 8],
          [1.08, 4],
          [1.3, -6],
          [1.5, 0],
        ],
      }),
      armLeft: keys({
        angle: [
          [0, 0],
          [0.24, 34, 'backOut'],
          [1.1, 30],
          [1.5, 0],
        ],
      }),
      armRight: keys({
        angle: [
          [0, 0],
          [0.24, -34, 'backOut'],
          [1.05, -30],
          [1.26, 38, 'backOut'],
          [1.5, 20],
          [1.85, 0],
        ],
      }),
      scarf: during(0.1, 1.2, wobble(8, 2)),
      eyeLeft: blink(1.45),
      eyeRight: blink(1.45),
      mouth: wear('mouth-round', 0.1, 1.2),
    }),
  },
});
