import plan from '../../../assets/resources/Figures/npc_worm_4.ts';
import { film } from '../film.tsx';

export default film('Figures/npc_worm_4', plan, {
  moments: 10,
  columns: 5,
  scale: 0.2,
  height: 92,
  ground: 12,
});
