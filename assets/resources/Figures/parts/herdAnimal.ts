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
import { blink, character, wear } from './character.ts';
import { type Moves, merge } from './moves.ts';

export type AnimalName = 'chick' | 'pig' | 'cow' | 'dog' | 'duck' | 'sheep';

/** About 90 units wide and high, so that ten stand below each other. */
const SIZE = 0.41;

const isBird = (name: AnimalName) => name === 'chick' || name === 'duck';

/** The parts of an animal that looks to the left; all kinds have the same, but birds two legs and a wing. */
export function animalParts(name: AnimalName, prefix = '', carrier?: string): Record<string, Part<string>> {
  const bird = isBird(name);
  const ball = name === 'chick';
  const shade = '#cdbcc4';
  const legs: Record<string, object> = bird
    ? {
        legFar: { in: 'root', draw: 'leg', at: [0, -36], x: 30, y: 3, tint: shade },
        leg: { in: 'root', draw: 'leg', at: [0, -36], x: -12 },
      }
    : {
        legFar: { in: 'root', draw: 'leg', at: [0, -50], x: -4, y: 5, tint: shade },
        legBackFar: { in: 'root', draw: 'leg', at: [0, -50], x: 88, y: 5, tint: shade },
        leg: { in: 'root', draw: 'leg', at: [0, -50], x: -28 },
        legBack: { in: 'root', draw: 'leg', at: [0, -50], x: 64 },
      };
  const top = ball ? 'body' : 'head';
  const pieces = character<string>(name, {
    shadow: {},
    root: { draw: '' },
    ...legs,
    tail: { in: 'body', at: [94, -90] },
    body: { in: 'root', at: [28, -40] },
    ...(!ball &&
      !bird && { earRight: { in: 'head', draw: 'ear', at: [-100, -170], mirror: true, x: -200 + 104 } }),
    ...(!ball && { head: { in: 'body', at: [-34, -84] } }),
    ...(bird ? { ear: { in: top, at: [-40, -196] } } : { ear: { in: 'head', at: [-100, -170] } }),
    face: { in: top, draw: '', at: [-50, -130] },
    cheeks: { in: 'face', at: [-50, -120] },
    eyes: { in: 'face', at: [-50, -142] },
    muzzle: { in: 'face', at: [-54, -106] },
    ...(bird && { wing: { in: 'body', at: [34, -98] } }),
  });
  const renamed = Object.entries(pieces).map(([key, part]) => [
    prefix + key,
    { ...part, ...(part.in ? { in: prefix + part.in } : carrier && { in: carrier }) },
  ]);
  const all = Object.fromEntries(renamed) as Record<string, Part<string>>;
  return {
    ...all,
    [`${prefix}shadow`]: { ...all[`${prefix}shadow`], scale: SIZE },
    [`${prefix}root`]: { ...all[`${prefix}root`], x: -4, scale: SIZE },
  };
}

