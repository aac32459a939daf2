import { breathe, during, figure, keys, loop, type Motion, once, sway, wobble } from '#engine/figures/art';
import { ATTACK, BLOW, charge, hits, recoil, tumble } from './parts/fight.ts';
import { bend, blink, mascotParts, wear } from './parts/mascot.ts';
import { type Parts, puppet } from './parts/puppet.ts';

const own = puppet(
  'hero',
  { width: 360, height: 340, below: 40 },
  {
    body: { picture: '', pivot: [0, 14] },
    cape: { in: 'body', pivot: [0, 126] },
    clasp: { in: 'body', pivot: [0, 40] },
  },
);
const stars = hits(110);
const { shadow, root, armLeft, armRight, ...others } = mascotParts;
const parts = {
  shadow,
  root,
  cape: own.cape,
  ...others,
  clasp: own.clasp,
  armLeft,
  armRight,
  ...stars.parts,
} as Parts<Name>;

type Name = keyof typeof mascotParts | 'cape' | 'clasp';
type Moves = { [K in Name]?: Motion | readonly Motion[] };

const arms = (list: readonly (readonly [number, number])[]): Moves => ({
  armLeft: [keys({ angle: list.map(([at, angle]) => [at, -angle]) }), bend],
  armRight: [keys({ angle: list }), bend],
});
const eyes = (...motions: Motion[]): Moves => ({ eyeLeft: motions, eyeRight: motions });
const leaves = (from: number, to: number, degrees: number): Moves => ({
  stem: during(from, to, wobble(degrees * 0.5, 3)),
  leafLeft: during(from, to, wobble(degrees, 3)),
  leafRight: during(from, to, wobble(-degrees, 3)),
});

const hurt = (strength: number, length: number): Moves => {
  const push = recoil(1, strength);
  return {
    root: push.root,
    body: push.body,
    cape: during(0, length, wobble(24, 3)),
    ...leaves(0, length, 34),
    ...arms([
      [0, 0],
      [0.12, 108],
      [0.4, 60],
      [0.9, 0],
    ]),
    ...eyes(wear('eye-closed', 0, 0.7), blink(0.9)),
    mouth: [wear('mouth-round', 0, 0.8), wear('mouth', 0.8)],
    ...stars.moves,
  };
};

/** The green bean as a hero with a cape. It stands on the left and looks to the right. */
export default figure({
  parts,
  mix: 0.12,
  awaited: { ld_atk: ['boss_start'], ld_hurt: [], ld_hurt_boss: [] },
  animations: {
    ld_idle: loop(2.2, {
      body: [breathe(0.034, { times: 2 }), sway(1.6), keys({ angle: [[0, -2]] })],
      face: keys({ x: [[0, 9]] }),
      cape: [sway(6, { times: 2, late: 0.2 }), breathe(0.02, { times: 2 })],
      stem: sway(4, { times: 2, late: 0.15 }),
      leafLeft: sway(7, { times: 2, late: 0.25 }),
      leafRight: sway(-7, { times: 2, late: 0.28 }),
      armLeft: [keys({ angle: [[0, -18]] }), sway(8, { times: 2, late: 0.15 })],
      armRight: [keys({ angle: [[0, 18]] }), sway(-8, { times: 2, late: 0.15 })],
      ...eyes(blink(0.7, 1.8)),
    }),

    /** Leaps upon the monster; the blow lands at "boss_start". */
    ld_atk: once(
      ATTACK,
      {
        shadow: keys({
          x: [
            [0.3, -34],
            [BLOW, 230, 'quadIn'],
            [BLOW + 0.34, 96],
            [ATTACK - 0.1, 0],
          ],
        }),
        root: charge(1, 230, 130),
        body: tumble(1),
        cape: keys({
          angle: [
            [0.2, 0],
            [0.45, 30],
            [BLOW, 22],
            [BLOW + 0.2, -24],
            [BLOW + 0.45, 10],
            [ATTACK, 0],
          ],
        }),
        ...leaves(0.3, ATTACK, 30),
        ...arms([
          [0, 0],
          [0.28, -30],
          [0.44, 112],
          [BLOW, 86],
          [BLOW + 0.3, 108],
          [ATTACK - 0.08, 0],
        ]),
        ...eyes(wear('eye-happy', BLOW, ATTACK - 0.12)),
        mouth: [wear('mouth-round', 0.1, 0.34), wear('mouth-open', 0.34, ATTACK - 0.1)],
      },
      { boss_start: BLOW },
    ),

    ld_hurt: once(1.1, hurt(1, 1)),
    /** The strong boss pushes harder; it rolls over once and stands again. */
    ld_hurt_boss: once(1.5, {
      ...hurt(1.5, 1.4),
      body: [
        recoil(1, 1.1).body,
        keys({
          stretch: [
            [0.95, 0],
            [1.08, -0.12],
            [1.25, 0.06],
            [1.45, 0],
          ],
        }),
      ],
      mouth: [wear('mouth-round', 0, 1), wear('mouth-open', 1.08, 1.45)],
    }),
  },
});
