import thunderFlash from '../../../assets/resources/Figures/thunderFlash.ts';
import { film } from '../film.tsx';

export default film('Figures/thunderFlash', thunderFlash, {
  moments: 6,
  scale: 0.4,
  height: 110,
  ground: 30,
});
