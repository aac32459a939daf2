import { clouds, curve, glow, WIDTH } from '../land.ts';
import { fade, svg } from '../shapes.ts';

const HEIGHT = 300;

export default {
  /** Stands still above the map; the road comes out of its clouds. */
  sky: svg(
    WIDTH,
    HEIGHT,
    `<defs>${fade('air', '#5CC3F5', '#A6E2FB', '#DDF6FC')}${fade('far', '#A9DDB4', '#C5EBC4')}</defs>
     <path d="M0 0 H${WIDTH} V152 H0 Z" fill="url(#air)"/>${glow(420, 64, 300, 200, '#FFF6C4', 0.95)}<circle cx="420" cy="64" r="46" fill="#FFE070"/><circle cx="416" cy="60" r="39" fill="#FFF0A6"/>
     <path d="${curve([
       [-20, 130],
       [150, 92],
       [330, 126],
       [520, 88],
       [720, 120],
       [900, 84],
       [1090, 126],
     ])} V152 H-20 Z" fill="url(#far)"/>
     ${clouds(112, 220, 5, '#D8F1FA', '#9AD6EE')}${clouds(150, 290, 12, '#F3FCFF', '#B4E0F0')}`,
    { scale: 1 },
  ),
};
