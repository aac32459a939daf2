import worm from '../../../assets/resources/Figures/npc_worm_5.ts';
import { film } from '../film.tsx';

export default film('Figures/npc_worm_5', worm, {
  moments: 10,
  columns: 5,
  scale: 0.2,
  height: 92,
  ground: 12,
});
