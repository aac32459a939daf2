import plan from '../../../assets/resources/Figures/freezer-face.ts';
import { film } from '../film.tsx';

export default film('Figures/freezer-face', plan, { moments: 8, scale: 0.36, height: 130, ground: 56 });
