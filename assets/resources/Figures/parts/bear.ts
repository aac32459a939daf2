import { during, type Key, keys, type Motion, type Part, sway, wobble } from '#engine/figures/art';
import { looks, puppet } from './puppet.ts';

const FOLDER = 'bear';

export const { wear, blink } = looks(FOLDER);

/** The blue bear, 350 high. Turned round, it shows its tail instead of its face. */
export const bearParts = puppet(
  FOLDER,
  { width: 460, height: 460, below: 50 },
  {
    shadow: {},
    root: { picture: '' },
    legLeft: { in: 'root', picture: 'leg', pivot: [-52, 52] },
    legRight: { in: 'root', picture: 'leg', pivot: [-52, 52], mirrored: true },
    body: { in: 'root', pivot: [0, 24] },
    belly: { in: 'body', pivot: [0, 76] },
    tail: { in: 'body', pivot: [0, 58], opacity: 0 },
    scarf: { in: 'body', pivot: [0, 146] },
    end: { in: 'scarf', pivot: [28, 122] },
    earLeft: { in: 'head', picture: 'ear', pivot: [-74, 292] },
    earRight: { in: 'head', picture: 'ear', pivot: [-74, 292], mirrored: true },
    tuft: { in: 'head', pivot: [0, 324] },
    head: { in: 'body', pivot: [0, 164] },
    face: { in: 'head', picture: '', pivot: [0, 210] },
    cheeks: { in: 'face', pivot: [0, 204] },
    muzzle: { in: 'face', pivot: [0, 194] },
    mouth: { in: 'face', pivot: [0, 192] },
    nose: { in: 'face', pivot: [0, 212] },
    eyes: { in: 'face', pivot: [0, 240] },
    armLeft: { in: 'body', picture: 'arm', pivot: [-80, 128] },
    armRight: { in: 'body', picture: 'arm', pivot: [-80, 128], mirrored: true },
  },
);

/** Where the ground lies on its pictures, as an anchor. */
export const GROUND = 50 / 460;

/** Two eyes in the dark, about their middle. */
export const glance = { picture: 'Texture/bear/eyes-dark', anchorY: 290 / 460, opacity: 0 } as const;

/** Parts of a whole that another part carries along. */
export function carried(parts: Record<string, Part<string>>, carrier: string): Record<string, Part<string>> {
  return Object.fromEntries(
    Object.entries(parts).map(([name, part]) => [name, part.in ? part : { ...part, in: carrier }]),
  );
}

export type BearMoves = { [K in keyof typeof bearParts]?: Motion | readonly Motion[] };

/** 0 hangs down, 70 points aside, 120 is up; below 0 it lies before the belly. A raised arm reaches further. */
export function arm(side: 1 | -1, ...list: Key[]): Motion {
  const turn = keys({ angle: list });
  return (pose, time, length) => {
    const before = pose.angle;
    turn(pose, time, length);
    const raised = pose.angle - before;
    pose.angle = before + raised * side;
    const longer = 1 + 0.3 * Math.max(0, Math.min(1, raised / 90));
    pose.scaleX *= longer;
    pose.scaleY *= longer;
  };
}

export const arms = (...list: Key[]): BearMoves => ({
  armLeft: arm(-1, ...list),
  armRight: arm(1, ...list),
});

/** What hangs on it follows a jolt. */
export const jolt = (from: number, to: number, degrees: number): BearMoves => ({
  earLeft: during(from, to, wobble(degrees, 3)),
  earRight: during(from, to, wobble(-degrees, 3)),
  tuft: during(from + 0.04, to, wobble(degrees * 1.3, 3)),
  end: during(from + 0.06, to, wobble(degrees * 1.6, 3)),
});

/** Runs on the spot, so many steps with each foot. */
export function steps(from: number, to: number, times: number, high = 26): BearMoves {
  const foot =
    (late: number): Motion =>
    (pose, time) => {
      if (time < from || time > to) return;
      const round = Math.sin(2 * Math.PI * (((time - from) / (to - from)) * times + late));
      pose.y += high * Math.max(0, round);
      pose.scaleY *= 1 - 0.24 * Math.max(0, round);
    };
  const bob: Motion = (pose, time) => {
    if (time < from || time > to) return;
    pose.y += high * 0.5 * Math.abs(Math.sin(2 * Math.PI * ((time - from) / (to - from)) * times));
  };
  return {
    legLeft: foot(0),
    legRight: foot(0.5),
    root: bob,
    body: during(from, to, sway(5, { times })),
    head: during(from, to, sway(-3, { times, late: 0.1 })),
    armLeft: during(from, to, sway(26, { times })),
    armRight: during(from, to, sway(26, { times })),
    end: during(from, to, sway(20, { times: times * 2, late: 0.2 })),
    earLeft: during(from, to, sway(7, { times: times * 2, late: 0.3 })),
    earRight: during(from, to, sway(-7, { times: times * 2, late: 0.3 })),
    tuft: during(from, to, sway(9, { times: times * 2, late: 0.3 })),
    tail: during(from, to, sway(16, { times })),
  };
}

/** Shows a part from one moment to another only. */
export const shown =
  (from = 0, to = Number.POSITIVE_INFINITY): Motion =>
  (pose, time) => {
    pose.opacity = time >= from && time < to ? 1 : 0;
  };

/** Hides a part from one moment to another. */
export const hidden =
  (from = 0, to = Number.POSITIVE_INFINITY): Motion =>
  (pose, time) => {
    if (time >= from && time < to) pose.opacity = 0;
  };

/** Seconds from its front to its side, and from there to its back. */
const QUARTER = 0.12;

/** Turns on its heel, so quickly that it may have another side afterwards. From the side it is nearly as stout. */
export const heel = (at: number): Motion =>
  keys({
    scaleX: [
      [at - QUARTER, 1],
      [at, 0.8, 'sineIn'],
      [at + QUARTER, 1, 'sineOut'],
    ],
  });

/** What it bears on its front goes round to its side before it is out of sight, and comes from the other one. */
const roundTo =
  (side: number, from: number, to: number): Motion =>
  (pose, time) => {
    const part = Math.max(0, 1 - Math.max(from - time, 0) / QUARTER);
    const back = Math.max(0, 1 - Math.max(time - to, 0) / QUARTER);
    const away = time < from ? part ** 2 : time >= to ? -(back ** 2) : 0;
    pose.x += side * away;
    pose.scaleX *= 1 - 0.5 * Math.abs(away);
  };

/** Shows its back from one moment to another, and its soles if it runs. */
export function turned(
  from: number,
  to = Number.POSITIVE_INFINITY,
  leg: 'leg-back' | 'sole' = 'sole',
): BearMoves {
  const hide = hidden(from, to);
  return {
    face: [hide, roundTo(78, from, to)],
    belly: [hide, roundTo(40, from, to)],
    end: [hide, roundTo(30, from, to)],
    tail: shown(from, to),
    earLeft: wear('ear-back', from, to),
    earRight: wear('ear-back', from, to),
    legLeft: wear(leg, from, to),
    legRight: wear(leg, from, to),
  };
}

/** Where only its head looks out, nothing shows below what it hides behind. */
export const headOnly = (from = 0, to?: number): BearMoves =>
  Object.fromEntries(
    ['legLeft', 'legRight', 'body', 'belly', 'scarf', 'end', 'armLeft', 'armRight'].map((name) => [
      name,
      wear('', from, to),
    ]),
  );
