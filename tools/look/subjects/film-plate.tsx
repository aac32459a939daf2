import plan from '../../../assets/resources/Figures/plate.ts';
import { film } from '../film.tsx';

export default film('Figures/plate', plan, { moments: 8, scale: 0.36, height: 150 });
