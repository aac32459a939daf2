import printing from '../../../assets/resources/Figures/printing.ts';
import { film } from '../film.tsx';

export default film('Figures/printing', printing, { moments: 12, columns: 4, scale: 0.5, height: 210 });
