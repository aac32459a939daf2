import figure from '../../../assets/resources/Figures/achievementVideo.ts';
import { film } from '../film.tsx';

export default film('Figures/achievementVideo', figure, {
  moments: 6,
  columns: 3,
  scale: 0.36,
  height: 160,
  ground: 70,
});
