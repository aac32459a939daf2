import mascot from '../../../assets/resources/Figures/mascot.ts';
import { film } from '../film.tsx';

export default film('Figures/mascot', mascot, { moments: 7, scale: 0.5, height: 200 });
