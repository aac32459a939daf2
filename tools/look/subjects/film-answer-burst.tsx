import plan from '../../../assets/resources/Figures/answer-burst.ts';
import { film } from '../film.tsx';

export default film('Figures/answer-burst', plan, { moments: 6, scale: 0.3, height: 150, ground: 75 });
