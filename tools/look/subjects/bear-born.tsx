import plan from '../../../assets/resources/Figures/bearBorn.ts';
import { film } from '../film.tsx';

export default film('Figures/bearBorn', plan, { moments: 24, columns: 6, scale: 0.26, height: 200 });
