import plan from '../../../assets/resources/Figures/animal-cheer.ts';
import { film } from '../film.tsx';

export default film('Figures/animal-cheer', plan, { moments: 6, scale: 0.3, height: 150 });
