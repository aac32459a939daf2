import plan from '../../../assets/resources/Figures/answer-tick.ts';
import { film } from '../film.tsx';

export default film('Figures/answer-tick', plan, { moments: 8, scale: 0.6, height: 110, ground: 46 });
