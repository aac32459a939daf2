import dancer from '../../../assets/resources/Figures/dancer.ts';
import { film } from '../film.tsx';

export default film('Figures/dancer', dancer, { moments: 7, scale: 0.46, height: 200, ground: 26 });
