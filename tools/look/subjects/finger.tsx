import finger from '../../../assets/resources/Figures/finger.ts';
import { film } from '../film.tsx';

export default film('Figures/finger', finger, { moments: 6, scale: 0.8, height: 170, ground: 100 });
