import bird from '../bird/parts.svg.ts';
import { fall, sheetOf, stroke } from '../creature.ts';
import { fade, inner, svg } from '../shapes.ts';

const part = (name: string) => inner(bird[name]!);
const other = (name: string) => `<g transform="scale(-1 1)">${part(name)}</g>`;

/** A little bird that the wind carries off, in one piece. */
function blown(colour: string): string {
  const wing = `<g transform="rotate(84 -40 -50)">${part(`wing-${colour}`)}</g>`;
  return `${part(`tail-${colour}`)}${part('foot')}${other('foot')}${part(`tuft-${colour}`)}${part(`body-${colour}`)}${wing}<g transform="scale(-1 1)">${wing}</g>
    ${part('cheek')}${other('cheek')}${part('eye')}<g transform="translate(36 0)">${part('eye')}</g>${part('beak-open')}`;
}

export default {
  ...sheetOf(
    { width: 200, height: 200, below: 40 },
    {
      'bird-blue': blown('blue'),
      'bird-pink': blown('pink'),
      'bird-yellow': blown('yellow'),
    },
  ),
  sky: svg(
    80,
    170,
    `<defs>${fade('air', '#7CCBF5', '#BDE9FB', '#EAF9F4')}</defs><rect width="80" height="170" fill="url(#air)"/>`,
    {
      scale: 0.6,
    },
  ),
  /** Wind that curls at its end. */
  gust: svg(
    420,
    120,
    `<defs><linearGradient id="air"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff"/><stop offset="1" stop-color="#fff"/></linearGradient></defs>
     <path d="M10 70 C110 44 220 92 330 66 C392 50 396 8 360 10 C334 12 336 40 356 40" fill="none" stroke="url(#air)" stroke-width="10" stroke-linecap="round"/><path d="M60 104 C140 88 220 112 300 98" fill="none" stroke="url(#air)" stroke-width="8" stroke-linecap="round"/>`,
    { scale: 1 },
  ),
  call: svg(
    70,
    110,
    `<defs>${fall('face', '#FFC65C', '#FF8A2E')}</defs><g fill="url(#face)" stroke="#fff" stroke-width="9" stroke-linejoin="round" paint-order="stroke"><path d="M26 12 H44 L40 68 H30 Z"/><circle cx="35" cy="90" r="11"/></g>${stroke('M32 20 V40', 4, '#fff', 'opacity=".6"')}`,
  ),
};
