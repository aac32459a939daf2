import {
  breathe,
  during,
  figure,
  hop,
  hopShadow,
  keys,
  loop,
  type Motion,
  once,
  type Part,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { arm, arms, bearParts, blink, GROUND, heel, jolt, turned, wear } from './parts/bear.ts';
import { thicket } from './parts/bearBush.ts';
import { type Moves, merge } from './parts/moves.ts';

/** Rise beside its head, one after the other. */
const HEARTS = [
  [-150, 214, 0.1],
  [146, 250, 0.32],
  [-104, 300, 0.56],
  [112, 318, 0.78],
] as const;
const hearts: Record<string, Part<string>> = Object.fromEntries(
  HEARTS.map(([x, y], i) => [
    `heart${i}`,
    { picture: 'Texture/bear/heart', x, y, scale: 0.95 - (i % 2) * 0.2, opacity: 0, anchorY: GROUND },
  ]),
);
const love: Moves = Object.fromEntries(
  HEARTS.map(([x, , from], i) => {
    const rise: Motion = (pose, time) => {
      const part = (time - from) / 0.72;
      if (part <= 0 || part >= 1) return;
      pose.x += 14 * Math.sin(part * 6 + i) + x * 0.18 * part;
      pose.y += 130 * part ** 0.8;
      pose.angle += 10 * Math.sin(part * 7 + i);
      pose.opacity = Math.min(1, (1 - part) * 3);
      const size = Math.min(1, part * 5) * (1 + 0.25 * Math.max(0, 1 - part * 4));
      pose.scaleX *= size;
      pose.scaleY *= size;
    };
    return [`heart${i}`, rise];
  }),
);

/** When it waves, and when it turns round to scratch itself behind. */
const WAVE = 1.4;
const TURN = 4.9;
const BACK = TURN + 2.1;

/** The bear that was found, in front of its bush. */
export default figure<string, 'loop' | 'click' | 'fondle'>({
  parts: { ...thicket, ...bearParts, ...hearts },
  mix: 0.2,
  awaited: { click: [], fondle: [] },
  animations: {
    /** Stands and waves; then it itches behind, and it sees too late who is looking. */
    loop: loop(
      9.5,
      merge(turned(TURN, BACK, 'leg-back'), jolt(WAVE + 0.3, WAVE + 1.2, 10), jolt(BACK, BACK + 0.9, 14), {
        bushLeft: sway(1, { times: 3 }),
        bushRight: sway(-1, { times: 3, late: 0.2 }),
        root: [heel(TURN), heel(BACK)],
        body: [
          breathe(0.014, { times: 4 }),
          during(TURN + 0.3, BACK - 0.2, sway(2.5, { times: 5 })),
          keys({
            angle: [
              [WAVE, 0],
              [WAVE + 0.2, -2],
              [WAVE + 0.5, 4, 'backOut'],
              [WAVE + 1.8, 3],
              [WAVE + 2.2, 0],
              [TURN - 0.7, 0],
              [TURN - 0.52, 3],
              [TURN - 0.34, -3],
              [TURN - 0.16, 0],
            ],
            stretch: [
              [BACK, 0],
              [BACK + 0.16, 0.06, 'backOut'],
              [BACK + 0.7, 0.04],
              [BACK + 0.95, 0],
            ],
          }),
        ],
        head: [
          sway(1.6, { times: 4, late: 0.1 }),
          keys({
            angle: [
              [WAVE + 0.1, 0],
              [WAVE + 0.5, -5],
              [WAVE + 1.8, -5],
              [WAVE + 2.2, 0],
              [TURN + 0.2, 0],
              [TURN + 0.5, 8],
              [BACK - 0.3, 8],
              [BACK, 0],
              [BACK + 0.9, 0],
              [BACK + 1.15, -6],
              [BACK + 2, -6],
              [BACK + 2.3, 0],
            ],
          }),
        ],
        face: keys({
          x: [
            [0.3, 0],
            [0.5, -7],
            [1, -7],
            [1.2, 0],
            [TURN - 0.8, 0],
            [TURN - 0.6, 9],
            [TURN, 9],
            [BACK, 9],
            [BACK + 0.25, 0],
          ],
        }),
        eyes: [
          blink('eyes-closed', 0.42, 1.1, 3.9, BACK + 0.5, BACK + 0.76),
          wear('eyes-happy', WAVE + 0.4, WAVE + 1.9),
          wear('eyes-happy', BACK + 1, BACK + 2.1),
        ],
        cheeks: keys({
          scale: [
            [BACK + 0.4, 1],
            [BACK + 0.9, 1.3],
            [BACK + 1.9, 1.3],
            [BACK + 2.4, 1],
          ],
        }),
        mouth: [
          wear('mouth-open', WAVE + 0.35, WAVE + 1.9),
          wear('mouth-round', BACK, BACK + 0.95),
          wear('mouth-open', BACK + 0.95, BACK + 2.05),
        ],
        armRight: [
          arm(
            1,
            [WAVE, 0],
            [WAVE + 0.18, -12],
            [WAVE + 0.5, 122],
            [WAVE + 0.74, 88],
            [WAVE + 0.98, 124],
            [WAVE + 1.22, 88],
            [WAVE + 1.46, 122],
            [WAVE + 1.7, 96],
            [WAVE + 2.05, -8],
            [WAVE + 2.3, 0],
            [TURN + 0.1, 0],
            [TURN + 0.4, -64],
            [BACK - 0.35, -64],
            [BACK - 0.06, 0],
          ),
          keys({
            scale: [
              [TURN + 0.1, 1],
              [TURN + 0.4, 1.3],
              [BACK - 0.35, 1.3],
              [BACK - 0.06, 1],
            ],
          }),
          during(TURN + 0.4, BACK - 0.35, sway(11, { times: 8 })),
          sway(2.5, { times: 4, late: 0.2 }),
          wear('palm', WAVE + 0.3, WAVE + 1.95),
        ],
        armLeft: [
          arm(-1, [BACK, 0], [BACK + 0.2, 34, 'backOut'], [BACK + 0.8, 24], [BACK + 1.1, 0]),
          sway(-2.5, { times: 4, late: 0.2 }),
        ],
        tail: during(TURN + 0.1, BACK, sway(14, { times: 6 })),
        end: sway(4, { times: 4, late: 0.25 }),
        tuft: sway(3, { times: 4, late: 0.2 }),
      }),
      { waving: WAVE + 0.3, scratching: TURN + 0.4 },
    ),

    /** Jumps for joy. */
    click: once(
      1.8,
      merge(
        {
          shadow: [during(0, 0.85, hopShadow(0.4)), during(0.8, 1.55, hopShadow(0.3))],
          root: [during(0, 0.85, hop(96)), during(0.8, 1.55, hop(56))],
          body: [during(0, 0.85, squash(0.13)), during(0.8, 1.55, squash(0.1))],
          legLeft: [during(0.12, 0.66, sway(-16)), during(0.88, 1.4, sway(-12))],
          legRight: [during(0.12, 0.66, sway(16)), during(0.88, 1.4, sway(12))],
          head: during(0.1, 1.7, wobble(-6, 3)),
          eyes: wear('eyes-happy', 0.14, 1.55),
          mouth: wear('mouth-open', 0.1, 1.65),
          bushLeft: during(0.6, 1.5, wobble(2, 3)),
          bushRight: during(0.64, 1.5, wobble(-2, 3)),
          ...love,
        },
        arms(
          [0, 0],
          [0.14, -18],
          [0.34, 128],
          [0.6, 104],
          [0.84, 40],
          [1.05, 126],
          [1.32, 100],
          [1.62, -8],
          [1.8, 0],
        ),
        jolt(0.25, 1, 18),
        jolt(0.95, 1.8, 14),
      ),
    ),

    /** Somebody strokes its head; one round passes into the next. */
    fondle: once(
      1.5,
      merge({
        body: [
          keys({ stretch: [[0, -0.035]] }),
          keys({
            angle: [
              [0, -2.5],
              [0.75, 2.5],
              [1.5, -2.5],
            ],
          }),
        ],
        head: keys({
          angle: [
            [0, 9],
            [0.75, -9],
            [1.5, 9],
          ],
          y: [
            [0, -7],
            [0.38, -2],
            [0.75, -7],
            [1.12, -2],
            [1.5, -7],
          ],
        }),
        face: keys({
          x: [
            [0, -4],
            [0.75, 4],
            [1.5, -4],
          ],
        }),
        earLeft: [keys({ angle: [[0, 20]], scaleY: [[0, 0.9]] }), sway(5, { times: 2 })],
        earRight: [keys({ angle: [[0, -20]], scaleY: [[0, 0.9]] }), sway(-5, { times: 2 })],
        tuft: [keys({ scaleY: [[0, 0.7]] }), sway(16, { times: 2, late: 0.1 })],
        end: sway(9, { late: 0.2 }),
        cheeks: keys({ scale: [[0, 1.18]] }),
        eyes: wear('eyes-happy'),
        mouth: wear('mouth-open'),
        armLeft: [arm(-1, [0, -34]), sway(5, { times: 2 })],
        armRight: [arm(1, [0, -34]), sway(-5, { times: 2 })],
        /** It can't keep its foot still. */
        legRight: during(0.1, 1.4, (pose, time) => {
          const tap = Math.max(0, Math.sin(time * 24));
          pose.y += 13 * tap;
          pose.angle += 8 * tap;
        }),
        ...love,
      }),
    ),
  },
});
