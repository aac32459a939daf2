import { part } from '../character.ts';
import { blur, box, svg } from '../shapes.ts';

const [W, H] = [344, 1080];

/** A pasture for one herd: light grass and a thick rim, whose colour tells right from wrong. */
const pasture = (ground: string, rim: string, edge: string) =>
  svg(
    W,
    H,
    `<defs>${blur('soft', 7)}</defs>${box(4, 12, W - 8, H - 6, 56, 'fill="#2E6B3F" fill-opacity=".3" filter="url(#soft)"')}${box(0, 0, W, H, 58, `fill="${edge}"`)}${box(0, 0, W, H - 9, 56, `fill="${rim}"`)}
     ${box(11, 11, W - 22, H - 31, 46, `fill="${ground}"`)}
     ${[
       [40, 150],
       [300, 330],
       [36, 560],
       [306, 700],
       [44, 890],
       [296, 1000],
     ]
       .map(
         ([x = 0, y = 0]) =>
           `<path d="M${x - 8} ${y} q2 -10 -3 -15 M${x} ${y} v-19 M${x + 8} ${y} q-2 -10 4 -14" fill="none" stroke="#2E8B3A" stroke-opacity=".22" stroke-width="5" stroke-linecap="round"/>`,
       )
       .join('')}
     ${[
       [64, 1020, '#FF9CC4'],
       [100, 1036, '#FFFFFF'],
       [272, 1034, '#FFC93C'],
     ]
       .map(
         ([x, y, colour]) =>
           `<g transform="translate(${x} ${y})"><g fill="${colour}">${[0, 72, 144, 216, 288].map((turn) => `<ellipse cy="-8" rx="6" ry="8" transform="rotate(${turn})"/>`).join('')}</g><circle r="5" fill="#FF9A2E"/></g>`,
       )
       .join('')}`,
    { scale: 1, bleed: '4 12 22 12' },
  );

const puff = part(
  '<defs><radialGradient id="dust" cx=".38" cy=".32"><stop stop-color="#FFFDF2"/><stop offset=".6" stop-color="#F7E3BC"/><stop offset="1" stop-color="#E3C28C"/></radialGradient></defs><circle r="40" fill="url(#dust)"/><circle cx="30" cy="16" r="26" fill="url(#dust)"/><circle cx="-30" cy="18" r="24" fill="url(#dust)"/>',
  1,
);

/** Ground for the animals of one number in a sum. */
const plot = (ground: string, rim: string, edge: string) =>
  svg(
    120,
    120,
    `<defs>${blur('soft', 6)}</defs>${box(3, 9, 114, 114, 40, 'fill="#2E6B3F" fill-opacity=".3" filter="url(#soft)"')}${box(0, 0, 120, 120, 42, `fill="${edge}"`)}${box(0, 0, 120, 112, 41, `fill="${rim}"`)}${box(8, 8, 104, 93, 34, `fill="${ground}"`)}`,
    { slice: '46', bleed: '4 10 18 10' },
  );

export default {
  plot: plot('#E9F8D2', '#FFFFFF', '#C7E3A0'),
  'plot-next': svg(
    120,
    120,
    `<defs>${blur('soft', 6)}</defs>${box(-4, -4, 128, 128, 46, 'fill="#36B3EE" fill-opacity=".6" filter="url(#soft)"')}${box(4.5, 4.5, 111, 111, 38, 'fill="#FFFFFF" stroke="#159AD9" stroke-width="9"')}`,
    { slice: '46', bleed: '16' },
  ),
  pasture: pasture('#E9F8D2', '#FFFFFF', '#C7E3A0'),
  'pasture-right': pasture('#DFF7C6', '#58C23F', '#3A9A33'),
  'pasture-wrong': pasture('#FDEAE2', '#F0705F', '#C6402F'),
  puff,
  /** Ties one animal to one of the other herd. */
  tie: svg(
    250,
    30,
    `<path d="M15 15 H235" stroke="#fff" stroke-width="18" stroke-linecap="round"/><path d="M15 15 H235" stroke="#FF9A2E" stroke-width="9" stroke-linecap="round" stroke-dasharray="1 20"/><circle cx="15" cy="15" r="13" fill="#FF9A2E" stroke="#fff" stroke-width="4"/><circle cx="235" cy="15" r="13" fill="#FF9A2E" stroke="#fff" stroke-width="4"/>`,
  ),
  /** Light behind a winner. */
  rays: svg(
    400,
    400,
    `<defs><radialGradient id="sun"><stop stop-color="#FFF9D0"/><stop offset=".5" stop-color="#FFE88A" stop-opacity=".95"/><stop offset="1" stop-color="#FFD84E" stop-opacity="0"/></radialGradient></defs><circle cx="200" cy="200" r="200" fill="url(#sun)"/><g fill="#FFFDF0" fill-opacity=".75">${Array.from({ length: 12 }, (_, i) => `<path d="M200 200 L186 10 H214 Z" transform="rotate(${i * 30} 200 200)"/>`).join('')}</g>`,
    { scale: 1 },
  ),
};
