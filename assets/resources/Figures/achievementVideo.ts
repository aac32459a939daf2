import { breathe, drift, figure, keys, loop, type Motion, sway } from '#engine/figures/art';
import { blink, mascotParts, wear } from './parts/mascot.ts';
import { arm, type Bean, eyes } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

const LENGTH = 4;
const BEAN = { x: 212, y: -112, scale: 0.8 };

/** Floats up from the television. */
const note =
  (late: number): Motion =>
  (pose, time) => {
    const part = (time / LENGTH + late) % 1;
    pose.y += 92 * part;
    pose.x += 16 * Math.sin(part * 8);
    pose.angle += 12 * Math.sin(part * 7);
    pose.opacity = Math.min(1, part * 8, (1 - part) * 3);
  };

/** The way to the teaching videos: the bean watches how sums are done. */
export default figure({
  parts: {
    card: { picture: 'Texture/achievements/card-video' },
    note1: { picture: 'Texture/party/note', x: 52, y: 30, scale: 0.8 },
    note2: { picture: 'Texture/party/note', x: 82, y: 20, scale: 0.65 },
    tv: { picture: 'Texture/achievements/tv', x: -118, y: -112, anchorY: 0.02 },
    play: { in: 'tv', picture: 'Texture/achievements/play', x: 96, y: 52 },
    ...mascotParts,
    shadow: { ...mascotParts.shadow, ...BEAN },
    root: BEAN,
  } as Parts<Bean | 'card' | 'note1' | 'note2' | 'tv' | 'play'>,
  animations: {
    loop: loop(LENGTH, {
      tv: [sway(1.2, { times: 2 }), breathe(0.012, { times: 4 })],
      play: keys({
        scale: [
          [0, 1],
          [0.5, 1.09],
          [1, 1],
          [2, 1],
          [2.5, 1.09],
          [3, 1],
        ],
      }),
      note1: note(0),
      note2: note(0.5),
      body: [sway(4, { times: 2, late: 0.05 }), breathe(0.025, { times: 4 })],
      face: keys({ x: [[0, -7]] }),
      stem: sway(6, { times: 2, late: 0.15 }),
      leafLeft: sway(10, { times: 4, late: 0.25 }),
      leafRight: sway(-10, { times: 4, late: 0.3 }),
      footRight: drift(0, 4, { times: 4 }),
      armLeft: arm(-1, [0, 70], [0.5, 84], [1, 70], [1.5, 84], [2, 70], [2.6, 20], [3.4, 24], [4, 70]),
      armRight: arm(1, [0, 16], [1, 22], [2, 16], [2.7, 64], [3.2, 58], [4, 16]),
      ...eyes(blink(0.9, 3.5), wear('eye-happy', 1.7, 2.6)),
      mouth: wear('mouth-open', 1.6, 3.1),
    }),
  },
});
