import { breathe, drift, figure, keys, loop, type Motion, sway } from '#engine/figures/art';
import places from '../Texture/farm/parts.json' with { type: 'json' };
import { faceParts } from './parts/face.ts';
import { blink, wear } from './parts/mascot.ts';
import { bare, pieces } from './parts/pieces.ts';

const piece = pieces('farm', places);

/** Turns on and on; to the left as it drives. */
function roll(rounds: number): Motion {
  return (pose, time, length) => {
    pose.angle += (360 * rounds * time) / length;
  };
}

/** A little cloud out of the pipe. */
function puff(late: number): Motion {
  return (pose, time, length) => {
    const part = (time / length + late) % 1;
    pose.x += 44 * part;
    pose.y += 70 * part;
    pose.scaleX *= 0.3 + 0.9 * part;
    pose.scaleY *= 0.3 + 0.9 * part;
    pose.opacity *= part < 0.15 ? part / 0.15 : 1 - (part - 0.15) / 0.85;
  };
}

/** A leaf thrown up by the reel. */
function snip(late: number, x: number, y: number): Motion {
  return (pose, time, length) => {
    const part = (time / length + late) % 1;
    pose.x += x * part;
    pose.y += 4 * y * part * (1 - part);
    pose.angle += 300 * part;
    pose.opacity *= part < 0.7 ? 1 : (1 - part) / 0.3;
  };
}

/** Everything that shakes and turns while it drives; loops of 1.2 s. */
const drive = {
  truck: [drift(0, 3, { times: 4 }), sway(0.8, { times: 2 }), breathe(0.008, { times: 4 })],
  load: [drift(0, 4, { times: 3, late: 0.3 }), sway(0.8, { times: 2, late: 0.4 })],
  cart: drift(0, 2, { times: 4, late: 0.25 }),
  board: [drift(0, 2, { times: 4, late: 0.25 }), sway(0.5, { times: 2, late: 0.2 })],
  wheelBig: roll(1),
  wheelLeft: roll(2),
  wheelRight: roll(2),
  puff1: puff(0),
  puff2: puff(0.5),
  eyeLeft: blink(0.5),
  eyeRight: blink(0.5),
};

/** Comes from the right with its reel first; 630 long. The cart shows what it harvests. */
export default figure({
  parts: {
    puff1: { picture: 'Texture/farm/puff', x: 312, y: 252 },
    puff2: { picture: 'Texture/farm/puff', x: 312, y: 252 },
    cart: piece('cart'),
    load: bare(piece('load-hlb')),
    board: piece('board'),
    wheelLeft: piece('wheel-small'),
    wheelRight: { ...piece('wheel-small'), x: 562 },
    truck: piece('truck'),
    face: { in: 'truck', x: 190 - 230, y: 176 - 48, scale: 0.92 },
    ...faceParts,
    arm: piece('arm'),
    reel: piece('reel'),
    wheelBig: piece('wheel-big'),
    snip1: { picture: 'Texture/farm/snip', x: 60, y: 100 },
    snip2: { picture: 'Texture/farm/snip', x: 84, y: 96 },
    snip3: { picture: 'Texture/farm/snip', x: 40, y: 90, scale: 0.8 },
  },
  skins: {
    default: {},
    bc: { load: { picture: 'Texture/farm/load-bc' } },
    hlb: { load: { picture: 'Texture/farm/load-hlb' } },
    zlb: { load: { picture: 'Texture/farm/load-zlb' } },
  },
  animations: {
    /** Drives without cutting. */
    normal: loop(1.2, {
      ...drive,
      snip1: keys({ opacity: [[0, 0]] }),
      snip2: keys({ opacity: [[0, 0]] }),
      snip3: keys({ opacity: [[0, 0]] }),
    }),

    /** Harvests. */
    end: loop(1.2, {
      ...drive,
      reel: roll(1),
      arm: drift(0, 2, { times: 4 }),
      mouth: wear('mouth-open'),
      snip1: snip(0, -40, 70),
      snip2: snip(0.35, 30, 90),
      snip3: snip(0.7, -14, 110),
    }),
  },
});
