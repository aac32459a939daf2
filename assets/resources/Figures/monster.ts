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
import { ATTACK, BLOW, charge, hits, poof, recoil, tumble } from './parts/fight.ts';
import { looks, type Parts, puppet } from './parts/puppet.ts';

const FOLDER = 'monster';
const { wear, blink } = looks(FOLDER);

const own = puppet(
  FOLDER,
  { width: 420, height: 400, below: 50 },
  {
    root: { picture: '' },
    top: { in: 'body', picture: 'top-blue', pivot: [0, 150] },
    footLeft: { in: 'root', picture: 'foot-blue', pivot: [-38, 8] },
    footRight: { in: 'root', picture: 'foot-blue', pivot: [-38, 8], mirrored: true },
    body: { in: 'root', picture: 'body-blue', pivot: [0, 8] },
    face: { in: 'body', picture: '', pivot: [0, 90] },
    cheekLeft: { in: 'face', picture: 'cheek' },
    cheekRight: { in: 'face', picture: 'cheek', mirrored: true },
    mouth: { in: 'face', pivot: [0, 64] },
    eyeLeft: { in: 'face', picture: 'eye', pivot: [-29, 98] },
    eyeRight: { in: 'face', picture: 'eye', pivot: [-29, 98], at: [29, 98] },
    browLeft: { in: 'face', picture: 'brow', pivot: [-34, 128] },
    browRight: { in: 'face', picture: 'brow', pivot: [-34, 128], mirrored: true },
    armLeft: { in: 'body', picture: 'arm-blue', pivot: [-74, 68] },
    armRight: { in: 'body', picture: 'arm-blue', pivot: [-74, 68], mirrored: true },
  },
);
const stars = hits(110);
const cloud = poof(80, 0.62);
const parts = {
  shadow: { picture: 'Texture/mascot/shadow', scale: 1.35 } as Part<string>,
  ...own,
  ...stars.parts,
  ...cloud.parts,
} as Parts<keyof typeof own | 'shadow'>;

const dress = (colour: string) => {
  const look = (part: string) => ({ picture: `Texture/${FOLDER}/${part}-${colour}` as PicturePath });
  return {
    top: look('top'),
    body: look('body'),
    armLeft: look('arm'),
    armRight: look('arm'),
    footLeft: look('foot'),
    footRight: look('foot'),
  };
};

const both = (name: 'eye' | 'arm' | 'brow', motion: (side: 1 | -1) => Motion | Motion[]) => ({
  [`${name}Left`]: motion(-1),
  [`${name}Right`]: motion(1),
});
const eyes = (...motions: Motion[]) => both('eye', () => motions);
const push = recoil(-1);

