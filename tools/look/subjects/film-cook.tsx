import plan from '../../../assets/resources/Figures/cook.ts';
import { film } from '../film.tsx';

export default film('Figures/cook', plan, { moments: 7, scale: 0.4, height: 190 });
