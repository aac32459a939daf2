import plan from '../../../assets/resources/Figures/customer.ts';
import { film } from '../film.tsx';

export default film('Figures/customer', plan, { moments: 8, scale: 0.36, height: 150, skins: ['blue'] });
