import { during, figure, hop, keys, type Motion, once, squash, swap, sway } from '#engine/figures/art';

const LENGTH = 1.9;
const STARS = [-150, -92, 92, 150] as const;

/** Comes up from below, jumps twice and goes. */
function cheer(kind: 'chick' | 'pig' | 'cow') {
  const star = (side: number, late: number): Motion =>
    keys({
      x: [
        [late, -side * 0.8],
        [late + 0.4, 0, 'cubicOut'],
      ],
      scale: [
        [late, 0],
        [late + 0.3, 1, 'backOut'],
        [LENGTH - 0.35, 1],
        [LENGTH - 0.1, 0],
      ],
      angle: [
        [late, 0],
        [LENGTH, side > 0 ? -150 : 150],
      ],
    });
  return once(LENGTH, {
    rays: keys({
      scale: [
        [0, 0],
        [0.35, 1.1, 'sineOut'],
        [0.5, 1],
        [LENGTH - 0.3, 1],
        [LENGTH, 0],
      ],
      angle: [
        [0, 0],
        [LENGTH, 50, 'linear'],
      ],
    }),
    root: [
      keys({
        y: [
          [0, -190],
          [0.3, 34, 'sineOut'],
          [0.46, 0, 'quadIn'],
          [LENGTH - 0.32, 0],
          [LENGTH - 0.2, 16],
          [LENGTH, -200, 'quadIn'],
        ],
        scale: [
          [0, 0.3],
          [0.3, 1, 'sineOut'],
          [LENGTH - 0.2, 1],
          [LENGTH, 0.2],
        ],
      }),
      during(0.46, 1.04, hop(62)),
      during(0.98, 1.56, hop(50)),
    ],
    animal: [
      swap([0, `Texture/pen/glad-${kind}`]),
      during(0.46, 1.04, squash(0.13), sway(7)),
      during(0.98, 1.56, squash(0.11), sway(-7)),
    ],
    ...Object.fromEntries(STARS.map((x, i) => [`star${i + 1}`, star(x, 0.16 + 0.06 * i)])),
  });
}

/** The counted animal itself is the gladdest of all. */
export default figure({
  parts: {
    rays: { picture: 'Texture/pen/rays', y: 110 },
    root: {},
    animal: { in: 'root', picture: 'Texture/pen/glad-chick', anchorY: 0.05, scale: 1.5 },
    star1: { picture: 'Texture/ui/star', x: STARS[0], y: 96, scale: 0.7 },
    star2: { picture: 'Texture/ui/star', x: STARS[1], y: 236, scale: 0.9 },
    star3: { picture: 'Texture/ui/star', x: STARS[2], y: 246, scale: 0.75 },
    star4: { picture: 'Texture/ui/star', x: STARS[3], y: 104, scale: 0.85 },
  },
  awaited: { chick: [], pig: [], cow: [] },
  animations: { chick: cheer('chick'), pig: cheer('pig'), cow: cheer('cow') },
});
