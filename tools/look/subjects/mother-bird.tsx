import motherBird from '../../../assets/resources/Figures/motherBird.ts';
import { film } from '../film.tsx';

export default film('Figures/motherBird', motherBird, { moments: 5, scale: 0.62, height: 250, ground: 26 });
