import type { PicturePath } from '#engine/assets/pictures';
import {
  breathe,
  during,
  figure,
  hop,
  type Key,
  keys,
  type Look,
  loop,
  type Motion,
  once,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { blink, character, wear } from './parts/character.ts';

const FOLDER = 'gopher';

const parts = character(FOLDER, {
  hole: {},
  crumbLeft: { draw: 'crumb', hidden: true, x: -80 },
  crumbRight: { draw: 'crumb', hidden: true, x: 80 },
  gopher: { draw: '', y: -14 },
  earLeft: { in: 'body', draw: 'ear', at: [-62, -220] },
  earRight: { in: 'body', draw: 'ear', at: [-62, -220], mirror: true },
  body: { in: 'gopher', at: [0, 0] },
  face: { in: 'body', draw: '', at: [0, -170], y: 6 },
  cheeks: { in: 'face', at: [0, -160] },
  muzzle: { in: 'face', at: [0, -150] },
  eyes: { in: 'face', at: [0, -194] },
  hat: { in: 'body', draw: 'hat-c', at: [0, -226], y: 5 },
  sign: { in: 'gopher', at: [0, -60] },
  number: { in: 'sign', draw: 'number-1', at: [0, -60] },
  pawLeft: { in: 'sign', draw: 'paw', at: [-88, -66] },
  pawRight: { in: 'sign', draw: 'paw', at: [-88, -66], mirror: true },
  rim: {},
});

type Moves = { [K in keyof typeof parts]?: Motion | Motion[] };

/** Each question has another troop; each gopher of a troop shows its number. */
const skins: Record<string, { [K in keyof typeof parts]?: Look }> = {};
for (const troop of ['c', 'f', 'l'])
  for (let number = 1; number <= 10; number++)
    skins[`npc_question_${troop}${number}`] = {
      hat: { picture: `Texture/${FOLDER}/hat-${troop}` as PicturePath },
      number: { picture: `Texture/${FOLDER}/number-${number}` as PicturePath },
    };

/** How far it is out of its hole: 0 not at all, 1 wholly. */
function rise(list: readonly Key[]): Motion {
  const times = (from: number, to: number) =>
    list.map(([at, value, ease]) => [at, from + (to - from) * value, ease] as Key);
  return keys({ y: times(-30, 0), scaleY: times(0, 1), scaleX: times(0.55, 1) });
}

const crumbs = (from: number): Moves =>
  Object.fromEntries(
    (
      [
        ['crumbLeft', -1],
        ['crumbRight', 1],
      ] as const
    ).map(([name, side]) => [
      name,
      [
        wear(`${FOLDER}/crumb`, from, from + 0.45),
        keys({
          x: [
            [from, 0],
            [from + 0.45, 84 * side, 'linear'],
          ],
          y: [
            [from, 0],
            [from + 0.2, 78, 'quadOut'],
            [from + 0.45, -14, 'quadIn'],
          ],
          angle: [
            [from, 0],
            [from + 0.45, 220 * side],
          ],
        }),
      ],
    ]),
  );

/** The sign lifted above its head and swung. */
const cheer = (from: number, to: number): Motion =>
  keys({
    y: [
      [from, 0],
      [from + 0.14, -10],
      [from + 0.36, 30, 'backOut'],
      [to, 26],
    ],
    angle: [
      [from + 0.2, 0],
      [from + 0.4, -9],
      [from + 0.62, 9],
      [from + 0.84, -7],
      [from + 1.06, 6],
      [from + 1.28, 0],
    ],
  });

/** A gopher that looks out of its hole with a number on its sign. */
export default figure({
  parts,
  skins,
  mix: 0.1,
  awaited: { in: [], out: [], right: [], right_1: [], wrong: [], wrong_1: [], show: [] },
  animations: {
    in: once(0.55, {
      gopher: rise([
        [0, 0],
        [0.26, 1.12, 'quadOut'],
        [0.4, 0.95],
        [0.55, 1],
      ]),
      sign: keys({
        angle: [
          [0.1, -14],
          [0.32, 8],
          [0.55, 0],
        ],
      }),
      hat: keys({
        y: [
          [0.2, 0],
          [0.34, 26, 'quadOut'],
          [0.5, 0, 'quadIn'],
        ],
      }),
      earLeft: during(0.2, 0.55, wobble(22, 2)),
      earRight: during(0.2, 0.55, wobble(-22, 2)),
      ...crumbs(0.04),
    }),
    loop: loop(3.2, {
      body: [breathe(0.022, { times: 2 }), sway(1.6)],
      face: keys({
        x: [
          [0, 0],
          [0.5, 7],
          [1.2, 7],
          [1.6, -7],
          [2.5, -7],
          [3, 0],
        ],
      }),
      sign: [sway(2.4, { late: 0.15 })],
      hat: sway(1.5, { late: 0.2 }),
      earLeft: during(1.2, 1.8, wobble(18, 2)),
      earRight: during(2.4, 3, wobble(-18, 2)),
      eyes: blink(FOLDER, 1.36, 2.7),
    }),
    /** Nobody there. */
    loop_0: loop(2, { gopher: rise([[0, 0]]) }),
    out: once(0.4, {
      gopher: rise([
        [0, 1],
        [0.12, 1.08],
        [0.34, 0, 'quadIn'],
      ]),
      eyes: wear(`${FOLDER}/eyes-closed`, 0.1),
      hat: keys({
        y: [
          [0.12, 0],
          [0.3, 30],
        ],
      }),
      ...crumbs(0.1),
    }),
    /** Found: it jumps for joy and keeps its sign up. */
    right: once(1.7, {
      gopher: [during(0, 0.7, hop(84)), during(0.62, 1.2, hop(60))],
      body: [during(0, 0.7, squash(0.13)), during(0.62, 1.2, squash(0.1))],
      sign: cheer(0, 1.7),
      face: keys({
        y: [
          [0.1, 0],
          [0.3, 8],
          [1.7, 6],
        ],
      }),
      hat: [during(0.1, 0.75, hop(34)), during(0.7, 1.25, hop(20))],
      earLeft: during(0.1, 1.5, wobble(28, 5)),
      earRight: during(0.1, 1.5, wobble(-28, 5)),
      eyes: wear(`${FOLDER}/eyes-happy`, 0.08),
      ...crumbs(0.1),
    }),
    /** The others are glad with it. */
    right_1: once(1.1, {
      body: [during(0.1, 0.6, squash(0.08)), during(0.55, 1.05, squash(0.08))],
      gopher: [during(0.1, 0.6, hop(18)), during(0.55, 1.05, hop(18))],
      sign: during(0.1, 1.1, wobble(9, 3)),
      eyes: wear(`${FOLDER}/eyes-happy`, 0.14),
    }),
    /** Tapped by mistake: its hat jumps off its head and lands on it again. */
    wrong: once(1.4, {
      gopher: keys({
        scaleY: [
          [0, 1],
          [0.1, 0.74, 'quadOut'],
          [0.3, 1.08],
          [0.45, 1],
        ],
        scaleX: [
          [0, 1],
          [0.1, 1.14, 'quadOut'],
          [0.3, 0.96],
          [0.45, 1],
        ],
      }),
      hat: [
        keys({
          y: [
            [0.08, 0],
            [0.42, 118, 'quadOut'],
            [0.78, -12, 'quadIn'],
            [0.92, 0],
          ],
          angle: [
            [0.08, 0],
            [0.42, 150],
            [0.78, 360, 'linear'],
            [0.9, 352],
            [1.05, 360],
          ],
        }),
      ],
      face: keys({
        angle: [
          [0.2, 0],
          [0.34, 6],
          [0.5, -6],
          [0.64, 4],
          [0.8, 0],
        ],
        y: [
          [0, 0],
          [0.12, -6],
          [0.5, 8],
          [0.78, -4],
          [1, 0],
        ],
      }),
      sign: during(0.05, 0.9, wobble(12, 3)),
      eyes: [wear(`${FOLDER}/eyes-oops`, 0.05, 0.42), blink(FOLDER, 0.8, 1.02)],
      earLeft: during(0.1, 1, wobble(30, 3)),
      earRight: during(0.1, 1, wobble(-30, 3)),
    }),
    /** The others wonder. */
    wrong_1: once(0.9, {
      body: keys({
        angle: [
          [0, 0],
          [0.2, 7, 'backOut'],
          [0.65, 7],
          [0.9, 0],
        ],
        stretch: [
          [0, 0],
          [0.12, -0.05],
          [0.3, 0.05],
          [0.9, 0],
        ],
      }),
      sign: keys({
        angle: [
          [0, 0],
          [0.3, 5],
          [0.9, 0],
        ],
        y: [
          [0, 0],
          [0.25, -6],
          [0.9, 0],
        ],
      }),
      hat: during(0.05, 0.45, hop(20)),
      eyes: blink(FOLDER, 0.34, 0.52),
    }),
    /** Shows that its number is the right one. */
    show: once(1, {
      sign: keys({
        y: [
          [0, 0],
          [0.3, 26, 'backOut'],
        ],
        angle: [
          [0, 0],
          [0.3, -5],
          [0.6, 3],
          [1, 0],
        ],
      }),
      eyes: wear(`${FOLDER}/eyes-happy`, 0),
    }),
  },
});
