import bird from '../../../assets/resources/Figures/bird.ts';
import { film } from '../film.tsx';

export default film('Figures/bird', bird, { moments: 7, scale: 0.9, height: 170, ground: 26 });
