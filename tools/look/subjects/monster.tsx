import monster from '../../../assets/resources/Figures/monster.ts';
import { film } from '../film.tsx';

const skins = ['blue', 'green', 'pink', 'red', 'yellow', 'blue'];
export default film('Figures/monster', monster, { moments: 6, scale: 0.46, height: 190, ground: 26, skins });
