import plan from '../../../assets/resources/Figures/bearStoryBean.ts';
import { film } from '../film.tsx';

export default film('Figures/bearStoryBean', plan, { moments: 12, columns: 6, height: 170 });
