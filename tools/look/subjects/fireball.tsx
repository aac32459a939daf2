import fireball from '../../../assets/resources/Figures/fireball.ts';
import { film } from '../film.tsx';

export default film('Figures/fireball', fireball, { moments: 4, scale: 0.6, height: 150, ground: 80 });
