import fireballHit from '../../../assets/resources/Figures/fireballHit.ts';
import { film } from '../film.tsx';

export default film('Figures/fireballHit', fireballHit, { moments: 6, scale: 0.3, height: 150, ground: 70 });