/** What each animal does, each in so many seconds. */
export function animalMoves(name: AnimalName) {
  const bird = isBird(name);
  const top = name === 'chick' ? 'body' : 'head';
  const glad = (from: number, to = 99): Moves => ({
    eyes: wear(`${name}/eyes-happy`, from, to),
    muzzle: wear(`${name}/muzzle-open`, from, to),
  });
  const legs = (degrees: number, times = 1): Moves => ({
    leg: sway(degrees, { times }),
    legFar: sway(-degrees, { times }),
    ...(!bird && {
      legBack: sway(-degrees, { times, late: 0.08 }),
      legBackFar: sway(degrees, { times, late: 0.08 }),
    }),
  });
  const hops = (list: readonly (readonly [from: number, to: number, high: number])[]): Moves => {
    const each = (motion: (high: number) => Motion) =>
      list.map(([from, to, high]) => during(from, to, motion(high)));
    const dangle = (degrees: number) => list.map(([from, to]) => during(from + 0.1, to - 0.1, sway(degrees)));
    return {
      shadow: each((high) => hopShadow(Math.min(0.5, high / 90))),
      root: each((high) => hop(high * 0.8)),
      body: each((high) => squash(0.06 + high / 600)),
      leg: dangle(-20),
      legFar: dangle(20),
      ...(!bird && { legBack: dangle(20), legBackFar: dangle(-20) }),
      ...(bird && { wing: list.map(([from, to]) => during(from + 0.08, to, sway(44, { times: 3 }))) }),
    };
  };
  const flap = (from: number, to: number, degrees: number): Moves => ({
    ear: during(from, to, wobble(bird ? degrees * 0.7 : degrees, 3)),
    ...(!bird && { earRight: during(from, to, wobble(-degrees, 3)) }),
    tail: during(from, to, wobble(degrees * 0.9, 4)),
  });
  const run = (happy: boolean): Moves =>
    merge(legs(36), {
      root: [
        (pose, time, length) => {
          pose.y += 11 * Math.abs(Math.sin((2 * Math.PI * time) / length));
        },
      ],
      body: [keys({ angle: [[0, 3]] }), breathe(0.04, { times: 2, late: 0.1 })],
      ...(top === 'head' && { head: sway(4, { times: 2, late: 0.2 }) }),
      ear: sway(bird ? 8 : 14, { times: 2, late: 0.3 }),
      ...(!bird && { earRight: sway(-14, { times: 2, late: 0.3 }) }),
      ...(bird && { wing: [keys({ angle: [[0, 16]] }), sway(24, { times: 2 })] }),
      tail: sway(16, { times: 2, late: 0.4 }),
      ...(happy && glad(0)),
    });

  return {
    run: { seconds: 0.5, moves: run(false) },
    /** Away, full of joy. */
    out: { seconds: 0.44, moves: run(true) },
    /** Drops into its place. */
    in: {
      seconds: 0.75,
      moves: merge(
        {
          root: keys({
            y: [
              [0, 130],
              [0.3, 0, 'quadIn'],
              [0.42, 22, 'quadOut'],
              [0.54, 0, 'quadIn'],
            ],
          }),
          shadow: keys({
            scale: [
              [0, 0.4],
              [0.3, 1],
            ],
          }),
          body: keys({
            stretch: [
              [0, 0.08],
              [0.26, 0.1],
              [0.32, -0.16, 'quadOut'],
              [0.44, 0.06],
              [0.56, -0.05],
              [0.75, 0],
            ],
          }),
        },
        flap(0.28, 0.75, 34),
      ),
    },
    loop: {
      seconds: 3,
      moves: merge({
        body: breathe(0.022, { times: 2 }),
        ...(top === 'head' && { head: sway(2.5, { late: 0.1 }) }),
        tail: sway(9, { times: 2, late: 0.2 }),
        eyes: blink(name, 0.7, 2.2),
        ear: during(1.2, 1.7, wobble(16, 2)),
        ...(bird && { wing: during(1.3, 1.8, sway(20, { times: 2 })) }),
      }),
    },
    /** Somebody calls: it pricks up its ears and jumps to attention. */
    loop_1: {
      seconds: 0.8,
      moves: merge(hops([[0.1, 0.62, 30]]), flap(0.1, 0.8, 30)),
    },
    /** Waits for what comes. */
    loop_2: {
      seconds: 2,
      moves: merge({
        body: [breathe(0.035, { times: 2 })],
        ...(top === 'head' && { head: [sway(3.5)] }),
        tail: sway(18, { times: 4, late: 0 }),
        eyes: blink(name, 1.1),
        ear: sway(4, { times: 2 }),
      }),
    },
    right: {
      seconds: 1.4,
      moves: merge(
        hops([
          [0, 0.66, 78],
          [0.6, 1.2, 52],
        ]),
        flap(0.1, 1.4, 34),
        glad(0.06, 1.3),
      ),
    },
    /** Sits down with a bump, shakes its head and gets up again. */
    wrong: {
      seconds: 1.2,
      moves: merge(
        {
          body: keys({
            angle: [
              [0, 0],
              [0.16, -9, 'backOut'],
              [0.8, -8],
              [1.1, 0],
            ],
            y: [
              [0, 0],
              [0.16, -14, 'quadIn'],
              [0.8, -14],
              [1.05, 0],
            ],
            stretch: [
              [0, 0],
              [0.18, -0.1],
              [0.4, 0],
              [1.1, 0],
            ],
          }),
          leg: keys({
            angle: [
              [0, 0],
              [0.16, -34],
              [0.8, -34],
              [1.05, 0],
            ],
          }),
          [top === 'head' ? 'head' : 'face']: keys({
            angle: [
              [0.24, 0],
              [0.36, 9],
              [0.5, -9],
              [0.64, 7],
              [0.78, -5],
              [0.95, 0],
            ],
          }),
          eyes: wear(`${name}/eyes-oops`, 0.14, 0.86),
        },
        flap(0.2, 1.1, 30),
      ),
    },
    /** Held in the air: it kicks and looks about. */
    drag: {
      seconds: 0.8,
      moves: merge(legs(24, 2), {
        shadow: keys({ opacity: [[0, 0.4]], scale: [[0, 0.7]] }),
        root: [keys({ y: [[0, 16]] }), sway(5)],
        body: [keys({ stretch: [[0, 0.05]] }), breathe(0.02)],
        ear: [keys({ angle: [[0, bird ? 0 : -16]] }), sway(8, { late: 0.2 })],
        ...(!bird && { earRight: [keys({ angle: [[0, 16]] }), sway(-8, { late: 0.2 })] }),
        ...(bird && { wing: sway(34, { times: 3 }) }),
        tail: sway(18, { times: 2 }),
        muzzle: wear(`${name}/muzzle-open`),
      }),
    },
  };
}

/** An animal of a herd. */
export function animal(name: AnimalName) {
  const moves = animalMoves(name);
  const play = (key: keyof typeof moves, how: typeof loop | typeof once) =>
    how(moves[key].seconds, moves[key].moves);
  return figure<string, keyof typeof moves>({
    parts: animalParts(name),
    mix: 0.12,
    awaited: { in: [], loop_1: [], right: [], wrong: [] },
    animations: {
      run: play('run', loop),
      loop: play('loop', loop),
      loop_1: play('loop_1', once),
      loop_2: play('loop_2', loop),
      right: play('right', once),
      wrong: play('wrong', once),
      out: play('out', loop),
      drag: play('drag', loop),
      in: play('in', once),
    },
  });
}
