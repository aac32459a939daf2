import platform from '../../../assets/resources/Figures/platform.ts';
import { film } from '../film.tsx';

export default film('Figures/platform', platform, { moments: 6, scale: 0.42, height: 170, ground: 90 });
