import plan from '../../../assets/resources/Figures/chick.ts';
import { film } from '../film.tsx';

export default film('Figures/chick', plan, { moments: 8, scale: 0.5, height: 130 });
