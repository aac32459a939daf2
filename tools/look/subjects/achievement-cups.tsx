import figure from '../../../assets/resources/Figures/achievementCups.ts';
import { film } from '../film.tsx';

export default film('Figures/achievementCups', figure, {
  moments: 6,
  columns: 3,
  scale: 0.36,
  height: 160,
  ground: 70,
});
