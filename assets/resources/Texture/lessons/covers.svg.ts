import { fall, stroke } from '../creature.ts';
import { number } from '../digits.ts';
import mascot from '../mascot/parts.svg.ts';
import { fade, svg } from '../shapes.ts';

const part = (name: keyof typeof mascot) => mascot[name]!.replace(/<\/?svg[^>]*>/g, '');
const other = (name: keyof typeof mascot) => `<g transform="scale(-1 1)">${part(name)}</g>`;
const pair = (name: keyof typeof mascot, apart: number) =>
  `${part(name)}<g transform="translate(${apart} 0)">${part(name)}</g>`;
const teacher = (happy: boolean) =>
  `<g transform="translate(60 168) scale(.5) translate(0 -114)">${part('foot')}${other('foot')}${part('arm')}${other('arm-up')}${part('stem')}${part('leaf-left')}${part('leaf-right')}${part('body')}${pair(happy ? 'eye-happy' : 'eye', 56)}${pair('cheek', 104)}${part('mouth-open')}</g>`;

const CHALK = '#FFFDF2';
const sign = (path: string, colour = '#FFD76B') => stroke(path, 7, colour);
const plus = (x: number, y: number) => sign(`M${x - 9} ${y} h18 M${x} ${y - 9} v18`);
const dots = (x: number, y: number, columns: number, rows: number, colour: string, step = 20) =>
  Array.from({ length: columns * rows }, (_, i) => {
    const [column, row] = [i % columns, Math.floor(i / columns)];
    return `<circle cx="${x + (column - (columns - 1) / 2) * step}" cy="${y + (row - (rows - 1) / 2) * step}" r="7.500" fill="${colour}"/>`;
  }).join('');

/** What the bean explains on its board, whose middle is the origin and which is 166 by 92. */
const BOARDS = {
  plus: ['#D5F1FD', `${dots(-36, 0, 4, 2, '#FFD76B')}${plus(19, 0)}${dots(55, 0, 2, 2, '#FF9E8C')}`],
  minus: [
    '#FFE9D2',
    `${[-52, -20, 12, 44].map((x) => `<emoji name="red-apple" x="${x - 15}" y="-26" size="30"/>`).join('')}${stroke('M2 -22 L24 4 M34 -22 L56 4', 6, '#FFF1A8')}${number(4, -50, 26, 26, CHALK)}${sign('M-34 26 h14')}${number(2, -2, 26, 26, CHALK)}${sign('M14 22 h16 M14 30 h16')}${number(2, 48, 26, 26, CHALK)}`,
  ],
  clock: [
    '#E9E3FB',
    `<circle r="38" fill="#fff"/>${Array.from({ length: 12 }, (_, i) => `<circle r="${i % 3 ? 2 : 3.5}" cx="${30 * Math.sin((i * Math.PI) / 6)}" cy="${-30 * Math.cos((i * Math.PI) / 6)}" fill="#5B3A1E"/>`).join('')}${stroke('M0 0 V-22', 5, '#F0604F')}${stroke('M0 0 L13 8', 6, '#42AFE3')}<circle r="4.500" fill="#5B3A1E"/>`,
  ],
  column: [
    '#E2F5DA',
    `${number(35, 14, -26, 25, CHALK)}${number(47, 14, 4, 25, CHALK)}${plus(-28, 4)}${stroke('M-42 20 H46', 4.5, CHALK)}${number(82, 14, 35, 22, '#FFD76B')}`,
  ],
  compare: [
    '#FDE6EE',
    `${number(5, -50, 0, 46, CHALK)}${sign('M14 -20 L-12 0 L14 20', '#FF9E8C')}${number(8, 48, 0, 46, CHALK)}`,
  ],
  times: [
    '#FFF3C9',
    `${dots(-42, 0, 4, 3, '#FFD76B')}${number(3, 14, 0, 30, CHALK)}${sign('M32 -5 l10 10 M42 -5 l-10 10', '#FF9E8C')}${number(4, 61, 0, 30, CHALK)}`,
  ],
  share: [
    '#D5F1FD',
    `${[-50, 0, 50].map((x) => `<ellipse cx="${x}" cy="20" rx="22" ry="9" fill="#fff"/><emoji name="cookie" x="${x - 18}" y="-10" size="22"/><emoji name="cookie" x="${x - 3}" y="-6" size="22"/>`).join('')}`,
  ],
  shapes: [
    '#E2F5DA',
    `<path d="M-52 -22 L-28 20 H-76 Z" fill="#FF9E8C" stroke="#FF9E8C" stroke-width="6" stroke-linejoin="round"/><rect x="-20" y="-20" width="40" height="40" rx="5" fill="#FFD76B"/><circle cx="54" r="22" fill="#8EDCF8"/>`,
  ],
} as const;

/** Titles of the lessons, by what they are about. */
export default Object.fromEntries(
  Object.entries(BOARDS).map(([name, [wall, board]], i) => [
    name,
    svg(
      304,
      176,
      `<defs>${fade('wall', '#FFFFFF', wall)}${fade('slate', '#4E9B7A', '#37775C')}${fall('wood', '#EDB06A', '#C98443')}<clipPath id="box"><rect width="304" height="176" rx="24"/></clipPath></defs><g clip-path="url(#box)"><rect width="304" height="176" fill="${wall}"/><rect width="304" height="90" fill="url(#wall)" opacity=".6"/><rect y="150" width="304" height="26" fill="#F2D6A6"/>
       <rect x="108" y="18" width="184" height="112" rx="12" fill="url(#wood)"/><rect x="117" y="27" width="166" height="94" rx="6" fill="url(#slate)"/><g transform="translate(200 74)">${board}</g>${teacher(i % 2 === 1)}</g>`,
      { scale: 1.8 },
    ),
  ]),
);
