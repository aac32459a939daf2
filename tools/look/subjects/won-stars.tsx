import resultStars from '../../../assets/resources/Figures/resultStars.ts';
import { film } from '../film.tsx';

export default film('Figures/resultStars', resultStars, { moments: 6, scale: 0.2, height: 110, ground: 50 });
