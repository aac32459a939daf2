import king from '../../../assets/resources/Figures/king.ts';
import { film } from '../film.tsx';

export default film('Figures/king', king, {
  moments: 5,
  scale: 0.52,
  height: 230,
  ground: 30,
  skins: ['blue', 'red'],
});
