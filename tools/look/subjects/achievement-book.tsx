import figure from '../../../assets/resources/Figures/achievementBook.ts';
import { film } from '../film.tsx';

export default film('Figures/achievementBook', figure, {
  moments: 6,
  columns: 3,
  scale: 0.36,
  height: 160,
  ground: 70,
});
