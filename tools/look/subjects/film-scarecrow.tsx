import plan from '../../../assets/resources/Figures/scarecrow.ts';
import { film } from '../film.tsx';

export default film('Figures/scarecrow', plan, { moments: 8, scale: 0.42, height: 210 });
