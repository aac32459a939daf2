import {
  breathe,
  drift,
  during,
  figure,
  hop,
  hopShadow,
  keys,
  loop,
  once,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { character } from './parts/character.ts';
import { bend, blink, mascotParts, wear } from './parts/mascot.ts';

const { helmet } = character<string>('gopher', {
  brow: { draw: '', at: [0, -226] },
  helmet: { in: 'brow', draw: 'hat-c', at: [0, -226], hidden: true, scale: 0.78 },
});

/** The green bean that goes with the child through the game. */
export default figure({
  parts: { ...mascotParts, brow: { in: 'body', y: 154 }, helmet: { ...helmet, in: 'brow' } },
  mix: 0.18,
  awaited: { wave: [], joy: [] },
  skins: {
    /** Where there is no ground to stand on. */
    floating: { shadow: { picture: '' } },
    electrician: { helmet: { picture: 'Texture/gopher/hat-c' } },
  },
  animations: {
    /** Stands, breathes and looks. */
    idle: loop(4, {
      body: [breathe(0.02, { times: 2 }), sway(0.8)],
      stem: sway(3, { times: 2, late: 0.15 }),
      leafLeft: sway(5, { times: 2, late: 0.25 }),
      leafRight: sway(-5, { times: 2, late: 0.28 }),
      armLeft: sway(4, { times: 2, late: 0.2 }),
      armRight: sway(-4, { times: 2, late: 0.2 }),
      eyeLeft: blink(0.9, 2.7, 2.95),
      eyeRight: blink(0.9, 2.7, 2.95),
    }),

    /** Greets: one arm up and to and fro. */
    wave: once(1.7, {
      body: keys({
        angle: [
          [0, 0],
          [0.15, 3],
          [0.4, -4, 'backOut'],
          [1.3, -3],
          [1.7, 0],
        ],
        stretch: [
          [0, 0],
          [0.14, -0.06],
          [0.34, 0.05],
          [0.6, 0],
        ],
      }),
      armRight: [
        keys({
          angle: [
            [0, 0],
            [0.14, -14],
            [0.4, 108, 'backOut'],
            [0.58, 76],
            [0.76, 112],
            [0.94, 76],
            [1.12, 110],
            [1.28, 84],
            [1.55, -8],
            [1.7, 0],
          ],
        }),
        bend,
      ],
      armLeft: during(0.1, 1.5, sway(-6)),
      stem: during(0.15, 1.5, wobble(9, 3)),
      leafLeft: during(0.25, 1.6, wobble(12, 3)),
      leafRight: during(0.2, 1.6, wobble(12, 3)),
      eyeLeft: wear('eye-happy', 0.2, 1.4),
      eyeRight: wear('eye-happy', 0.2, 1.4),
      mouth: wear('mouth-open', 0.16, 1.5),
    }),

    /** Something crackled: it starts back and shakes itself. */
    oops: once(0.9, {
      body: [during(0, 0.4, squash(0.1)), during(0.1, 0.9, wobble(8, 4))],
      armLeft: during(0, 0.8, wobble(-50, 3)),
      armRight: during(0, 0.8, wobble(50, 3)),
      stem: during(0, 0.9, wobble(16, 4)),
      eyeLeft: wear('eye-closed', 0.05, 0.6),
      eyeRight: wear('eye-closed', 0.05, 0.6),
    }),

    /** Jumps for joy, twice. */
    joy: once(1.7, {
      shadow: [during(0, 0.85, hopShadow(0.4)), during(0.8, 1.6, hopShadow(0.3))],
      root: [during(0, 0.85, hop(90)), during(0.8, 1.6, hop(60))],
      body: [during(0, 0.85, squash(0.14)), during(0.8, 1.6, squash(0.11))],
      footLeft: [during(0.1, 0.65, sway(-14)), during(0, 0.85, hop(9)), during(0.8, 1.6, hop(7))],
      footRight: [during(0.1, 0.65, sway(14)), during(0, 0.85, hop(9)), during(0.8, 1.6, hop(7))],
      armLeft: [
        keys({
          angle: [
            [0, 0],
            [0.14, 16],
            [0.32, -102, 'backOut'],
            [0.6, -84],
            [0.84, -30],
            [1.05, -104],
            [1.35, -80],
            [1.55, 8],
            [1.7, 0],
          ],
        }),
        bend,
      ],
      armRight: [
        keys({
          angle: [
            [0, 0],
            [0.14, -16],
            [0.32, 102, 'backOut'],
            [0.6, 84],
            [0.84, 30],
            [1.05, 104],
            [1.35, 80],
            [1.55, -8],
            [1.7, 0],
          ],
        }),
        bend,
      ],
      stem: during(0.15, 1.7, wobble(10, 4)),
      leafLeft: keys({
        angle: [
          [0.1, 0],
          [0.3, 26],
          [0.6, -20],
          [0.82, 12],
          [1.1, 18],
          [1.35, -14],
          [1.55, 5],
          [1.7, 0],
        ],
      }),
      leafRight: keys({
        angle: [
          [0.1, 0],
          [0.3, -26],
          [0.6, 20],
          [0.82, -12],
          [1.1, -18],
          [1.35, 14],
          [1.55, -5],
          [1.7, 0],
        ],
      }),
      eyeLeft: wear('eye-happy', 0.16, 1.5),
      eyeRight: wear('eye-happy', 0.16, 1.5),
      mouth: wear('mouth-open', 0.12, 1.6),
    }),

    /** Is sorry for a moment, without reproach. */
    droop: loop(3, {
      body: [keys({ stretch: [[0, -0.04]], angle: [[0, 2]] }), breathe(0.025)],
      stem: [keys({ angle: [[0, 14]] }), sway(3, { late: 0.15 })],
      leafLeft: [keys({ angle: [[0, 38]] }), sway(4, { late: 0.25 })],
      leafRight: [keys({ angle: [[0, -52]] }), sway(-4, { late: 0.25 })],
      face: [keys({ y: [[0, -9]] }), drift(0, -1.5, { late: 0.1 })],
      armLeft: [keys({ angle: [[0, 22]] }), sway(3, { late: 0.2 })],
      armRight: [keys({ angle: [[0, -22]] }), sway(-3, { late: 0.2 })],
      eyeLeft: blink(1.4),
      eyeRight: blink(1.4),
      mouth: wear('mouth-sad'),
    }),

    /** Points to its left side, where the thing to do stands (mirror the node for the other side). */
    point: loop(1.4, {
      body: [keys({ angle: [[0, -3]] }), drift(3, 0), breathe(0.02)],
      face: keys({ x: [[0, 7]], y: [[0, 1]] }),
      armRight: [
        keys({
          angle: [
            [0, 66],
            [0.35, 74],
            [0.7, 66],
          ],
          scale: [
            [0, 1.15],
            [0.35, 1.4],
            [0.7, 1.15],
          ],
        }),
        bend,
      ],
      armLeft: [keys({ angle: [[0, 10]] }), sway(4, { late: 0.2 })],
      stem: sway(4, { late: 0.15 }),
      leafLeft: sway(7, { late: 0.25 }),
      leafRight: sway(-7, { late: 0.3 }),
      eyeLeft: blink(0.95),
      eyeRight: blink(0.95),
    }),

    /** Leans over, one hand at its side, and pricks up its leaves. */
    listen: loop(2.8, {
      body: [keys({ angle: [[0, 5]] }), breathe(0.015), sway(1.5)],
      face: [keys({ x: [[0, -6]], y: [[0, 2]] }), drift(1.5, 0)],
      armLeft: [keys({ angle: [[0, -122]] }), sway(3), bend],
      armRight: sway(-4, { late: 0.2 }),
      stem: [keys({ angle: [[0, 6]] }), sway(2, { late: 0.1 })],
      leafLeft: [keys({ angle: [[0, -24]] }), during(0.9, 1.5, wobble(9, 2))],
      leafRight: [keys({ angle: [[0, 16]] }), during(1, 1.6, wobble(-9, 2))],
      eyeLeft: blink(1.9),
      eyeRight: blink(1.9),
    }),

    /** Tells something. */
    talk: loop(1.6, {
      body: [breathe(0.025, { times: 2 }), sway(1.6)],
      stem: sway(4, { times: 2, late: 0.15 }),
      leafLeft: sway(7, { times: 2, late: 0.25 }),
      leafRight: sway(-7, { times: 2, late: 0.3 }),
      armLeft: [keys({ angle: [[0, -24]] }), sway(12, { late: 0.1 })],
      armRight: [keys({ angle: [[0, 24]] }), sway(12, { late: 0.3 })],
      eyeLeft: blink(1.1),
      eyeRight: blink(1.1),
      mouth: [
        wear('mouth-open', 0.1, 0.3),
        wear('mouth-round', 0.42, 0.56),
        wear('mouth-open', 0.68, 0.95),
        wear('mouth-round', 1.12, 1.25),
        wear('mouth-open', 1.35, 1.5),
      ],
    }),

    /** Toddles on the spot; the node carries it along. */
    walk: loop(0.8, {
      root: drift(2, 0),
      body: [sway(5), breathe(0.035, { times: 2, late: 0.1 })],
      footLeft: keys({
        y: [
          [0, 0],
          [0.2, 16, 'quadOut'],
          [0.4, 0, 'quadIn'],
        ],
        angle: [
          [0, 0],
          [0.2, -14],
          [0.4, 0],
        ],
      }),
      footRight: keys({
        y: [
          [0.4, 0],
          [0.6, 16, 'quadOut'],
          [0.8, 0, 'quadIn'],
        ],
        angle: [
          [0.4, 0],
          [0.6, 14],
          [0.8, 0],
        ],
      }),
      armLeft: sway(18, { late: 0.1 }),
      armRight: sway(18, { late: 0.1 }),
      stem: sway(-6, { late: 0.15 }),
      leafLeft: sway(8, { times: 2, late: 0.3 }),
      leafRight: sway(-8, { times: 2, late: 0.3 }),
    }),
  },
});
