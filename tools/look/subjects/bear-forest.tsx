import plan from '../../../assets/resources/Figures/bearForest.ts';
import { film } from '../film.tsx';

export default film('Figures/bearForest', plan, { moments: 6, scale: 0.16, height: 175, ground: 4 });
