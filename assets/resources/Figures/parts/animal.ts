import {
  type Animation,
  breathe,
  drift,
  during,
  keys,
  loop,
  type Motion,
  sway,
  wobble,
} from '#engine/figures/art';
import places from '../../Texture/pen/parts.json' with { type: 'json' };
import { faceParts } from './face.ts';
import { blink } from './mascot.ts';
import { bare, pieces } from './pieces.ts';

const piece = pieces('pen', places);
/** One stride of a run, and a quiet while in the pen. */
const RUN = 0.44;
const REST = 3.4;

/** A little cloud behind the feet. */
export function dust(late: number): Motion {
  return (pose, time, length) => {
    const part = (time / length + late) % 1;
    pose.x += 46 * part;
    pose.y += 16 * part;
    pose.scaleX *= 0.4 + 0.8 * part;
    pose.scaleY *= 0.4 + 0.8 * part;
    pose.opacity *= 1 - part;
  };
}

export const noDust = keys({ opacity: [[0, 0]] });

const step = (late: number): Motion[] => [
  sway(38, { late }),
  (pose, time, length) => {
    pose.y += 7 * Math.max(0, Math.sin(2 * Math.PI * (time / length - late - 0.25)));
  },
];

/** The middle between its ears, and of its face. */
const HEAD = -18;

/** Pig and cow are built alike: a large head before a round body on short legs; 150 high, looking to the left. */
export function fourLegged(kind: 'pig' | 'cow') {
  const head = `${kind}-head` as const;
  const body = `${kind}-body` as const;
  const leg = piece(`${kind}-leg`);
  const ear = piece(`${kind}-ear`, head);
  const neck = places[head].pivot;
  const face = kind === 'pig' ? { y: 84 - neck[1]!, scale: 0.62 } : { y: 86 - neck[1]!, scale: 0.6 };
  const other = (part: typeof ear) => ({ ...part, x: 2 * (HEAD - neck[0]!) - part.x!, scaleX: -1 });
  const own = (part: typeof ear) => (kind === 'cow' ? part : bare(part));
  const horn = own(piece('cow-horn', head));
  const { cheekLeft, cheekRight, eyeLeft, eyeRight, mouth } = faceParts;
  return {
    dust1: { picture: 'Texture/pen/dust', x: 50, y: 6 },
    dust2: { picture: 'Texture/pen/dust', x: 50, y: 6 },
    shadow: { picture: 'Texture/mascot/shadow', x: 8, y: -1, scaleX: 0.92, scaleY: 0.7 },
    root: {},
    tail: { in: 'body', ...piece(`${kind}-tail`, body) },
    legFar1: { in: 'root', ...leg, x: -14, tint: '#e8dcdc' },
    legFar2: { in: 'root', ...leg, x: 50, tint: '#e8dcdc' },
    legNear1: { in: 'root', ...leg, x: 6 },
    legNear2: { in: 'root', ...leg, x: 32 },
    body: { in: 'root', ...piece(body) },
    earLeft: { in: 'head', ...ear },
    earRight: { in: 'head', ...other(ear) },
    hornLeft: { in: 'head', ...horn },
    hornRight: { in: 'head', ...other(horn) },
    head: { in: 'body', ...piece(head, body) },
    face: { in: 'head', x: HEAD - neck[0]!, ...face },
    cheekLeft,
    cheekRight,
    eyeLeft,
    eyeRight,
    snout: { in: 'head', ...piece(`${kind}-snout`, head) },
    mouth: { ...mouth, y: kind === 'pig' ? -53 : -63, scale: 0.66 },
    bell: { in: 'head', ...own(piece('cow-bell', head)) },
  } as const;
}

type Limbs =
  | 'dust1'
  | 'dust2'
  | 'root'
  | 'tail'
  | 'legFar1'
  | 'legFar2'
  | 'legNear1'
  | 'legNear2'
  | 'body'
  | 'earLeft'
  | 'earRight'
  | 'head'
  | 'snout'
  | 'mouth'
  | 'eyeLeft'
  | 'eyeRight';

/** Gallops on the spot; the pen carries it along. */
export const gallop: Animation<Limbs> = loop(RUN, {
  dust1: dust(0),
  dust2: dust(0.5),
  root: [drift(0, 5, { late: 0.1 }), breathe(0.05, { late: 0.15 })],
  body: sway(3.5, { late: 0.1 }),
  legNear1: step(0),
  legFar2: step(0.12),
  legFar1: step(0.5),
  legNear2: step(0.62),
  head: [sway(5, { late: 0.35 }), drift(0, 3, { late: 0.3 })],
  earLeft: sway(-16, { late: 0.45 }),
  earRight: sway(16, { late: 0.45 }),
  tail: sway(18, { late: 0.4 }),
});

/** Stands, breathes, chews and wags. */
export const rest: Animation<Limbs> = loop(REST, {
  dust1: noDust,
  dust2: noDust,
  body: breathe(0.018, { times: 2 }),
  head: [sway(2.5, { late: 0.1 }), drift(0, 1.5, { times: 2, late: 0.1 })],
  earLeft: [during(0.6, 1.3, wobble(16, 2)), sway(3, { times: 2 })],
  earRight: [during(2.1, 2.8, wobble(-16, 2)), sway(-3, { times: 2 })],
  tail: during(1, 2.6, sway(16, { times: 4 })),
  snout: during(1.2, 2.4, drift(0, 1.4, { times: 4 })),
  mouth: during(1.2, 2.4, drift(2.5, 0, { times: 3 })),
  eyeLeft: blink(0.5, 2.6),
  eyeRight: blink(0.5, 2.6),
});
