import plan from '../../../assets/resources/Figures/bearFriend.ts';
import { film } from '../film.tsx';

export default film('Figures/bearFriend', plan, { moments: 12, columns: 6, scale: 0.4, height: 200 });
