import battleBean from '../../../assets/resources/Figures/battleBean.ts';
import { film } from '../film.tsx';

export default film('Figures/battleBean', battleBean, { moments: 6, scale: 0.46, height: 190 });
