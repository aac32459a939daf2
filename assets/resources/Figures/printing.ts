import {
  during,
  figure,
  hop,
  hopShadow,
  keys,
  loop,
  type Motion,
  shake,
  squash,
  sway,
} from '#engine/figures/art';
import { mascotParts, wear } from './parts/mascot.ts';
import { arm, type Bean, eyes, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

const LENGTH = 2.4;
/** When a sheet is out, and when it flies to the pile. */
const OUT = 1.3;
const SLOT = 46;

/** Comes out of the slot from above: only what has left it is to be seen. */
const sheet: Motion = keys({
  scaleY: [
    [0.15, 0],
    [0.5, 0.4, 'sineOut'],
    [0.62, 0.4],
    [0.98, 0.8, 'sineInOut'],
    [1.08, 0.8],
    [OUT, 1, 'sineOut'],
  ],
  y: [
    [OUT + 0.1, 0],
    [LENGTH - 0.45, -26, 'quadIn'],
  ],
  opacity: [
    [0.14, 0],
    [0.15, 1],
    [LENGTH - 0.7, 1],
    [LENGTH - 0.45, 0],
  ],
});

/** Practice sheets come out of the machine, and the bean is delighted with each. */
export default figure({
  parts: {
    ground: { picture: 'Texture/mascot/shadow', x: 70, y: -1, scale: 1.9 },
    ...mascotParts,
    back: { in: 'machine', picture: 'Texture/printing/back', y: 138, anchorY: 0.1 },
    machine: { x: 84, y: 2 },
    housing: { in: 'machine', picture: 'Texture/printing/body', anchorY: 0.06 },
    sheet: { in: 'machine', picture: 'Texture/printing/sheet', y: SLOT, anchorY: 1 },
  } as Parts<Bean | 'ground' | 'machine' | 'back' | 'housing' | 'sheet'>,
  animations: {
    play: loop(LENGTH, {
      machine: [
        during(0.15, 0.55, shake(3, 5)),
        during(0.62, 1, shake(3, 5)),
        during(1.08, OUT, shake(2, 3)),
      ],
      sheet,
      shadow: [keys({ x: [[0, -96]] }), during(OUT, OUT + 0.8, hopShadow(0.3))],
      root: [keys({ x: [[0, -96]] }), during(OUT, OUT + 0.8, hop(46))],
      body: [during(OUT, OUT + 0.8, squash(0.1)), during(0, OUT, sway(2, { times: 2 }))],
      face: keys({
        x: [
          [0, 10],
          [OUT, 12],
          [OUT + 0.3, 4],
          [LENGTH, 10],
        ],
        y: [[0, -2]],
      }),
      ...leaves(OUT + 0.1, LENGTH, 24),
      armLeft: arm(-1, [0, 10], [OUT, 10], [OUT + 0.3, 106, 'backOut'], [OUT + 0.7, 70], [LENGTH, 10]),
      armRight: arm(1, [0, 34], [OUT, 40], [OUT + 0.3, 106, 'backOut'], [OUT + 0.7, 70], [LENGTH, 34]),
      ...eyes(wear('eye-happy', OUT, LENGTH - 0.3)),
      mouth: [wear('mouth-round', 0.5, OUT), wear('mouth-open', OUT, LENGTH - 0.2)],
    }),
  },
});
