import { breathe, drift, during, figure, keys, loop, sway, wobble } from '#engine/figures/art';
import places from '../Texture/pen/parts.json' with { type: 'json' };
import { dust, noDust } from './parts/animal.ts';
import { faceParts } from './parts/face.ts';
import { blink } from './parts/mascot.ts';
import { pieces } from './parts/pieces.ts';

const piece = pieces('pen', places);
const leg = piece('chick-leg');
const { cheekLeft, cheekRight, eyeLeft, eyeRight } = faceParts;

/** A chick of the pen; 140 high, looking to the left. */
export default figure({
  parts: {
    dust1: { picture: 'Texture/pen/dust', x: 24, y: 5, scale: 0.8 },
    dust2: { picture: 'Texture/pen/dust', x: 24, y: 5, scale: 0.8 },
    shadow: { picture: 'Texture/mascot/shadow', y: -1, scale: 0.66 },
    root: {},
    tail: { in: 'body', ...piece('chick-tail', 'chick-body') },
    legLeft: { in: 'root', ...leg, x: -12 },
    legRight: { in: 'root', ...leg, x: 16 },
    tuft: { in: 'body', ...piece('chick-tuft', 'chick-body') },
    body: { in: 'root', ...piece('chick-body') },
    wing: { in: 'body', ...piece('chick-wing', 'chick-body') },
    face: { in: 'body', x: -8, y: 66 - 14, scale: 0.7 },
    cheekLeft,
    cheekRight,
    eyeLeft,
    eyeRight,
    beak: { in: 'body', ...piece('chick-beak', 'chick-body') },
  },
  mix: 0.15,
  animations: {
    /** Runs on the spot with fluttering wings; the pen carries it along. */
    in: loop(0.36, {
      dust1: dust(0),
      dust2: dust(0.5),
      root: [drift(0, 5, { times: 2 }), breathe(0.05, { times: 2, late: 0.1 })],
      body: [keys({ angle: [[0, 6]] }), sway(6)],
      legLeft: [sway(46), drift(0, 3, { late: 0.25 })],
      legRight: [sway(46, { late: 0.5 }), drift(0, 3, { late: 0.75 })],
      wing: [keys({ angle: [[0, 24]] }), sway(28, { times: 2 })],
      tuft: sway(-14, { late: 0.2 }),
      tail: sway(12, { times: 2, late: 0.2 }),
    }),

    /** Stands, flutters and chirps. */
    loop: loop(3.2, {
      dust1: noDust,
      dust2: noDust,
      body: [breathe(0.022, { times: 2 }), sway(2)],
      wing: [during(0.7, 1.2, wobble(26, 3)), sway(3, { times: 2 })],
      tuft: [during(0.75, 1.5, wobble(14, 2)), sway(4, { late: 0.1 })],
      tail: sway(4, { times: 2, late: 0.1 }),
      beak: during(
        2,
        2.6,
        keys({
          relative: true,
          scaleY: [
            [0, 1],
            [0.15, 1.35],
            [0.3, 1],
            [0.5, 1.35],
            [0.7, 1],
          ],
        }),
      ),
      eyeLeft: blink(0.4, 2.8),
      eyeRight: blink(0.4, 2.8),
    }),
  },
});
