import plan from '../../../assets/resources/Figures/pig.ts';
import { film } from '../film.tsx';

export default film('Figures/pig', plan, { moments: 8, scale: 0.5, height: 130 });
