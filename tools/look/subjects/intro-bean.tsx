import introBean from '../../../assets/resources/Figures/introBean.ts';
import { film } from '../film.tsx';

export default film('Figures/introBean', introBean, { moments: 7, scale: 0.46, height: 170, ground: 26 });
