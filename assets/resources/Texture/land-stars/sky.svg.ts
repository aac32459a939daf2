import { clouds, glow, WIDTH } from '../land.ts';
import { svg } from '../shapes.ts';

export default {
  sky: svg(
    WIDTH,
    300,
    `<defs><linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#2A2768"/><stop offset=".6" stop-color="#6A55B8"/><stop offset="1" stop-color="#C58AD6"/></linearGradient></defs>
     <path d="M0 0 H${WIDTH} V164 H0 Z" fill="url(#air)"/>${glow(450, 66, 190, 130, '#FFF1C0', 0.6)}<emoji name="full-moon" x="404" y="20" size="92"/>
     ${[
       [180, 30],
       [300, 70],
       [560, 24],
       [640, 96],
       [760, 40],
       [880, 84],
       [356, 30],
       [230, 104],
     ]
       .map(([x, y], i) => `<circle cx="${x}" cy="${y}" r="${2 + (i % 3)}" fill="#fff" fill-opacity=".85"/>`)
       .join('')}
     ${clouds(134, 230, 3, '#9C86DC', '#6E5BBE')}${clouds(164, 290, 31, '#CDBCF4', '#8E78D0')}`,
    { scale: 1 },
  ),
};
