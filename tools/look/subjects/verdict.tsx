import verdict from '../../../assets/resources/Figures/verdict.ts';
import { film } from '../film.tsx';

export default film('Figures/verdict', verdict, { moments: 7, scale: 0.42, height: 150, ground: 75 });
