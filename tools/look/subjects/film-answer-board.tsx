import plan from '../../../assets/resources/Figures/answer-board.ts';
import { film } from '../film.tsx';

export default film('Figures/answer-board', plan, { moments: 4, scale: 0.5, height: 150, ground: 60 });
