import thunderCloud from '../../../assets/resources/Figures/thunderCloud.ts';
import { film } from '../film.tsx';

export default film('Figures/thunderCloud', thunderCloud, {
  moments: 6,
  scale: 0.4,
  height: 130,
  ground: 60,
});