/** A cheeky little monster. It stands on the right and looks to the left, where the bean is. */
export default figure({
  parts,
  mix: 0.12,
  skins: {
    blue: dress('blue'),
    green: dress('green'),
    pink: dress('pink'),
    red: dress('red'),
    yellow: dress('yellow'),
  },
  awaited: {
    monster_come: [],
    monster_atk: ['bean_start'],
    monster_hurt: [],
    monster_die: [],
    monster_taunt: [],
  },
  animations: {
    /** Drops in from above, bounces and makes itself big. */
    monster_come: once(1.5, {
      shadow: keys({
        scale: [
          [0, 0.3],
          [0.4, 1, 'quadIn'],
        ],
        opacity: [
          [0, 0.2],
          [0.4, 1],
        ],
      }),
      root: [
        keys({
          y: [
            [0, 760],
            [0.4, 0, 'quadIn'],
            [0.58, 54, 'quadOut'],
            [0.76, 0, 'quadIn'],
          ],
        }),
      ],
      body: keys({
        stretch: [
          [0, 0.16],
          [0.38, 0.16],
          [0.46, -0.3, 'quadOut'],
          [0.6, 0.1],
          [0.78, -0.16],
          [0.95, 0.06],
          [1.1, 0],
        ],
      }),
      top: during(0.4, 1.4, wobble(16, 4)),
      ...both('arm', (side) =>
        keys({
          angle: [
            [0, 110 * side],
            [0.4, 110 * side],
            [0.6, 20 * side],
            [0.95, 96 * side, 'backOut'],
            [1.25, 84 * side],
            [1.5, 0],
          ],
        }),
      ),
      ...eyes(wear('eye-closed', 0.36, 0.62)),
      mouth: [wear('mouth-round', 0, 0.5), wear('mouth-open', 0.85, 1.4)],
    }),

    monster_idle: loop(2.4, {
      body: [breathe(0.035, { times: 2 }), sway(2.2)],
      top: sway(4, { times: 2, late: 0.2 }),
      face: [keys({ x: [[0, -8]] }), drift(3, 0)],
      ...both('arm', (side) => sway(9 * side, { times: 2, late: 0.15 })),
      ...both('brow', () => drift(0, 2, { times: 2, late: 0.1 })),
      ...eyes(blink('eye-closed', 0.6, 1.8)),
    }),

    /** Leaps upon the bean; the blow lands at "bean_start". */
    monster_atk: once(
      ATTACK,
      {
        shadow: keys({
          x: [
            [0.3, 34],
            [BLOW, -230, 'quadIn'],
            [BLOW + 0.34, -96],
            [ATTACK - 0.1, 0],
          ],
          scale: [
            [0.3, 1],
            [0.48, 0.7],
            [BLOW + 0.34, 1],
          ],
        }),
        root: charge(-1, 230, 110),
        body: tumble(-1),
        top: during(BLOW, ATTACK, wobble(18, 3)),
        ...both('arm', (side) =>
          keys({
            angle: [
              [0, 0],
              [0.28, -34 * side],
              [0.46, 112 * side, 'backOut'],
              [BLOW, 70 * side],
              [BLOW + 0.3, 100 * side],
              [ATTACK - 0.1, 0],
            ],
          }),
        ),
        ...eyes(wear('eye-happy', BLOW, BLOW + 0.45)),
        mouth: wear('mouth-open', 0.3, ATTACK - 0.15),
      },
      { bean_start: BLOW },
    ),

    monster_hurt: once(1.1, {
      root: push.root,
      body: push.body,
      top: during(0, 1, wobble(-22, 4)),
      ...both('arm', (side) =>
        keys({
          angle: [
            [0, 0],
            [0.12, 104 * side, 'backOut'],
            [0.4, 50 * side],
            [0.9, 0],
          ],
        }),
      ),
      eyeLeft: [wear('eye-ouch', 0, 0.62), blink('eye-closed', 0.85)],
      eyeRight: [wear('eye-closed', 0, 0.62), blink('eye-closed', 0.85)],
      mouth: wear('mouth-round', 0, 0.85),
      ...stars.moves,
    }),

    /** Spins, gives up and vanishes in a puff. */
    monster_die: once(1.3, {
      shadow: keys({
        opacity: [
          [0.6, 1],
          [0.72, 0],
        ],
      }),
      root: [push.root],
      body: [
        push.body,
        keys({
          angle: [
            [0.3, 0],
            [0.68, -32],
          ],
          scale: [
            [0.44, 1],
            [0.56, 1.14],
            [0.7, 0, 'quadIn'],
          ],
        }),
      ],
      ...eyes(wear('eye-closed', 0, 0.7)),
      mouth: wear('mouth-sad', 0, 0.7),
      footLeft: keys({
        scale: [
          [0.56, 1],
          [0.7, 0],
        ],
      }),
      footRight: keys({
        scale: [
          [0.56, 1],
          [0.7, 0],
        ],
      }),
      ...stars.moves,
      ...cloud.moves,
    }),

    /** Wiggles and sticks its tongue out, more silly than mean. */
    monster_taunt: once(1.3, {
      shadow: [during(0, 0.5, hopShadow(0.25))],
      root: [during(0, 0.5, hop(36)), during(0.5, 1.2, drift(10, 0, { times: 3 }))],
      body: [during(0, 0.5, squash(0.12)), during(0.45, 1.2, sway(9, { times: 3 }))],
      top: during(0.2, 1.3, wobble(16, 5)),
      ...both('arm', (side) =>
        keys({
          angle: [
            [0, 0],
            [0.3, 118 * side, 'backOut'],
            [0.5, 92 * side],
            [0.7, 118 * side],
            [0.9, 92 * side],
            [1.1, 112 * side],
            [1.3, 0],
          ],
        }),
      ),
      ...eyes(wear('eye-happy', 0.2, 1.15)),
      mouth: wear('tongue', 0.16, 1.2),
    }),
  },
});
