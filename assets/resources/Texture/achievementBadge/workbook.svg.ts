import birds from '../bird/parts.svg.ts';
import { mirrored, pair, part } from '../mascot/whole.ts';
import { beside, inner, onBothSides } from '../shapes.ts';
import { beams, bows, disc, emoji, type Face, medal, polygon, ribbon, SHIELD, star, wings } from './medal.ts';

const RED = ribbon('#F4695A', '#B93128');
const BLUE = ribbon('#4FA9EC', '#1F6DB0');
const GREEN = ribbon('#63C650', '#2E8A33');
const VIOLET = ribbon('#A57BEB', '#6A3FB5');
const ORANGE = ribbon('#FFA340', '#D0660F');

/** Looks out of its badge, glad. */
const bean = `<g transform="translate(0 12) scale(.56)">${['stem', 'leaf-left', 'leaf-right', 'body'].map(part).join('')}${part('cheek')}${mirrored('cheek')}${pair('eye', 56)}${part('mouth-open')}</g>`;

/** Spreads its wings for the first time. */
const wing = `<g transform="rotate(78 -38 -54)">${inner(birds['wing-yellow']!)}</g>`;
const fledgling = `<g transform="translate(0 50) scale(1.02)">${inner(birds['tuft-yellow']!)}${wing}<g transform="scale(-1 1)">${wing}</g>${inner(birds['body-yellow']!)}${onBothSides(birds.foot!)}${onBothSides(birds.cheek!)}${beside(birds.eye!, 36)}${inner(birds['beak-open']!)}</g>`;

const mountain = `<path d="M-62 58 L-10 -40 Q0 -56 10 -40 L62 58 Z" fill="#8E7BB8"/><path d="M0 -52 Q6 -50 10 -40 L62 58 H14 L22 20 L4 -8 Z" fill="#6C5A9A"/><path d="M-27 -8 L-10 -40 Q0 -56 10 -40 L27 -8 L14 2 L4 -10 L-6 4 L-16 -6 Z" fill="#fff"/><path d="M0 -48 V-76" stroke="#7A4A2A" stroke-width="5" stroke-linecap="round"/><path d="M2 -78 L30 -69 L2 -58 Z" fill="#F4513F" stroke="#F4513F" stroke-width="3" stroke-linejoin="round"/>`;

interface Award {
  outline: string;
  face: Face;
  emblem: string;
  behind: string;
  scale?: number;
  y?: number;
}

/** For pages of the workbook, thirteen in a row; each comes in six orders, whose number stands on the seal. */
const AWARDS: Award[] = [
  {
    outline: disc(78),
    face: ['#BDEBFF', '#3FA6E8', '#1F78B8'],
    emblem: fledgling,
    behind: wings('#FFFFFF', '#B9D3E8') + BLUE,
  },
  {
    outline: polygon(6, 90, 20),
    face: ['#E6FFB4', '#63C446', '#2F8A30'],
    emblem: emoji('rooster', 104),
    behind: GREEN,
  },
  {
    outline: bows(10, 80, 0.56),
    face: ['#FFF1D8', '#E3A76C', '#9E632B'],
    emblem: emoji('turtle', 112),
    behind: GREEN,
  },
  {
    outline: star(12, 92, 78, 10),
    face: ['#FFD9C2', '#F4694A', '#B9341F'],
    emblem: emoji('leopard', 112),
    behind: RED,
  },
  {
    outline: SHIELD,
    face: ['#C9F6EC', '#2FB9A4', '#12806F'],
    emblem: emoji('ox', 110),
    behind: GREEN,
    scale: 0.98,
  },
  {
    outline: disc(76),
    face: ['#FFE3B0', '#F58A2B', '#B9560D'],
    emblem: emoji('lion', 106),
    behind: beams('#F2643A', 14, 104, 84) + RED,
  },
  {
    outline: polygon(4, 104, 34),
    face: ['#E9DBFF', '#9466E6', '#5D33AD'],
    emblem: emoji('horse-face', 100),
    behind: VIOLET,
  },
  {
    outline: polygon(8, 90, 14, 22.5),
    face: ['#CFE0FF', '#4C78E8', '#2848AE'],
    emblem: emoji('tiger-face', 106),
    behind: BLUE,
  },
  {
    outline: polygon(6, 90, 12, 30),
    face: ['#FFFBD0', '#FFD02E', '#C98E08'],
    emblem: emoji('honeybee', 110),
    behind: ORANGE,
  },
  {
    outline: 'M-16 -80 Q0 -104 16 -80 L86 44 Q100 74 66 76 H-66 Q-100 74 -86 44 Z',
    face: ['#DDF6FF', '#58B5E2', '#2477A6'],
    emblem: mountain,
    behind: BLUE,
  },
  {
    outline: bows(6, 78, 0.62),
    face: ['#FFDDEB', '#F2669B', '#B93068'],
    emblem: emoji('peacock', 108),
    behind: ribbon('#F77FAE', '#B93068'),
  },
  {
    outline: disc(78),
    face: ['#8E8BEA', '#3A3A9C', '#22225E'],
    emblem: emoji('star', 96, 0, -2),
    behind: beams('#8F7BF0', 8, 106, 80) + VIOLET,
  },
  {
    outline: star(5, 106, 70, 26),
    face: ['#FFF7C4', '#FFB72A', '#C97A08'],
    emblem: bean,
    behind: RED,
  },
];

export default Object.fromEntries(AWARDS.map((award, i) => [`${i + 1}`, medal({ ...award, seal: true })]));
