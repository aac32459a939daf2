import story from '../../../assets/resources/Figures/story.ts';
import { film } from '../film.tsx';

export default film('Figures/story', story, {
  moments: 6,
  columns: 6,
  scale: 0.155,
  height: 310,
  ground: 140,
  screen: true,
});
