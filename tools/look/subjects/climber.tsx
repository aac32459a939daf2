import climber from '../../../assets/resources/Figures/climber.ts';
import { film } from '../film.tsx';

const names = ['load', 'loop_r', 'right_r', 'wrong_r', 'end_win_r', 'end_r'];
export default film('Figures/climber', climber, { names, moments: 8, scale: 0.5, height: 220 });
