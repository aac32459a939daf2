import { firework } from './parts/firework.ts';

/** Golden stars. */
export default firework({
  sparks: ['Texture/effects/spark-gold'],
  stars: ['Texture/effects/star-gold', 'Texture/effects/star-blue'],
});
