import { firework } from './parts/firework.ts';

/** A flower of many colours. */
export default firework({
  sparks: ['Texture/effects/spark-pink', 'Texture/effects/spark-blue'],
  stars: ['Texture/effects/star-pink'],
});
