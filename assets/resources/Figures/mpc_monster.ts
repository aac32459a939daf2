import {
  breathe,
  drift,
  during,
  figure,
  grow,
  type Key,
  keys,
  loop,
  once,
  type Part,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { blink, character, wear } from './parts/character.ts';
import { type Moves, merge } from './parts/moves.ts';

const parts: Record<string, Part<string>> = {
  root: {},
  ...character<string>('hippo', {
    body: { in: 'root' },
    earLeft: { in: 'head', draw: 'ear', at: [-70, -316] },
    earRight: { in: 'head', draw: 'ear', at: [-70, -316], mirror: true },
    head: { in: 'body', at: [0, -130] },
    eyes: { in: 'head', at: [0, -258] },
    jaw: { in: 'head', at: [0, -120] },
    maw: { in: 'head', at: [0, -134], scaleY: 0.35 },
    snout: { in: 'head', at: [0, -150] },
    cheeks: { in: 'snout', at: [0, -158] },
    pawLeft: { in: 'root', draw: 'paw', at: [-178, 10] },
    pawRight: { in: 'root', draw: 'paw', at: [-178, 10], mirror: true },
    ring: { in: 'root' },
    dropLeft: { in: 'head', draw: 'drop', hidden: true, at: [0, 0], x: -50, y: 50 },
    dropRight: { in: 'head', draw: 'drop', hidden: true, at: [0, 0], x: 50, y: 50 },
  }),
  /** Carries both frames and what is in them. */
  meal: { in: 'root', y: -336 },
  fruit_all: { in: 'meal' },
  npc_frame_1: { in: 'meal', x: -232 },
  npc_frame_2: { in: 'meal', x: 232 },
};

/** Opens the mouth by these keys: 0 shut, 1 as wide as it gets. */
function gape(list: readonly Key[]): Moves {
  const times = (from: number, by: number) =>
    list.map(([at, value, ease]) => [at, from + by * value, ease] as Key);
  return {
    snout: keys({ y: times(0, 58), scaleY: times(1, -0.1) }),
    jaw: keys({ y: times(0, -34), scaleY: times(1, 0.3) }),
    maw: keys({ y: times(0, 34), scaleY: times(1, 3.3) }),
    eyes: keys({ y: times(0, 20) }),
  };
}

/** Only the eyes and ears look out of the water. */
const DIVED = { head: -176, low: 0 };
function dive(list: readonly Key[]): Moves {
  const times = (from: number, to: number) =>
    list.map(([at, value, ease]) => [at, from + (to - from) * value, ease] as Key);
  const gone = keys({ opacity: times(1, DIVED.low), scaleY: times(1, 0.3) });
  return {
    body: keys({ scaleY: times(1, 0.55) }),
    head: keys({ y: times(0, DIVED.head * 0.5), scaleY: times(1, 1.5) }),
    snout: gone,
    jaw: gone,
    maw: gone,
    pawLeft: keys({ opacity: times(1, 0), y: times(0, -20) }),
    pawRight: keys({ opacity: times(1, 0), y: times(0, -20) }),
  };
}

const rest = (times = 2): Moves => ({
  body: breathe(0.014, { times }),
  head: [sway(1.4), drift(0, 3, { times, late: 0.1 })],
  ring: keys({
    scaleX: [
      [0, 1],
      [1, 1.03],
      [2, 1],
      [3, 1.03],
      [4, 1],
    ],
  }),
  earLeft: during(1.5, 2.3, wobble(16, 3)),
  earRight: during(3, 3.7, wobble(-16, 3)),
  eyes: blink('hippo', 0.8, 2.6, 2.84),
});

/** Its paws lie beside the sign that it has brought, instead of on the frames. */
const nearer = (moves: Moves): Moves =>
  merge(moves, {
    pawLeft: keys({ x: [[0, 84]], y: [[0, -8]] }),
    pawRight: keys({ x: [[0, -84]], y: [[0, -8]] }),
  });

const floating: Moves = {
  meal: drift(0, 5, { times: 1 }),
  npc_frame_1: sway(0.7),
  npc_frame_2: sway(-0.7, { late: 0.2 }),
};

/** The frames pop up beside it, with what lies in them. */
const serve: Moves = {
  ring: keys({
    scale: [
      [0, 1],
      [0.25, 1.08, 'quadOut'],
      [0.5, 1],
    ],
  }),
  earLeft: during(0.05, 0.5, wobble(18, 2)),
  earRight: during(0.05, 0.5, wobble(-18, 2)),
  eyes: [wear('hippo/eyes-happy', 0.1, 0.5)],
  meal: keys({
    y: [
      [0, -60],
      [0.1, -60],
      [0.38, 0, 'backOut'],
    ],
  }),
  fruit_all: keys({
    scale: [
      [0, 0],
      [0.1, 0],
      [0.42, 1, 'backOut'],
    ],
  }),
  npc_frame_1: during(0.1, 0.38, grow(0, 1)),
  npc_frame_2: during(0.14, 0.42, grow(0, 1)),
};

/** Leans to a side (-1 left, 1 right), opens wide, and everything flies into its mouth at 0.75 s. */
function eat(side: number) {
  const lean = 13 * side;
  return once(
    2.1,
    merge(
      gape([
        [0, 0],
        [0.16, -0.06],
        [0.42, 1, 'backOut'],
        [0.72, 1],
        [0.84, 0, 'quadIn'],
        [1, 0.2],
        [1.14, 0],
        [1.3, 0.2],
        [1.44, 0],
        [1.58, 0.14],
        [1.7, 0],
      ]),
      {
        body: [
          keys({
            x: [
              [0, 0],
              [0.16, -14 * side],
              [0.46, 40 * side, 'backOut'],
              [0.8, 40 * side],
              [1.2, 0],
            ],
          }),
          during(0.76, 1.2, squash(0.09)),
          during(1.6, 2.1, squash(0.07)),
        ],
        head: keys({
          angle: [
            [0, 0],
            [0.16, lean * 0.3],
            [0.44, -lean, 'backOut'],
            [0.8, -lean],
            [1.15, 0],
          ],
          y: [
            [0, 0],
            [0.16, -12],
            [0.44, 26, 'backOut'],
            [0.8, 0],
            [1.7, 0],
            [1.82, 12],
            [2.05, 0],
          ],
        }),
        snout: keys({
          scaleX: [
            [0.8, 1],
            [0.9, 1.12],
            [1.55, 1.1],
            [1.75, 1],
          ],
        }),
        pawLeft: keys({
          y: [
            [0.1, 0],
            [0.4, 26, 'backOut'],
            [0.85, 0],
          ],
          angle: [
            [0.1, 0],
            [0.4, -16],
            [0.85, 0],
          ],
        }),
        pawRight: keys({
          y: [
            [0.1, 0],
            [0.4, 26, 'backOut'],
            [0.85, 0],
          ],
          angle: [
            [0.1, 0],
            [0.4, 16],
            [0.85, 0],
          ],
        }),
        earLeft: during(0.8, 1.8, wobble(22, 4)),
        earRight: during(0.8, 1.8, wobble(-22, 4)),
        eyes: [wear('hippo/eyes-happy', 0.8, 2.1)],
        meal: keys({
          x: [
            [0, 0],
            [0.4, 0],
            [0.76, 52 * side, 'quadIn'],
          ],
          y: [
            [0, 0],
            [0.22, -16],
            [0.44, 0],
            [0.76, 452, 'quadIn'],
          ],
          scale: [
            [0.44, 1],
            [0.76, 0.06, 'quadIn'],
            [0.77, 0],
          ],
        }),
      },
    ),
    { eat: 0.75 },
  );
}

/** Snaps at the air, gets water up its nose and squirts it out again. */
const miss = merge(
  gape([
    [0, 0],
    [0.2, 0.55, 'backOut'],
    [0.36, 0, 'quadIn'],
    [0.6, 0],
  ]),
  {
    body: during(0.4, 0.9, squash(0.07)),
    head: keys({
      angle: [
        [0.5, 0],
        [0.62, 8],
        [0.78, -8],
        [0.94, 6],
        [1.1, -5],
        [1.3, 0],
      ],
      y: [
        [0, 0],
        [0.2, 12],
        [0.38, -14],
        [0.6, 0],
      ],
    }),
    snout: keys({
      scaleX: [
        [0.4, 1],
        [0.55, 1.1],
        [0.7, 1],
      ],
    }),
    eyes: [wear('hippo/eyes-oops', 0.38, 1.2)],
    earLeft: during(0.5, 1.5, wobble(34, 4)),
    earRight: during(0.5, 1.5, wobble(34, 4)),
    dropLeft: [
      wear('hippo/drop', 0.5, 1.15),
      keys({
        x: [
          [0.5, 0],
          [1.15, -96],
        ],
        y: [
          [0.5, 0],
          [0.78, 130, 'quadOut'],
          [1.15, -90, 'quadIn'],
        ],
        angle: [
          [0.5, 20],
          [1.15, 150],
        ],
        scale: [
          [0.5, 0.5],
          [0.7, 1],
        ],
      }),
    ],
    dropRight: [
      wear('hippo/drop', 0.5, 1.15),
      keys({
        x: [
          [0.5, 0],
          [1.15, 96],
        ],
        y: [
          [0.5, 0],
          [0.78, 130, 'quadOut'],
          [1.15, -90, 'quadIn'],
        ],
        angle: [
          [0.5, -20],
          [1.15, -150],
        ],
        scale: [
          [0.5, 0.5],
          [0.7, 1],
        ],
      }),
    ],
  },
);

const gone: Moves = { meal: keys({ scale: [[0, 0]] }) };
/** Looks around below the water, and comes up. */
const arrive = merge(
  dive([
    [0, 1],
    [1.2, 1],
    [1.5, 0, 'backOut'],
  ]),
  gone,
  {
    head: keys({
      x: [
        [0, 0],
        [0.25, -14],
        [0.5, -14],
        [0.75, 14],
        [1, 14],
        [1.2, 0],
      ],
    }),
    body: during(1.25, 1.85, squash(0.1)),
    ring: keys({
      scale: [
        [0, 0.8],
        [1.2, 0.8],
        [1.45, 1.16, 'quadOut'],
        [1.85, 1],
      ],
    }),
    earLeft: [during(0.35, 0.8, wobble(22, 2)), during(1.4, 1.9, wobble(26, 2))],
    earRight: [during(0.8, 1.2, wobble(-22, 2)), during(1.4, 1.9, wobble(-26, 2))],
    eyes: [wear('hippo/eyes-closed', 1.2, 1.4), wear('hippo/eyes-happy', 1.5, 1.9)],
  },
);

type Played =
  | 'loop_1'
  | 'loop_1_2'
  | 'question_in'
  | 'question_in_2'
  | 'loop_2'
  | 'loop_2_2'
  | 'wrong'
  | 'wrong_2'
  | 'right_less'
  | 'right_equal'
  | 'right_greater'
  | 'win';

/** The hippo in the pond. It carries two frames, and eats them when the child knows which holds more. */
export default figure<string, Played>({
  parts,
  mix: 0.1,
  awaited: {
    question_in: [],
    question_in_2: ['character_in'],
    wrong: ['wrong'],
    wrong_2: ['wrong'],
    right_less: ['eat'],
    right_equal: ['eat'],
    right_greater: ['eat'],
  },
  animations: {
    loop_1: once(1.9, arrive),
    loop_1_2: once(1.9, nearer(arrive)),
    question_in: once(0.5, serve),
    question_in_2: once(0.5, nearer(serve), { character_in: 0.3 }),
    loop_2: loop(4, merge(rest(), floating)),
    loop_2_2: loop(4, nearer(merge(rest(), floating))),
    wrong: once(1.6, miss, { wrong: 0.42 }),
    wrong_2: once(1.6, nearer(miss), { wrong: 0.42 }),
    right_less: eat(1),
    right_equal: eat(0),
    right_greater: eat(-1),
    /** Dances with a full belly. */
    win: loop(
      1.6,
      merge(
        gone,
        {
          body: [drift(16, 0), breathe(0.05, { times: 2 })],
          head: [sway(-7), drift(0, 10, { times: 2, late: 0.1 })],
          pawLeft: [
            keys({
              y: [
                [0, 34],
                [0.4, 70],
                [0.8, 34],
                [1.2, 70],
                [1.6, 34],
              ],
              angle: [
                [0, -20],
                [0.4, -34],
                [0.8, -20],
                [1.2, -34],
                [1.6, -20],
              ],
            }),
          ],
          pawRight: [
            keys({
              y: [
                [0, 70],
                [0.4, 34],
                [0.8, 70],
                [1.2, 34],
                [1.6, 70],
              ],
              angle: [
                [0, 34],
                [0.4, 20],
                [0.8, 34],
                [1.2, 20],
                [1.6, 34],
              ],
            }),
          ],
          earLeft: sway(12, { times: 2 }),
          earRight: sway(-12, { times: 2 }),
          eyes: wear('hippo/eyes-happy'),
        },
        gape([
          [0, 0.5],
          [0.4, 0.3],
          [0.8, 0.5],
          [1.2, 0.3],
          [1.6, 0.5],
        ]),
      ),
    ),
  },
});
