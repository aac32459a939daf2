import loser from '../../../assets/resources/Figures/loser.ts';
import { film } from '../film.tsx';

export default film('Figures/loser', loser, { moments: 8, scale: 0.42, height: 150, ground: 22 });
