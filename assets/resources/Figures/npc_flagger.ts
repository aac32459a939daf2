import { figure } from '#engine/figures/art';
import mascot from './mascot.ts';

/** The bean at the road, with a flag in its hand. */
export default figure({
  ...mascot,
  parts: {
    ...mascot.parts,
    flag: {
      in: 'armRight',
      picture: 'Texture/road/flag',
      x: -38,
      y: -22,
      anchorX: 0.12,
      anchorY: 0.2,
      scaleX: -1,
    },
  },
});
