import thunder from '../../../assets/resources/Figures/thunder.ts';
import { film } from '../film.tsx';

export default film('Figures/thunder', thunder, { moments: 6, scale: 0.36, height: 180, ground: 20 });
