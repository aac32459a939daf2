import clouds from '../../../assets/resources/Figures/clouds.ts';
import { film } from '../film.tsx';

export default film('Figures/clouds', clouds, {
  screen: true,
  scale: 0.16,
  height: 300,
  ground: 140,
  moments: 18,
  columns: 6,
});
