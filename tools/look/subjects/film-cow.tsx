import plan from '../../../assets/resources/Figures/cow.ts';
import { film } from '../film.tsx';

export default film('Figures/cow', plan, { moments: 8, scale: 0.5, height: 130 });
