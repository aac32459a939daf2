import mascot from '../../../assets/resources/Figures/mascot.ts';
import { film } from '../film.tsx';

export default film('Figures/mascot', mascot, {
  names: ['wave', 'joy', 'point', 'listen', 'droop'],
  scale: 0.72,
  height: 330,
  moments: 5,
});
