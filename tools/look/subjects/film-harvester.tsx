import plan from '../../../assets/resources/Figures/harvester.ts';
import { film } from '../film.tsx';

export default film('Figures/harvester', plan, { moments: 2, scale: 0.5, height: 200, skins: ['bc'] });
