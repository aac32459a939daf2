import figure from '../../../assets/resources/Figures/swipeHand.ts';
import { film } from '../film.tsx';

export default film('Figures/swipeHand', figure, {
  moments: 10,
  columns: 5,
  scale: 0.34,
  height: 150,
  ground: 40,
});
