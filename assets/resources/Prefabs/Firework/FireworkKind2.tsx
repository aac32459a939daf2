import { Firework } from '../pieces/scenes/firework.tsx';

export default <Firework name="FireworkKind2" figure="Figures/fireworkStars" clip="topic97_firework2" />;
