import figure from '../../../assets/resources/Figures/celebration.ts';
import { film } from '../film.tsx';

export default film('Figures/celebration', figure, {
  moments: 8,
  columns: 4,
  scale: 0.22,
  height: 220,
  ground: 110,
});
