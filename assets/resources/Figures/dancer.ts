import {
  breathe,
  drift,
  during,
  figure,
  hop,
  hopShadow,
  keys,
  loop,
  type Motion,
  once,
  squash,
  sway,
} from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { mascotParts, wear } from './parts/mascot.ts';
import { arm, type Bean, eyes, held, leaves, type Moves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

const confetti = burst('confetti', {
  pictures: [
    'Texture/art/confetti-a',
    'Texture/art/confetti-b',
    'Texture/art/confetti-c',
    'Texture/art/confetti-d',
  ],
  count: 16,
  reach: 330,
  from: 0.55,
  to: 2.1,
  y: 150,
  turn: 14,
  round: 152,
  fall: 330,
  scale: 0.9,
});
const note = (x: number) => ({ picture: 'Texture/party/note', x, y: 170, opacity: 0 }) as const;
const parts = {
  ...mascotParts,
  maracaLeft: held('Texture/party/maraca-red', 'armLeft', 0.74),
  maracaRight: held('Texture/party/maraca-blue', 'armRight', 0.74),
  note1: note(-130),
  note2: note(130),
  ...confetti.parts,
} as Parts<Bean | 'note1' | 'note2'>;

/** Floats up beside it. */
const float =
  (from: number, aside: number): Motion =>
  (pose, time) => {
    const part = (time - from) / 0.9;
    if (part <= 0 || part >= 1) return;
    pose.opacity = Math.min(1, part * 6, (1 - part) * 3);
    pose.x += aside * part + 10 * Math.sin(part * 8);
    pose.y += 110 * part;
    pose.angle += 14 * Math.sin(part * 7);
  };

/** Steps from one foot to the other to the beat, so many times. */
const steps = (beats: number): Moves => ({
  root: drift(26, 0, { times: beats / 2 }),
  shadow: drift(26, 0, { times: beats / 2 }),
  body: [sway(-9, { times: beats / 2, late: 0.04 }), breathe(0.06, { times: beats })],
  face: drift(6, 0, { times: beats / 2 }),
  footLeft: keyStep(beats, 0),
  footRight: keyStep(beats, 0.5),
  stem: sway(10, { times: beats / 2, late: 0.12 }),
  leafLeft: sway(14, { times: beats, late: 0.2 }),
  leafRight: sway(-14, { times: beats, late: 0.25 }),
});

function keyStep(beats: number, late: number): Motion {
  return (pose, time, length) => {
    const part = ((time / length) * (beats / 2) + late) % 1;
    if (part < 0.5) pose.y += 20 * Math.sin(part * 2 * Math.PI);
  };
}

const DANCE = 1.5;
/** Height of the bean's middle. */
const MIDDLE = 110;

/** The whole bean turns head over heels, high up, about its middle. */
const somersault =
  (from: number, to: number): Motion =>
  (pose, time) => {
    const part = (time - from) / (to - from);
    if (part <= 0 || part >= 1) return;
    const turn = 2 * Math.PI * part;
    pose.x += MIDDLE * Math.sin(turn);
    pose.y += MIDDLE * (1 - Math.cos(turn));
    pose.angle += 360 * part;
  };

/** Celebrates a won level: lands with its rattles, turns a somersault, and dances on. */
export default figure({
  parts,
  mix: 0.16,
  awaited: { play: [] },
  animations: {
    play: once(2.3, {
      shadow: [during(0.4, 1.1, hopShadow(0.4)), during(1.6, 2.2, hopShadow(0.3))],
      root: [during(0.4, 1.1, hop(150)), somersault(0.54, 0.9), during(1.6, 2.2, hop(60))],
      body: [
        keys({
          stretch: [
            [0, 0.16],
            [0.3, 0.06],
            [0.48, -0.16, 'quadOut'],
            [0.6, 0],
          ],
        }),
        during(0.4, 1.1, squash(0.12)),
        during(1.6, 2.2, squash(0.1)),
        during(1.1, 1.6, sway(12)),
      ],
      ...leaves(0.9, 2.2, 30),
      armLeft: arm(
        -1,
        [0, 108],
        [0.4, 70],
        [0.6, 112],
        [1, 84],
        [1.2, 112],
        [1.4, 76],
        [1.6, 108],
        [2, 80],
        [2.3, 96],
      ),
      armRight: arm(
        1,
        [0, 108],
        [0.4, 70],
        [0.6, 112],
        [1, 84],
        [1.2, 76],
        [1.4, 112],
        [1.6, 80],
        [2, 110],
        [2.3, 96],
      ),
      ...eyes(wear('eye-happy')),
      mouth: wear('mouth-open'),
      ...confetti.moves,
    }),
    end: loop(DANCE * 2, {
      ...steps(8),
      armLeft: arm(
        -1,
        [0, 96],
        [0.375, 70],
        [0.75, 112],
        [1.125, 70],
        [1.5, 112],
        [1.875, 70],
        [2.25, 112],
        [2.625, 70],
        [3, 96],
      ),
      armRight: arm(
        1,
        [0, 96],
        [0.375, 112],
        [0.75, 70],
        [1.125, 112],
        [1.5, 70],
        [1.875, 112],
        [2.25, 70],
        [2.625, 112],
        [3, 96],
      ),
      ...eyes(wear('eye-happy', 0.7, 2.3)),
      mouth: wear('mouth-open'),
      note1: [float(0.2, -50), float(1.7, -70)],
      note2: [float(0.9, 60), float(2.05, 40)],
    }),
  },
});
