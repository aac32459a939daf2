import { Firework } from '../pieces/scenes/firework.tsx';

export default <Firework name="FireworkKind3" figure="Figures/fireworkBean" clip="topic97_mung" />;
