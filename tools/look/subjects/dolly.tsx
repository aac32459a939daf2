import dolly from '../../../assets/resources/Figures/npc_dolly.ts';
import { film } from '../film.tsx';

export default film('Figures/npc_dolly', dolly, { moments: 8, scale: 0.75, height: 132, ground: 16 });
