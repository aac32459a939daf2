import saucer from '../../../assets/resources/Figures/flying_saucer.ts';
import { film } from '../film.tsx';

export default film('Figures/flying_saucer', saucer, { moments: 6, scale: 0.3, height: 190, ground: 120 });
