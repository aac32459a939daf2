import { Firework } from '../pieces/scenes/firework.tsx';

export default (
  <Firework name="FireworkKind1" figure="Figures/fireworkFlower" clip="topic97_firework1" volume={2} />
);
