import { during, figure, hop, hopShadow, keys, once, squash, sway } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { mascotParts, wear } from './parts/mascot.ts';
import { arms, type Bean, eyes, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

const confetti = burst('confetti', {
  pictures: [
    'Texture/art/confetti-a',
    'Texture/art/confetti-b',
    'Texture/art/confetti-c',
    'Texture/effects/star-gold',
  ],
  count: 14,
  reach: 280,
  from: 0.78,
  to: 2,
  y: 200,
  turn: 10,
  round: 160,
  fall: 240,
});

const path = keys({
  x: [
    [0, -620],
    [0.5, 20, 'sineOut'],
    [0.64, 0],
  ],
});

/** Runs in and cheers. */
export default figure({
  parts: { ...mascotParts, ...confetti.parts } as Parts<Bean>,
  awaited: { play: [] },
  animations: {
    play: once(2, {
      shadow: [path, during(0.56, 1.3, hopShadow(0.45)), during(1.28, 1.86, hopShadow(0.3))],
      root: [path, during(0.56, 1.3, hop(150)), during(1.28, 1.86, hop(70))],
      body: [
        during(0, 0.5, sway(6, { times: 3 })),
        keys({
          angle: [
            [0, -14],
            [0.42, -12],
            [0.6, 9],
            [0.74, 0],
          ],
        }),
        during(0.56, 1.3, squash(0.15)),
        during(1.28, 1.86, squash(0.11)),
      ],
      footLeft: [during(0, 0.52, sway(38, { times: 4 })), during(0.56, 1.3, sway(-18))],
      footRight: [during(0, 0.52, sway(-38, { times: 4 })), during(0.56, 1.3, sway(18))],
      ...leaves(0.5, 2, 30),
      ...arms(
        [0, 30],
        [0.3, 10],
        [0.5, 30],
        [0.66, -24],
        [0.82, 112, 'backOut'],
        [1.1, 84],
        [1.3, 60],
        [1.46, 112],
        [1.75, 90],
        [2, 100],
      ),
      ...eyes(wear('eye-happy', 0.7)),
      mouth: wear('mouth-open', 0.2),
      ...confetti.moves,
    }),
  },
});
