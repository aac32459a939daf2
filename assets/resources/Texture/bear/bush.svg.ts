import { fall, sheetOf, stroke } from '../creature.ts';
import { svg } from '../shapes.ts';

const PUFFS = [
  [-128, -52, 56],
  [-74, -104, 62],
  [2, -132, 68],
  [78, -106, 62],
  [130, -54, 56],
  [-60, -48, 60],
  [52, -46, 62],
  [0, -60, 66],
] as const;

const discs = (dx: number, dy: number, less: number) =>
  PUFFS.map(([x, y, r]) => `<circle cx="${x + dx}" cy="${y + dy}" r="${r - less}"/>`).join('');

const leaf = (x: number, y: number, angle: number, colour: string) =>
  `<path d="M-15 0 C-7 -11 7 -11 15 0 C7 11 -7 11 -15 0 Z" transform="translate(${x} ${y}) rotate(${angle})" fill="${colour}"/>`;

const blossom = (x: number, y: number, r: number, colour: string) =>
  `<g transform="translate(${x} ${y})">${[0, 72, 144, 216, 288].map((a) => `<circle cy="${-r * 0.95}" r="${r * 0.72}" fill="${colour}" transform="rotate(${a})"/>`).join('')}<circle r="${r * 0.62}" fill="#FFC53D"/></g>`;

/** Its leaves reach the ground in small waves. */
const FOOT = `M-220 -240 H220 V-3 ${'q-9 9 -20 6 q-11 5 -20 -6 '.repeat(11)}Z`;

/** Round and thick enough for a bear to hide behind; it stands on its origin, 200 high. */
function bush([light, face, dark, edge]: readonly string[], more = ''): string {
  return `<defs>${fall('leaves', light!, dark!)}<clipPath id="ground"><path d="${FOOT}"/></clipPath><radialGradient id="touch"><stop offset=".5" stop-color="#1E4A2E" stop-opacity=".34"/><stop offset="1" stop-color="#1E4A2E" stop-opacity="0"/></radialGradient></defs>
    <ellipse cx="4" cy="2" rx="204" ry="20" fill="url(#touch)"/><g clip-path="url(#ground)"><g fill="${edge}">${discs(0, 7, 0)}</g><g fill="${face}">${discs(0, 0, 0)}</g><g fill="url(#leaves)">${discs(-4, -5, 6)}</g>${more}</g>`;
}

const dabs = (colours: readonly string[]) =>
  (
    [
      [-130, -64, 24],
      [-78, -128, -18],
      [-30, -86, 14],
      [24, -152, 10],
      [40, -78, -24],
      [92, -122, 26],
      [126, -58, -12],
      [-86, -36, 8],
      [84, -30, 18],
      [-6, -36, -10],
    ] as const
  )
    .map(([x, y, angle], i) => leaf(x, y, angle, colours[i % 2]!))
    .join('');

const sheet = sheetOf(
  { width: 420, height: 280, below: 40 },
  {
    bush: bush(
      ['#C4EF79', '#72C851', '#4FAF48', '#358F42'],
      `${dabs(['#69C44D', '#8BDB5B'])}${stroke('M-112 -112 Q-96 -150 -56 -158 M-34 -176 Q0 -202 36 -184', 10, '#EAFCB8', 'opacity=".65"')}${blossom(-104, -84, 13, '#fff')}${blossom(66, -122, 12, '#FFE1EA')}${blossom(112, -36, 11, '#fff')}${blossom(-24, -30, 10, '#FFE1EA')}`,
    ),
    'bush-dark': bush(['#2F5A52', '#24483F', '#1B3832', '#142B28'], dabs(['#2B544A', '#1E3F38'])),
  },
  1.6,
);

const tufts = (
  [
    [-330, 66],
    [-204, 40],
    [-30, 74],
    [96, 46],
    [350, 78],
    [-270, 150],
    [40, 140],
    [250, 130],
  ] as const
).map(([x, y]) => `<path d="M${x - 10} ${y} q2 -12 -4 -19 M${x} ${y} v-24 M${x + 10} ${y} q-2 -12 5 -19"/>`);

export default {
  ...sheet,
  /** A hill to stand on, wider than any screen; its top is where the feet are. */
  hill: svg(
    1000,
    620,
    `<defs>${fall('grass', '#C4EE7C', '#6DBF50')}</defs><path d="M0 96 Q500 -70 1000 96 V620 H0 Z" fill="url(#grass)"/><path d="M0 100 Q500 -66 1000 100" fill="none" stroke="#EAFCB8" stroke-width="9" stroke-opacity=".85"/>
     <g transform="translate(500 20)"><g fill="none" stroke="#6FBF4E" stroke-width="5.5" stroke-linecap="round">${tufts.join('')}</g>${blossom(-290, 104, 13, '#fff')}${blossom(-120, 84, 12, '#FFE1EA')}${blossom(310, 106, 12, '#fff')}${blossom(150, 104, 13, '#FFE1EA')}${blossom(-60, 176, 14, '#fff')}${blossom(300, 210, 14, '#FFE1EA')}${blossom(-330, 220, 14, '#FFE1EA')}</g>`,
    { scale: 1 },
  ),
};
