import type { PicturePath } from '#engine/assets/pictures';
import {
  breathe,
  drift,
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
import { burst } from './parts/burst.ts';
import { looks, type Parts, puppet } from './parts/puppet.ts';

const FOLDER = 'king';
const { wear, blink } = looks(FOLDER);

const SHOULDER = [70, 80] as const;
const puppetParts = puppet(
  FOLDER,
  { width: 420, height: 400, below: 40 },
  {
    root: { picture: '' },
    cape: { in: 'body', picture: 'cape-blue', pivot: [0, 112] },
    footLeft: { in: 'root', picture: 'foot', pivot: [-30, 14] },
    footRight: { in: 'root', picture: 'foot', pivot: [-30, 14], mirrored: true },
    leaf: { in: 'body', pivot: [-2, 204] },
    body: { in: 'root', picture: 'body-blue', pivot: [0, 14] },
    face: { in: 'body', picture: '', pivot: [0, 120] },
    cheekLeft: { in: 'face', picture: 'cheek' },
    cheekRight: { in: 'face', picture: 'cheek', mirrored: true },
    mouth: { in: 'face', pivot: [0, 94] },
    eyeLeft: { in: 'face', picture: 'eye', pivot: [-28, 128] },
    eyeRight: { in: 'face', picture: 'eye', pivot: [-28, 128], at: [28, 128] },
    browLeft: { in: 'face', picture: '', pivot: [-28, 160] },
    browRight: { in: 'face', picture: '', pivot: [-28, 160], mirrored: true },
    beard: { in: 'face', picture: '', pivot: [0, 100] },
    crown: { in: 'body', pivot: [0, 196] },
    armLeft: { in: 'body', picture: 'arm-blue', pivot: [-72, 80] },
    orb: { in: 'staff', picture: 'orb-blue', pivot: [129, 204], opacity: 0 },
    staff: { in: 'body', picture: 'staff-blue', pivot: SHOULDER },
  },
);

const STARS = (['gold', 'pink', 'blue'] as const).map((colour) => `Texture/effects/star-${colour}` as const);
const bump = burst('bump', { pictures: STARS, count: 7, reach: 150, from: 0.06, to: 0.75, y: 130, turn: 0 });
const cheers = burst('cheer', {
  pictures: STARS,
  count: 8,
  reach: 210,
  from: 0.25,
  to: 1.2,
  y: 200,
  turn: 20,
  round: 140,
  fall: 150,
});

/** A small cloud of thoughts, which grows out of his head. */
const THOUGHTS = [
  { x: -88, y: 190, scale: 0.2, from: 0.4 },
  { x: -116, y: 222, scale: 0.3, from: 0.65 },
  { x: -156, y: 262, scale: 0.52, from: 0.9 },
];
const thoughts = {
  parts: Object.fromEntries(
    THOUGHTS.map(({ from: _, ...place }, i) => [
      `thought${i}`,
      { picture: 'Texture/effects/puff', opacity: 0, ...place } as Part<string>,
    ]),
  ),
  moves: Object.fromEntries(
    THOUGHTS.map(({ from }, i) => [`thought${i}`, [during(from, 2.5, popUp), drift(0, 4, { times: 2 })]]),
  ),
};

const parts = {
  shadow: { picture: 'Texture/mascot/shadow', scale: 1.3 } as Part<string>,
  ...puppetParts,
  ...bump.parts,
  ...cheers.parts,
  ...thoughts.parts,
} as Parts<keyof typeof puppetParts | 'shadow'>;

const dress = (colour: string, more: Record<string, { picture: PicturePath | '' }> = {}) => {
  const look = (part: string) => ({ picture: `Texture/${FOLDER}/${part}-${colour}` as PicturePath });
  return {
    cape: look('cape'),
    body: look('body'),
    armLeft: look('arm'),
    staff: look('staff'),
    orb: look('orb'),
    ...more,
  };
};

/** Comes with a small bounce, and fades in the end. */
function popUp(...[pose, time, length]: Parameters<Motion>): void {
  const size = Math.min(1, time * 6) + 0.2 * Math.sin(Math.min(1, time * 3) * Math.PI);
  pose.opacity = Math.min(1, time * 8, (length - time) * 5);
  pose.scaleX *= size;
  pose.scaleY *= size;
}

/** The gem lights up: how brightly at which time. */
const shine = (...list: (readonly [at: number, light: number])[]): Motion => {
  const curve = keys({ y: list });
  return (pose, time, length) => {
    const probe = { ...pose, y: 0 };
    curve(probe, time, length);
    pose.opacity = Math.max(0, Math.min(1, probe.y));
    pose.scaleX *= 0.5 + probe.y * 0.7;
    pose.scaleY *= 0.5 + probe.y * 0.7;
  };
};
const both = (motion: Motion | Motion[]) => ({ eyeLeft: motion, eyeRight: motion });

/** A little king with his staff. The one on the left looks to the right; mirror the node for the other. */
export default figure({
  parts,
  mix: 0.14,
  awaited: { attack: [], beattack: [] },
  skins: {
    blue: dress('blue'),
    red: dress('red', {
      browLeft: { picture: `Texture/${FOLDER}/brow` as PicturePath },
      browRight: { picture: `Texture/${FOLDER}/brow` as PicturePath },
      beard: { picture: `Texture/${FOLDER}/beard` as PicturePath },
    }),
  },
  animations: {
    idle: loop(3, {
      body: [breathe(0.022, { times: 2 }), sway(1.2)],
      cape: sway(2, { times: 2, late: 0.2 }),
      leaf: sway(4, { times: 2, late: 0.25 }),
      crown: sway(1.5, { times: 2, late: 0.15 }),
      face: drift(4, 0),
      armLeft: sway(5, { times: 2, late: 0.15 }),
      staff: sway(2, { late: 0.1 }),
      ...both(blink('eye-closed', 0.8, 2.4)),
    }),

    /** Bends over the question, scratches his chin, and looks up again. */
    /** Shows something above him with his staff. */
    point: loop(1.8, {
      body: [keys({ angle: [[0, -3]] }), breathe(0.02)],
      face: keys({ x: [[0, 8]], y: [[0, 10]] }),
      staff: keys({
        angle: [
          [0, 2],
          [0.45, 14, 'sineInOut'],
          [0.9, 2, 'sineInOut'],
          [1.35, 14, 'sineInOut'],
          [1.8, 2, 'sineInOut'],
        ],
      }),
      leaf: sway(5, { late: 0.2 }),
      armLeft: sway(5, { late: 0.2 }),
      ...both(blink('eye-closed', 1.1)),
    }),

    think: once(2.7, {
      body: [
        keys({
          angle: [
            [0, 0],
            [0.4, 6],
            [2.1, 6],
            [2.6, 0],
          ],
        }),
        breathe(0.02, { times: 2 }),
      ],
      face: keys({
        x: [
          [0, 0],
          [0.35, 12],
          [1.1, 12],
          [1.4, -8],
          [2.1, -8],
          [2.5, 0],
        ],
        y: [
          [0, 0],
          [0.35, -12],
          [1.1, -12],
          [1.4, 6],
          [2.1, 6],
          [2.5, 0],
        ],
      }),
      armLeft: [
        keys({
          angle: [
            [0, 0],
            [0.4, -118, 'backOut'],
            [2.1, -118],
            [2.5, 0],
          ],
        }),
        during(0.5, 2, sway(7, { times: 4 })),
      ],
      cape: sway(2, { times: 2, late: 0.2 }),
      leaf: sway(5, { times: 3, late: 0.25 }),
      ...both(blink('eye-closed', 1.2)),
      mouth: wear('mouth-round', 0.35, 2.1),
      ...thoughts.moves,
    }),

    /** Gathers light in the staff and throws it at 0.8 s. */
    attack: once(1.5, {
      root: keys({
        x: [
          [0, 0],
          [0.55, -16],
          [0.8, 20, 'backOut'],
          [1.3, 0],
        ],
      }),
      body: keys({
        angle: [
          [0, 0],
          [0.55, 9],
          [0.8, -13, 'backOut'],
          [1.1, -5],
          [1.5, 0],
        ],
        stretch: [
          [0, 0],
          [0.3, -0.06],
          [0.6, 0.08],
          [0.82, -0.08],
          [1.1, 0.02],
          [1.5, 0],
        ],
      }),
      staff: keys({
        angle: [
          [0, 0],
          [0.55, 20],
          [0.66, 23],
          [0.82, -46, 'backOut'],
          [1.08, -34],
          [1.5, 0],
        ],
      }),
      armLeft: keys({
        angle: [
          [0, 0],
          [0.55, -62],
          [0.82, 26],
          [1.5, 0],
        ],
      }),
      orb: [
        shine([0, 0], [0.2, 0.3], [0.6, 1.1], [0.78, 1.4], [0.86, 0], [1.5, 0]),
        during(0.2, 0.8, drift(1.5, 0, { times: 9 })),
      ],
      cape: during(0.5, 1.5, wobble(-12, 2)),
      crown: during(0.78, 1.5, wobble(-9, 3)),
      leaf: during(0.78, 1.5, wobble(20, 3)),
      face: keys({
        x: [
          [0.5, 0],
          [0.8, 10],
          [1.4, 0],
        ],
      }),
      ...both([wear('eye-closed', 0.25, 0.6), wear('eye-happy', 0.95, 1.35)]),
      mouth: [wear('mouth-round', 0.25, 0.66), wear('mouth-open', 0.66, 1.4)],
    }),

    /** A bump, and the crown hops; no harm done. */
    beattack: once(1.2, {
      root: keys({
        x: [
          [0, 0],
          [0.1, -34, 'quadOut'],
          [0.5, -26],
          [0.95, 0],
        ],
        y: [
          [0, 0],
          [0.12, 20, 'quadOut'],
          [0.28, 0, 'quadIn'],
        ],
      }),
      body: keys({
        angle: [
          [0, 0],
          [0.1, 17, 'quadOut'],
          [0.34, -8],
          [0.55, 6],
          [0.75, -3],
          [1, 0],
        ],
        stretch: [
          [0, 0],
          [0.08, -0.16, 'quadOut'],
          [0.25, 0.1],
          [0.42, -0.05],
          [0.7, 0],
        ],
      }),
      crown: keys({
        y: [
          [0.04, 0],
          [0.3, 92, 'quadOut'],
          [0.58, 0, 'quadIn'],
          [0.68, 12],
          [0.78, 0],
        ],
        angle: [
          [0.04, 0],
          [0.3, 24],
          [0.58, -8],
          [0.85, 0],
        ],
      }),
      leaf: during(0.05, 1.1, wobble(-26, 3)),
      staff: during(0.02, 1.1, wobble(24, 3)),
      armLeft: keys({
        angle: [
          [0, 0],
          [0.12, -96, 'backOut'],
          [0.4, -50],
          [0.9, 0],
        ],
      }),
      cape: during(0, 1, wobble(16, 2)),
      eyeLeft: [wear('eye-ouch', 0.03, 0.62), blink('eye-closed', 0.86)],
      eyeRight: [wear('eye-closed', 0.03, 0.62), blink('eye-closed', 0.86)],
      mouth: wear('mouth-round', 0.03, 0.8),
      ...bump.moves,
    }),

    /** Dances with staff and crown. */
    victory: loop(1.4, {
      shadow: [during(0, 0.7, hopShadow(0.35)), during(0.7, 1.4, hopShadow(0.35))],
      root: [during(0, 0.7, hop(64)), during(0.7, 1.4, hop(64))],
      body: [during(0, 0.7, squash(0.1)), during(0.7, 1.4, squash(0.1)), sway(7)],
      cape: sway(8, { times: 2, late: 0.25 }),
      crown: [
        sway(6, { times: 2, late: 0.2 }),
        keys({
          y: [
            [0.24, 0],
            [0.4, 22],
            [0.56, 0],
            [0.94, 0],
            [1.1, 22],
            [1.26, 0],
          ],
        }),
      ],
      leaf: sway(12, { times: 2, late: 0.3 }),
      staff: [keys({ angle: [[0, 14]] }), sway(16, { times: 2 })],
      orb: shine([0, 0.5], [0.35, 1], [0.7, 0.5], [1.05, 1], [1.4, 0.5]),
      armLeft: [keys({ angle: [[0, -108]] }), sway(18, { times: 2, late: 0.1 })],
      ...both(wear('eye-happy')),
      mouth: wear('mouth-open'),
      ...cheers.moves,
    }),
  },
});
