import plan from '../../../assets/resources/Figures/bearRun.ts';
import { film } from '../film.tsx';

export default film('Figures/bearRun', plan, {
  moments: 12,
  columns: 6,
  scale: 0.16,
  height: 170,
  ground: 20,
});
