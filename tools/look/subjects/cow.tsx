import plan from '../../../assets/resources/Figures/npc_cow.ts';
import { film } from '../film.tsx';

export default film('Figures/npc_cow', plan, { moments: 8, scale: 0.8, height: 118, ground: 14 });
