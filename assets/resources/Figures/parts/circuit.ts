import { during, figure, grow, keys, loop, type Motion, once, shake, wobble } from '#engine/figures/art';
import { wear } from './character.ts';
import { type Moves, merge } from './moves.ts';

/** Height of a wire, on which the lamp stands. */
const WIRE = 150;
const turning: Motion = (pose, time, length) => {
  pose.angle += (30 * time) / length;
};

/** The current jumps off to all sides. */
const sparks: Moves = Object.fromEntries(
  [-1, 0, 1].map((side, i) => [
    `bolt${i}`,
    [
      wear('circuit/bolt', 0.04 * i, 0.6),
      during(
        0.04 * i,
        0.6,
        keys({
          x: [
            [0, 0],
            [0.5, 74 * side, 'quadOut'],
          ],
          y: [
            [0, 0],
            [0.5, side ? 10 : 62, 'quadOut'],
          ],
          scale: [
            [0, 0.4],
            [0.2, 1],
            [0.55, 0.2],
          ],
          angle: [
            [0, 0],
            [0.5, -34 * side],
          ],
        }),
      ),
    ],
  ]),
);

/** A wire from below up to a lamp, or just a wire. */
export function circuit(hasLamp: boolean) {
  const lamp = (moves: Moves): Moves => (hasLamp ? moves : {});
  const live = merge(
    { wire: wear('circuit/wire-live') },
    lamp({ lamp: wear('circuit/lamp-live'), rays: [wear('herd/rays'), turning] }),
  );
  return figure<string, 'loop' | 'right' | 'live' | 'wrong' | 'end'>({
    parts: {
      ...(hasLamp && { rays: { y: WIRE + 130, scale: 0.95 } }),
      wire: { picture: 'Texture/circuit/wire', y: WIRE / 2 },
      ...(hasLamp && { lamp: { picture: 'Texture/circuit/lamp', y: WIRE - 8, anchorY: 0 } }),
      ...Object.fromEntries([0, 1, 2].map((i) => [`bolt${i}`, { y: WIRE / 2 }])),
    },
    mix: 0.05,
    awaited: { right: [], wrong: [], end: [] },
    animations: {
      /** No current. */
      loop: loop(2, {}),
      right: once(
        0.9,
        merge(
          { wire: [wear('circuit/wire-live', 0.1), during(0, 0.3, wobble(5, 2))] },
          lamp({
            lamp: [wear('circuit/lamp-live', 0.3), during(0.3, 0.8, grow(0.86, 1))],
            rays: [wear('herd/rays', 0.3), during(0.3, 0.7, grow(0.2, 1))],
          }),
        ),
      ),
      live: loop(6, live),
      wrong: once(
        0.8,
        merge(sparks, { wire: during(0, 0.6, shake(8, 4)) }, lamp({ lamp: during(0, 0.7, wobble(7, 3)) })),
      ),
      /** The last one of a level: it can't stop shining. */
      end: once(
        1.5,
        merge(
          live,
          lamp({
            lamp: [0, 0.5, 1].map((at) => during(at, at + 0.5, grow(0.84, 1))),
            rays: [during(0, 0.75, grow(0.8, 1.1)), during(0.75, 1.5, grow(1.1, 1))],
          }),
        ),
      ),
    },
  });
}
