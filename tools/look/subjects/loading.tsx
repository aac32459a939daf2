import loading from '../../../assets/resources/Figures/loading.ts';
import { film } from '../film.tsx';

export default film('Figures/loading', loading, { moments: 24, columns: 6, scale: 0.6, height: 290 });
