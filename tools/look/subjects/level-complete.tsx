import levelComplete from '../../../assets/resources/Figures/levelComplete.ts';
import { film } from '../film.tsx';

export default film('Figures/levelComplete', levelComplete, {
  moments: 7,
  scale: 0.3,
  height: 170,
  ground: 30,
});
