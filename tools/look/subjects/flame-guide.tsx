import figure from '../../../assets/resources/Figures/flameGuide.ts';
import { film } from '../film.tsx';

export default film('Figures/flameGuide', figure, {
  moments: 16,
  columns: 8,
  scale: 0.24,
  height: 130,
  ground: 14,
});
