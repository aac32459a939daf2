import plan from '../../../assets/resources/Figures/seed-bag.ts';
import { film } from '../film.tsx';

export default film('Figures/seed-bag', plan, {
  moments: 9,
  height: 200,
  scale: 0.45,
  ground: 90,
  skins: ['hlb'],
});
