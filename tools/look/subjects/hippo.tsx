import hippo from '../../../assets/resources/Figures/mpc_monster.ts';
import { film } from '../film.tsx';

export default film('Figures/mpc_monster', hippo, { moments: 9, scale: 0.19, height: 112, ground: 22 });
