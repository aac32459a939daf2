import { clouds, glow, WIDTH } from '../land.ts';
import { fade, svg } from '../shapes.ts';

export default {
  sky: svg(
    WIDTH,
    300,
    `<defs>${fade('air', '#3FA9EE', '#8FD8F8', '#D8F5FB')}</defs>
     <path d="M0 0 H${WIDTH} V160 H0 Z" fill="url(#air)"/>${glow(690, 50, 280, 190, '#FFFBE0', 0.9)}
     <path d="M0 112 H${WIDTH} V164 H0 Z" fill="#58C9E6"/><path d="M120 112 Q190 66 262 112 Z M250 112 Q300 84 352 112 Z" fill="#7BC7B8"/>
     ${clouds(126, 220, 9, '#CDEFFA', '#8CD2EC')}${clouds(160, 290, 21, '#EFFBFF', '#A9DFF0')}`,
    { scale: 1 },
  ),
};
