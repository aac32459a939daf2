import type { PicturePath } from '#engine/assets/pictures';
import { breathe, during, figure, hop, keys, type Motion, once, sway } from '#engine/figures/art';
import { blink, mascotParts, wear } from './parts/mascot.ts';
import { arm, type Bean, eyes, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

/** When the bird sits. */
const LANDING = 0.62;
const SONGS = [1.1, 1.34, 1.58] as const;
const quiet: PicturePath = 'Texture/party/bird-quiet';
const sings: PicturePath = 'Texture/party/bird-sings';

const song: Motion = Object.assign(
  ((pose, time) => {
    if (SONGS.some((at) => time >= at && time < at + 0.17)) pose.picture = sings;
  }) as Motion,
  { pictures: [sings] },
);

const note =
  (from: number, aside: number): Motion =>
  (pose, time) => {
    const part = (time - from) / 0.7;
    if (part <= 0 || part >= 1) return;
    pose.opacity = Math.min(1, part * 6, (1 - part) * 3);
    pose.x += aside * part;
    pose.y += 110 * part;
    pose.angle += 20 * Math.sin(part * 7);
  };
const hidden = { picture: 'Texture/party/note', y: 320, opacity: 0 } as const;

/** A little bird lands on the bean's head and sings. */
export default figure({
  parts: {
    ...mascotParts,
    bird: { in: 'body', picture: quiet, x: 4, y: 196, anchorY: 0.2, scale: 0.95 },
    note1: { ...hidden, x: 70 },
    note2: { ...hidden, x: -60 },
    note3: { ...hidden, x: 60 },
  } as Parts<Bean | 'bird' | `note${1 | 2 | 3}`>,
  awaited: { play: [] },
  animations: {
    play: once(2, {
      root: keys({
        y: [
          [0, -420],
          [0.28, 20, 'quadOut'],
          [0.4, 0],
        ],
      }),
      body: [
        keys({
          stretch: [
            [LANDING - 0.02, 0],
            [LANDING + 0.08, -0.12, 'quadOut'],
            [LANDING + 0.26, 0.05],
            [LANDING + 0.42, 0],
          ],
        }),
        during(1, 2, sway(7, { times: 2 })),
        breathe(0.012, { times: 3 }),
      ],
      face: keys({
        y: [
          [0.3, 0],
          [0.5, 10],
          [1.9, 9],
        ],
        x: [
          [0.3, 0],
          [0.46, 9],
          [LANDING + 0.1, 0],
        ],
      }),
      ...leaves(LANDING, 1.6, 34),
      bird: [
        keys({
          x: [
            [0.2, 470],
            [LANDING, 0, 'sineOut'],
          ],
          y: [
            [0.2, 250],
            [LANDING - 0.1, 40, 'sineOut'],
            [LANDING, 0, 'quadIn'],
          ],
          angle: [
            [0.2, 24],
            [LANDING, 0],
          ],
          stretch: [
            [LANDING, 0],
            [LANDING + 0.08, -0.16],
            [LANDING + 0.24, 0],
          ],
        }),
        ...SONGS.map((at) => during(at - 0.03, at + 0.2, hop(20))),
        song,
      ],
      armLeft: arm(-1, [0, 0], [1, 10], [1.25, 62], [1.5, 40], [1.75, 64], [2, 40]),
      armRight: arm(1, [0, 0], [1, 10], [1.25, 40], [1.5, 64], [1.75, 40], [2, 62]),
      ...eyes(blink(0.72), wear('eye-happy', 1.06)),
      mouth: [wear('mouth-round', 0.42, 0.9), wear('mouth-open', 1.06)],
      note1: note(SONGS[0], 70),
      note2: note(SONGS[1], -80),
      note3: note(SONGS[2], 50),
    }),
  },
});
