import firework from '../../../assets/resources/Figures/firework.ts';
import { film } from '../film.tsx';

export default film('Figures/firework', firework, {
  moments: 8,
  columns: 4,
  scale: 0.3,
  height: 220,
  ground: 50,
});
