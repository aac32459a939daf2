import flame from '../../../assets/resources/Figures/flame.ts';
import { film } from '../film.tsx';

export default film('Figures/flame', flame, {
  moments: 16,
  columns: 8,
  scale: 0.36,
  height: 150,
  ground: 16,
});
