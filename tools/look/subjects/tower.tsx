import tower from '../../../assets/resources/Figures/tower.ts';
import { film } from '../film.tsx';

export default film('Figures/tower', tower, { moments: 6, scale: 0.4, height: 190, ground: 16 });
