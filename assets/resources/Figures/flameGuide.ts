import type { PicturePath } from '#engine/assets/pictures';
import {
  breathe,
  during,
  figure,
  hop,
  hopShadow,
  type Key,
  keys,
  type Motion,
  once,
  type Part,
  squash,
  sway,
} from '#engine/figures/art';
import { blink, mascotParts, wear } from './parts/mascot.ts';
import { arm, type Bean, eyes, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

/** What the bubble shows, one after the other. */
const TOLD = [0.75, 2.25, 3.75, 5.3] as const;
const GONE = 5.7;
const END = 6.1;

const sign = (picture: PicturePath, scale: number): Part<string> => ({
  in: 'bubble',
  picture,
  x: 130,
  y: 104,
  scale,
  opacity: 0,
});

const pop = (nth: 0 | 1 | 2): Motion[] => {
  const [from, to] = [TOLD[nth]!, TOLD[nth + 1]!];
  return [
    (pose, time) => {
      pose.opacity = Math.max(0, Math.min(1, (time - from) * 16, (to - time) * 10));
    },
    keys({
      scale: [
        [from, 0.3],
        [from + 0.22, 1.16, 'backOut'],
        [from + 0.42, 1],
        [to - 0.12, 1],
        [to, 0.6],
      ],
    }),
  ];
};

/** The whole bean comes and goes; in between it stays awake. */
const stage = (jumps: readonly number[]) => ({
  shadow: [
    keys({
      scale: [
        [0, 0],
        [0.3, 1],
        [GONE, 1],
        [END - 0.05, 0],
      ],
    }),
    ...jumps.map((at) => during(at, at + 0.66, hopShadow(0.3))),
  ],
  root: [
    keys({
      scale: [
        [0, 0],
        [0.28, 1.1, 'backOut'],
        [0.45, 1],
        [GONE, 1],
        [GONE + 0.12, 1.08],
        [END - 0.05, 0, 'quadIn'],
      ],
    }),
    ...jumps.map((at) => during(at, at + 0.66, hop(42))),
  ],
  body: [
    breathe(0.02, { times: 4 }),
    sway(1.6, { times: 3 }),
    ...jumps.map((at) => during(at, at + 0.66, squash(0.1))),
  ],
  bubble: keys({
    scale: [
      [0.45, 0],
      [0.72, 1.08, 'backOut'],
      [0.9, 1],
      [TOLD[3], 1],
      [TOLD[3] + 0.2, 0, 'quadIn'],
    ],
  }),
});

/** Both arms by turns: 0 hangs down, 110 is up. */
const points = (...list: Key[]) => ({ armRight: arm(1, ...list) });

/** Tells a child about its flame, in pictures beside the voice, and leaves by itself. */
export default figure({
  parts: {
    bubble: { picture: 'Texture/flame/bubble', x: 84, y: 100, anchorX: 0.06, anchorY: 0.06 },
    burning: sign('Texture/flame/day-burning', 1.5),
    out: sign('Texture/flame/day-out', 1.4),
    pencil: sign('Texture/school/pencil', 1.1),
    calendar: sign('Texture/school/calendar', 1.1),
    star: sign('Texture/ui/star', 1.2),
    ...mascotParts,
  } as Parts<Bean | 'bubble' | 'burning' | 'out' | 'pencil' | 'calendar' | 'star'>,
  awaited: { have_record: [], no_record: [] },
  animations: {
    /** It burns: come back every day. */
    have_record: once(END, {
      ...stage([0.85, 3.9, 4.6]),
      burning: pop(0),
      calendar: pop(1),
      star: pop(2),
      ...points(
        [0.4, 20],
        [0.85, 108, 'backOut'],
        [1.6, 100],
        [2, 40],
        [2.4, 88, 'backOut'],
        [3.5, 80],
        [3.95, 110, 'backOut'],
        [5.2, 104],
        [5.5, 20],
      ),
      armLeft: arm(
        -1,
        [0.4, 12],
        [0.85, 104, 'backOut'],
        [1.6, 96],
        [2.1, 10],
        [3.6, 14],
        [3.95, 108, 'backOut'],
        [5.2, 102],
        [5.5, 16],
      ),
      ...leaves(0.9, 2.2, 22),
      eyeLeft: [blink(2.5, 3.3), wear('eye-happy', 0.8, 1.9), wear('eye-happy', 3.9, 5.4)],
      eyeRight: [blink(2.5, 3.3), wear('eye-happy', 0.8, 1.9), wear('eye-happy', 3.9, 5.4)],
      mouth: [
        wear('mouth-open', 0.8, 1.9),
        wear('mouth-round', 2.35, 2.6),
        wear('mouth-open', 2.75, 3.1),
        wear('mouth-open', 3.9, 5.5),
      ],
    }),
    /** It is out: practise, and it burns. */
    no_record: once(END, {
      ...stage([3.9, 4.6]),
      out: pop(0),
      pencil: pop(1),
      burning: pop(2),
      ...points(
        [0.4, 10],
        [1, 16],
        [2, 18],
        [2.4, 90, 'backOut'],
        [2.7, 78],
        [3, 90],
        [3.5, 80],
        [3.95, 110, 'backOut'],
        [5.2, 104],
        [5.5, 20],
      ),
      armLeft: arm(
        -1,
        [0.4, 10],
        [0.9, 26],
        [1.9, 24],
        [2.3, 12],
        [3.6, 14],
        [3.95, 108, 'backOut'],
        [5.2, 102],
        [5.5, 16],
      ),
      ...leaves(3.95, 5.3, 22),
      ...eyes(blink(1.5, 3.1), wear('eye-happy', 3.9, 5.4)),
      mouth: [
        wear('mouth-round', 0.8, 1.5),
        wear('mouth-open', 2.4, 2.7),
        wear('mouth-round', 2.85, 3.05),
        wear('mouth-open', 3.9, 5.5),
      ],
    }),
  },
});
