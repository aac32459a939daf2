import type { PicturePath } from '#engine/assets/pictures';
import { breathe, figure, loop, type Motion, type Part, sway } from '#engine/figures/art';

const LENGTH = 4.8;
const BADGES: readonly [picture: PicturePath, x: number, y: number, scale: number][] = [
  ['Texture/achievementBadge/1-7', -214, 6, 0.62],
  ['Texture/achievementBadge/25', 214, 6, 0.62],
  ['Texture/achievementBadge/13', 0, 38, 0.82],
];

/** Rises out of the pages, floats for a while and slips back. */
const float =
  (late: number): Motion =>
  (pose, time) => {
    const round = (2 * Math.PI * time) / LENGTH;
    const lift = Math.sin(round - late);
    pose.y += 9 * lift;
    pose.angle += 3.5 * Math.sin(round * 2 - late);
    const size = 1 + 0.035 * lift;
    pose.scaleX *= size;
    pose.scaleY *= size;
  };

/** The way to the album of badges. */
export default figure<string, 'loop'>({
  parts: {
    card: { picture: 'Texture/achievements/card-book' },
    light: { picture: 'Texture/ui/burst', y: 10, scale: 0.95 },
    album: { picture: 'Texture/achievements/album', y: -126, anchorY: 0.02, scale: 0.9 },
    ...Object.fromEntries(
      BADGES.map(([picture, x, y, scale], i): [string, Part] => [`badge${i}`, { picture, x, y, scale }]),
    ),
    star: { in: 'badge2', picture: 'Texture/ui/star', y: -83, scale: 0.46 },
  },
  animations: {
    loop: loop(LENGTH, {
      light: (pose, time) => {
        pose.angle += (60 * time) / LENGTH;
      },
      album: [breathe(0.015, { times: 2 }), sway(0.7)],
      ...Object.fromEntries(BADGES.map((_, i) => [`badge${i}`, float(i * 2.1)])),
    }),
  },
});
