import { firework } from './parts/firework.ts';

/** The bean looks out of it. */
export default firework({
  sparks: ['Texture/effects/spark-green', 'Texture/effects/spark-gold'],
  stars: ['Texture/effects/star-gold'],
  heart: 'Texture/dialog/mung-happy',
});
