import plan from '../../../assets/resources/Figures/plot.ts';
import { film } from '../film.tsx';

export default film('Figures/plot', plan, { moments: 9, height: 200, scale: 0.62, skins: ['hlb'] });
