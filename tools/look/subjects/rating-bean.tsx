import ratingBean from '../../../assets/resources/Figures/ratingBean.ts';
import { film } from '../film.tsx';

export default film('Figures/ratingBean', ratingBean, { moments: 8, scale: 0.5, height: 200 });
