import fightStart from '../../../assets/resources/Figures/fightStart.ts';
import { film } from '../film.tsx';

export default film('Figures/fightStart', fightStart, { moments: 7, scale: 0.22, height: 170, ground: 80 });
