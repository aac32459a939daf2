import { figure, hop, hopShadow, once, squash, sway } from '#engine/figures/art';
import mascot from './mascot.ts';

/** The bean beside the level to play. */
export default figure({
  parts: mascot.parts,
  mix: 0.18,
  awaited: { in: [], click: [] },
  animations: {
    /** Two hops, while its node moves on to the next level. */
    in: once(0.8, {
      shadow: hopShadow(0.4),
      root: hop(70),
      body: squash(0.12),
      armLeft: sway(-30),
      armRight: sway(30),
      leafLeft: sway(16),
      leafRight: sway(-16),
    }),
    play: mascot.animations.point,
    click: mascot.animations.joy,
  },
});
