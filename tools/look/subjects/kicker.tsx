import kicker from '../../../assets/resources/Figures/npc_mascot.ts';
import { film } from '../film.tsx';

export default film('Figures/npc_mascot', kicker, { moments: 9, scale: 0.56, height: 132, ground: 18 });
