import { figure } from '#engine/figures/art';
import mascot from './mascot.ts';

/** The bean in a straw hat, at work in the orchard. */
export default figure({
  ...mascot,
  parts: { ...mascot.parts, hat: { in: 'body', picture: 'Texture/conveyor/hat', y: 186, angle: -4 } },
});
