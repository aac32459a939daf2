import type { PicturePath } from '#engine/assets/pictures';
import {
  breathe,
  during,
  figure,
  hop,
  hopShadow,
  type Key,
  keys,
  type Look,
  loop,
  type Motion,
  once,
  type Part,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { blink, character, wear } from './character.ts';
import { type Moves, merge, within } from './moves.ts';

/** Distance of the segments, and the size of what is drawn, by their number: all caterpillars are about 720 long. */
const SIZES: Record<number, [step: number, scale: number]> = {
  3: [164, 1.08],
  4: [133, 0.93],
  5: [111, 0.8],
};

/** How it leaves once its numbers are complete: at 1.5 s, after some joy. */
type Exit = 'crawl' | 'jump' | 'fly';

/**
 * A caterpillar that looks at the child, its head at the left. Segment i carries the place `number_i` for a plate,
 * which lies `aside` to the right of the segment's middle.
 */
export function worm(count: number, exit: Exit, aside = 0) {
  const [step, scale] = SIZES[count]!;
  const seconds = exit === 'crawl' ? 3.9 : 2.9;
  const segments = Array.from({ length: count }, (_, i) => i + 1);
  const tail = `tail${count}`;
  const middle = (count * step) / 2 - 8;
  const x = (i: number) => i * step - middle;
  // Every second segment rides a little higher.
  const lift = (i: number) => (i % 2 ? 0 : 12);

  const parts: Record<string, Part<string>> = { root: {} };
  const add = (suffix: string | number, pieces: Parameters<typeof character<string>>[1]) => {
    for (const [name, part] of Object.entries(character('worm', pieces)))
      parts[`${name}${suffix}`] =
        part.in && part.in !== 'root' ? { ...part, in: `${part.in}${suffix}` } : part;
  };
  for (const i of [...segments].reverse()) {
    const last = i === count;
    add(i, {
      place: { in: 'root', draw: '', x: x(i), scale },
      shadow: { in: 'place' },
      ...(last && { tail: { in: 'body', draw: 'green-tail', at: [70, -90] } }),
      wingBack: { in: 'body', draw: '', at: [0, -140] },
      shoeBack: { in: 'place', draw: 'green-shoe', at: [-12, -34], x: 52, y: 3 },
      shoe: { in: 'place', draw: 'green-shoe', at: [-12, -34], x: -12 },
      body: { in: 'place', draw: 'green-segment', at: [0, -20], y: lift(i) },
    });
    parts[`number_${i}`] = { in: `body${i}`, x: aside, y: 86 };
  }
  add('', {
    neck: { in: 'root', draw: '', x: x(0) - 2, scale: scale * 0.98 },
    headShadow: { in: 'neck', draw: 'shadow' },
    feelerLeft: { in: 'head', draw: 'green-feeler', at: [-34, -206] },
    feelerRight: { in: 'head', draw: 'green-feeler', at: [-34, -206], mirror: true },
    head: { in: 'neck', draw: 'green-head', at: [0, -40], y: 6 },
    face: { in: 'head', draw: '', at: [0, -110], x: -8 },
    cheeks: { in: 'face' },
    mouth: { in: 'face', at: [0, -92] },
    eyes: { in: 'face', at: [0, -128] },
  });
  if (exit === 'fly')
    for (const [name, mirror] of [
      ['wingLeft', true],
      ['wingRight', false],
    ] as const)
      Object.assign(
        parts,
        character('worm', {
          [name]: { draw: 'wing', at: [0, -140], mirror, hidden: true, in: 'wings' },
          wings: { draw: '' },
        }),
      );
  if (exit === 'fly') parts.wings = { in: 'body3', y: 120 };

  const skin = (colour: string): Record<string, Look> =>
    Object.fromEntries(
      Object.entries(parts).flatMap(([name, { picture = '' }]) =>
        picture.includes('/green-')
          ? [[name, { picture: picture.replace('/green-', `/${colour}-`) as PicturePath }]]
          : [],
      ),
    );

  /** The same for each segment, later and later from the head to the tail. */
  const each = (name: string, motion: (i: number) => Motion | Motion[]): Moves =>
    Object.fromEntries(segments.map((i) => [`${name}${i}`, motion(i)]));

  /** Feet and bodies while it crawls on the spot for a whole animation. */
  const crawl = (times: number): Moves => ({
    ...each('body', (i) => [
      keys({ y: [[0, 5]] }),
      (pose, time, length) => {
        const turn = Math.sin(2 * Math.PI * ((time / length) * times - i * 0.2));
        pose.y += 13 * turn;
        pose.scaleY *= 1 + 0.05 * turn;
        pose.scaleX *= 1 - 0.05 * turn;
      },
    ]),
    ...each('shoe', (i) => sway(26, { times, late: i * 0.2 })),
    ...each('shoeBack', (i) => sway(26, { times, late: i * 0.2 + 0.5 })),
    head: [breathe(0.04, { times }), sway(4, { times, late: 0.2 })],
    feelerLeft: sway(13, { times, late: 0.35 }),
    feelerRight: sway(-13, { times, late: 0.4 }),
  });

  const idle = (happy: boolean, lean: number): Moves => ({
    ...each('body', (i) => breathe(happy ? 0.03 : 0.018, { times: 2, late: i * 0.09 })),
    head: [breathe(0.02, { times: 2 }), sway(lean)],
    feelerLeft: sway(7, { times: 2, late: 0.15 }),
    feelerRight: sway(-7, { times: 2, late: 0.22 }),
    [tail]: sway(happy ? 16 : 8, { times: happy ? 4 : 2, late: 0.4 }),
    eyes: blink('worm', 0.9, 2.7, 2.95),
    ...(happy && { mouth: wear('worm/mouth-open') }),
  });

  /** A hop that runs through the body from the head to the tail. */
  const ripple = (from: number, height: number, late = 0.08): Moves => {
    const at = (i: number, ...motions: Motion[]) =>
      during(from + i * late, from + i * late + 0.7, ...motions);
    return {
      ...each('body', (i) => at(i, hop(height), squash(0.13))),
      ...each('shoe', (i) => at(i, hop(height * 0.92))),
      ...each('shoeBack', (i) => at(i, hop(height * 0.92))),
      ...each('shadow', (i) => at(i, hopShadow(0.35))),
      head: at(0, hop(height * 1.15), squash(0.13)),
      headShadow: at(0, hopShadow(0.35)),
      feelerLeft: during(from + 0.1, from + 1.3, wobble(24, 3)),
      feelerRight: during(from + 0.1, from + 1.3, wobble(-24, 3)),
      [tail]: during(from + 0.3, from + 1.4, wobble(26, 3)),
    };
  };
  const glad = (from: number, to: number): Moves => ({
    eyes: wear('worm/eyes-happy', from, to),
    mouth: wear('worm/mouth-open', from, to),
  });
  const away = (from: number, to: number): readonly Key[] => [
    [from, 0],
    [from + 0.22, 26, 'sineOut'],
    [to, -880, 'quadIn'],
  ];
  const leave: Record<Exit, () => Moves> = {
    crawl: () => merge(within(crawl(7), 1.5, 3.9), { root: keys({ x: away(1.5, 3.9) }) }),
    jump: () =>
      merge(ripple(1.35, 150, 0.03), within(crawl(4), 2.05, 2.9), { root: keys({ x: away(2.05, 2.9) }) }),
    fly: () =>
      merge(
        Object.fromEntries(
          ['wingLeft', 'wingRight'].map((name) => [
            name,
            [
              wear('worm/wing', 1.2),
              keys({
                scale: [
                  [1.2, 0],
                  [1.5, 1.25, 'backOut'],
                ],
              }),
              (pose: Parameters<Motion>[0], time: number) => {
                if (time > 1.5) pose.scaleX *= 0.62 + 0.38 * Math.cos((time - 1.5) * 34);
              },
            ],
          ]),
        ),
        each('shadow', () =>
          keys({
            opacity: [
              [1.5, 1],
              [2, 0],
            ],
          }),
        ),
        each('shoe', (i) => during(1.5, 2.9, sway(24, { times: 3, late: i * 0.2 }))),
        each('body', (i) => (pose, time) => {
          const part = Math.max(0, Math.min(1, (time - 1.5) * 3));
          pose.y += part * 12 * Math.sin(time * 13 - i * 0.9);
        }),
        {
          headShadow: keys({
            opacity: [
              [1.5, 1],
              [2, 0],
            ],
          }),
          root: keys({
            x: [
              [1.5, 0],
              [2, 30],
              [2.9, -260, 'quadIn'],
            ],
            y: [
              [1.4, 0],
              [1.55, -8],
              [2.9, 1500, 'quadIn'],
            ],
            angle: [
              [1.6, 0],
              [2.4, -9],
            ],
          }),
        },
      ),
  };

  return figure({
    parts,
    mix: 0.15,
    awaited: { in: [], out: [], right: [], right_1: [], right_2: [] },
    skins: { green: {}, pink: skin('pink'), yellow: skin('yellow') },
    animations: {
      /** Hurries in from the right; when the head stops, each segment runs up to the one before it. */
      in: once(1.4, {
        ...merge(within(crawl(4), 0, 0.95), glad(1, 1.4), {
          head: during(0.9, 1.4, squash(0.1)),
          feelerLeft: during(0.9, 1.4, wobble(30, 2)),
          feelerRight: during(0.9, 1.4, wobble(30, 2)),
        }),
        root: keys({
          x: [
            [0, 900],
            [0.95, -16, 'quadOut'],
            [1.2, 0],
          ],
        }),
        ...each('place', (i) =>
          keys({
            x: [
              [0, i * 16],
              [0.8, i * 16],
              [0.95 + i * 0.05, -9, 'quadIn'],
              [1.12 + i * 0.05, 0, 'backOut'],
            ],
          }),
        ),
      }),
      loop: loop(4, idle(false, 2.5)),
      /** As content as one whose first number is found. */
      loop_1: loop(4, idle(true, 4)),
      loop_2: loop(4, idle(true, -5)),
      right: once(1.5, merge(ripple(0, 62), glad(0.08, 1.4))),
      right_1: once(1.5, merge(ripple(0, 62), glad(0.08, 1.4))),
      /** Twice, and higher. */
      right_2: once(2, merge(ripple(0, 56, 0.06), ripple(0.75, 84, 0.05), glad(0.08, 1.9))),
      out: once(
        seconds,
        merge(ripple(0, 56, 0.05), ripple(0.62, 64, 0.04), glad(0.05, seconds), leave[exit]()),
      ),
    },
  });
}
