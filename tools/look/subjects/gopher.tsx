import gopher from '../../../assets/resources/Figures/npc_question.ts';
import { film } from '../film.tsx';

export default film('Figures/npc_question', gopher, { moments: 8, scale: 0.26, height: 132, ground: 22 });
