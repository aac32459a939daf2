import { breathe, during, fade, figure, grow, keys, loop, once, shake } from '#engine/figures/art';
import { wear } from './character.ts';

/** Where a herd stands; its rim tells whether it was the right one. */
export const pasture = figure({
  parts: {
    root: {},
    land: { in: 'root', picture: 'Texture/herd/pasture' },
    badge: { in: 'root', y: 528 },
  },
  mix: 0.08,
  awaited: { in: [], right: [], wrong: [], out: [] },
  animations: {
    in: once(0.45, { land: [fade(0, 1, 'quadOut'), grow(0.96, 1)] }),
    loop: loop(3, { land: breathe(0.003) }),
    right: once(1, {
      land: wear('herd/pasture-right', 0.05),
      badge: [wear('art/badge-right', 0.1), during(0.1, 0.45, grow(0, 2.2))],
      root: keys({
        scale: [
          [0, 1],
          [0.12, 0.985],
          [0.3, 1.02],
          [0.5, 1],
        ],
      }),
    }),
    wrong: once(0.9, {
      land: wear('herd/pasture-wrong', 0.03, 0.85),
      badge: [wear('art/badge-wrong', 0.05, 0.85), during(0.05, 0.35, grow(0, 2.2))],
      root: during(0, 0.7, shake(12, 3)),
    }),
    out: once(0.35, { land: fade(1, 0) }),
  },
});
