import { fall, sheetOf, stroke } from '../creature.ts';
import { dice } from '../land.ts';
import { blur, fade, svg } from '../shapes.ts';

const BARK = { light: '#D79B62', face: '#B0713F', dark: '#7F4C2A' };
const bark = `<linearGradient id="bark"><stop offset="0" stop-color="${BARK.light}"/><stop offset=".42" stop-color="${BARK.face}"/><stop offset="1" stop-color="${BARK.dark}"/></linearGradient>`;

type Puff = readonly [x: number, y: number, r: number];

/** A mass of leaves: the same puffs as shadow, face and light. */
function foliage(
  id: string,
  puffs: readonly Puff[],
  [light, face, dark]: readonly string[],
  top: number,
  foot: number,
): string {
  const discs = (dx: number, dy: number, shrink: number) =>
    puffs
      .map(([x, y, r]) => `<circle cx="${x + dx}" cy="${y + dy}" r="${Math.max(2, r - shrink)}"/>`)
      .join('');
  return `<defs><linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${foot}"><stop stop-color="${light}"/><stop offset=".55" stop-color="${face}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>
    <g fill="${dark}">${discs(0, 7, 0)}</g><g fill="url(#${id})">${discs(0, 0, 0)}</g>`;
}

const GREEN = ['#C6F27C', '#7ED253', '#3E9F42'];
const PAD: Puff[] = [
  [-92, 34, 32],
  [-50, 26, 38],
  [0, 24, 40],
  [50, 26, 38],
  [92, 34, 32],
  [-66, 48, 28],
  [-20, 54, 30],
  [30, 54, 30],
  [72, 48, 27],
];

const leaf = (x: number, y: number, angle: number, colour: string) =>
  `<path d="M-13 0 C-6 -10 6 -10 13 0 C6 10 -6 10 -13 0 Z" transform="translate(${x} ${y}) rotate(${angle})" fill="${colour}"/>`;

const blossom = (x: number, y: number, r: number, colour = '#fff') =>
  `<g transform="translate(${x} ${y})">${[0, 72, 144, 216, 288].map((a) => `<circle cx="0" cy="${-r * 0.95}" r="${r * 0.72}" fill="${colour}" transform="rotate(${a})"/>`).join('')}<circle r="${r * 0.62}" fill="#FFC53D"/></g>`;

/** Its origin is where one stands on it; the branch comes from the right. */
const platform = sheetOf(
  { width: 380, height: 260, below: 170 },
  {
    branch: `<defs>${fall('wood', '#C98A52', '#8A5430')}</defs><path d="M188 66 C150 70 120 56 84 46 C60 40 34 42 10 44 L12 60 C40 62 62 60 86 68 C120 80 150 104 188 112 Z" fill="url(#wood)"/>${stroke('M180 76 C150 78 124 66 92 56', 4, '#E7B47C', 'opacity=".7"')}`,
    pad: `${foliage('leaves', PAD, GREEN, -10, 88)}
      <path d="M-104 8 C-70 -14 70 -14 104 8 C70 18 -70 18 -104 8 Z" fill="#D9F99A" opacity=".55"/>
      ${leaf(-74, 40, 24, '#5DB945')}${leaf(-16, 58, -14, '#55B041')}${leaf(44, 44, 12, '#5DB945')}${leaf(92, 48, -24, '#55B041')}${leaf(10, 34, 4, '#6AC64B')}
      ${blossom(-98, 36, 9)}${blossom(76, 22, 7, '#FFE1EA')}`,
    'leaf-a': `<defs>${fall('blade', '#C2EF78', '#58B845')}</defs><path d="M-17 0 C-8 -13 8 -13 17 0 C8 13 -8 13 -17 0 Z" fill="url(#blade)"/>${stroke('M-11 0 H11', 2.5, '#3E9F42', 'opacity=".5"')}`,
  },
  1.6,
);

const TRUNK = { width: 190, height: 520 };

/** Ivy that winds around the trunk. */
function vine(): string {
  const leaves = [
    [34, 205, 118, 1.05],
    [52, 190, -62, 1],
    [66, 190, 120, 1.15],
    [92, 142, -42, 1.1],
    [122, 148, 100, 1],
    [142, 112, -74, 1.05],
    [160, 98, 84, 0.9],
  ].map(
    ([x, y, angle, size]) =>
      `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${size})"><path d="M0 0 C4 -13 18 -17 27 -9 C30 2 18 13 0 0 Z" fill="#6CC64C"/><path d="M3 -1 Q12 -7 22 -7" fill="none" stroke="#B8EC7C" stroke-width="2.5" stroke-linecap="round"/></g>`,
  );
  return `${stroke('M13 214 C50 204 70 172 104 146 C134 124 160 116 178 84', 8, '#6A3F22', 'opacity=".35" transform="translate(2 7)"')}${stroke('M13 214 C50 204 70 172 104 146 C134 124 160 116 178 84', 7, '#4FA944')}${leaves.join('')}`;
}

/** Repeats upwards. */
function trunk(): string {
  const roll = dice(7);
  const { width, height } = TRUNK;
  const edge = (x: number, side: number) =>
    `C${x + 6 * side} ${height * 0.2} ${x - 7 * side} ${height * 0.36} ${x} ${height / 2} C${x + 7 * side} ${height * 0.64} ${x - 6 * side} ${height * 0.8} ${x} ${height}`;
  const marks = Array.from({ length: 15 }, () => {
    const x = 24 + roll() * (width - 56);
    const y = 20 + roll() * (height - 110);
    const length = 30 + roll() * 46;
    return stroke(
      `M${x} ${y} q${5 - roll() * 10} ${length / 2} 0 ${length}`,
      5,
      x < width * 0.4 ? '#9C6236' : '#6E4023',
      'opacity=".35"',
    );
  }).join('');
  return svg(
    width,
    height,
    `<defs>${bark}</defs><path d="M8 0 ${edge(8, 1)} H${width - 8} L${width - 8} ${height} C${width - 14} ${height * 0.8} ${width - 1} ${height * 0.64} ${width - 8} ${height / 2} C${width - 15} ${height * 0.36} ${width - 2} ${height * 0.2} ${width - 8} 0 Z" fill="url(#bark)"/>
     ${stroke(`M20 0 C26 ${height * 0.2} 13 ${height * 0.36} 20 ${height / 2} C27 ${height * 0.64} 14 ${height * 0.8} 20 ${height}`, 7, '#EDBE88', 'opacity=".55"')}${marks}
     ${vine()}
     <g transform="translate(118 352)"><ellipse rx="25" ry="32" fill="#8A5430"/><ellipse cx="2" cy="3" rx="17" ry="23" fill="#5E371E"/>${stroke('M-22 -10 Q-16 -30 4 -31', 5, '#D79B62', 'opacity=".8"')}</g>`,
    { scale: 1.2 },
  );
}

const roots = svg(
  420,
  190,
  `<defs>${bark.replace('id="bark"', 'id="bark" gradientUnits="userSpaceOnUse" x1="115" x2="305" y1="0" y2="0"')}${fade('dark', '#7F4C2A/0', '#7F4C2A/0', '#5E371E/.5')}</defs>
   <path d="M123 0 C124 70 96 120 20 152 C8 158 12 170 28 168 C70 164 96 158 118 160 C140 164 150 176 176 178 C200 180 214 166 236 164 C262 162 270 176 296 174 C330 172 360 166 396 170 C412 170 414 158 402 152 C330 126 298 74 297 0 Z" fill="url(#bark)"/>
   <path d="M123 0 C124 70 96 120 20 152 C8 158 12 170 28 168 C70 164 96 158 118 160 C140 164 150 176 176 178 C200 180 214 166 236 164 C262 162 270 176 296 174 C330 172 360 166 396 170 C412 170 414 158 402 152 C330 126 298 74 297 0 Z" fill="url(#dark)"/>
   ${stroke('M136 4 C138 70 114 122 56 148', 7, '#EDBE88', 'opacity=".5"')}${stroke('M190 60 Q186 120 178 158 M250 50 Q256 110 276 152', 6, '#6E4023', 'opacity=".4"')}`,
  { scale: 1.2 },
);

/** Leaves behind everything, at the edges of the picture; they repeat upwards. */
function thicket(light: string, face: string, dark: string, seed: number): string {
  const roll = dice(seed);
  const [width, height] = [260, 900];
  const again = (puffs: Puff[]) =>
    puffs.flatMap(([x, y, r]) => [-height, 0, height].map((dy): Puff => [x, y + dy, r]));
  const row = (count: number, reach: number, size: number) =>
    again(
      Array.from(
        { length: count },
        (_, i): Puff => [
          reach * (0.35 + roll() * 0.65),
          (i + 0.3 + roll() * 0.4) * (height / count),
          size * (0.8 + roll() * 0.45),
        ],
      ),
    );
  const discs = (puffs: Puff[], fill: string, more = '') =>
    `<g fill="${fill}" ${more}>${puffs.map(([x, y, r]) => `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${r.toFixed(1)}"/>`).join('')}</g>`;
  const near = row(12, 84, 62);
  const lit = near.map(([x, y, r]): Puff => [x - 7, y - 8, r - 5]);
  const dabs = Array.from({ length: 46 }, () => {
    const [x, y] = [6 + roll() * 112, 14 + roll() * (height - 28)];
    return leaf(x, y, -50 + roll() * 100, roll() > 0.5 ? light : dark);
  }).join('');
  return svg(
    width,
    height,
    `<defs><clipPath id="edge"><rect x="-2" width="${width + 2}" height="${height}"/></clipPath></defs>
     <g clip-path="url(#edge)">${discs(row(11, 130, 70), '#BFE9C4')}${discs(near, dark)}${discs(lit, face)}<g fill-opacity=".6">${dabs}</g></g>`,
    { scale: 0.9 },
  );
}

const CROWN: Puff[] = [
  [90, 250, 96],
  [190, 150, 118],
  [330, 96, 104],
  [470, 92, 104],
  [610, 150, 118],
  [710, 250, 96],
  [280, 250, 120],
  [520, 250, 120],
  [400, 210, 130],
  [180, 300, 84],
  [620, 300, 84],
];

const glow = svg(
  300,
  300,
  '<defs><radialGradient id="sun"><stop offset="0" stop-color="#FFFBD6" stop-opacity=".95"/><stop offset="1" stop-color="#FFFBD6" stop-opacity="0"/></radialGradient></defs><circle cx="150" cy="150" r="148" fill="url(#sun)"/>',
  { scale: 0.6 },
);

export default {
  ...platform,
  trunk: trunk(),
  roots,
  thicket: thicket('#C9F0A4', '#A9E28F', '#8ED389', 3),
  crown: svg(
    800,
    390,
    `${foliage('leaves', CROWN, ['#C6F27C', '#86D658', '#4BAA46'], 0, 380)}
     ${[
       [150, 130, 20],
       [300, 60, -12],
       [420, 40, 8],
       [560, 96, 22],
       [690, 190, -16],
       [90, 230, 12],
       [220, 220, -8],
       [600, 230, 10],
     ]
       .map(([x, y, a]) => leaf(x!, y!, a!, '#6AC64B'))
       .join(
         '',
       )}${stroke('M96 190 Q124 78 224 62 M262 44 Q330 -2 408 14 M482 20 Q560 32 604 74', 13, '#E4FBB0', 'opacity=".6"')}${stroke('M230 268 Q262 214 330 206 M470 206 Q540 200 580 262 M120 316 Q140 290 176 286', 11, '#55B348', 'opacity=".4"')}${blossom(120, 178, 12)}${blossom(262, 122, 10, '#FFE1EA')}${blossom(548, 150, 12)}${blossom(678, 268, 10, '#FFE1EA')}`,
    { scale: 1.1 },
  ),
  glow,
  /** Stretched over the screen, for a moment that blinds. */
  light: svg(8, 8, '<rect width="8" height="8" fill="#FFFDF6"/>', { slice: '2', scale: 1 }),
  /** One of five chances, and where one was. */
  chance: svg(
    64,
    60,
    `<defs>${fade('love', '#FF9AA8', '#F0566E')}</defs><path d="M32 56 C6 38 0 24 8 12 C16 2 28 6 32 17 C36 6 48 2 56 12 C64 24 58 38 32 56 Z" fill="#C73850"/><path d="M32 52 C6 34 0 21 8 10 C16 0 28 4 32 15 C36 4 48 0 56 10 C64 21 58 34 32 52 Z" fill="url(#love)"/><ellipse cx="18" cy="16" rx="7" ry="4.5" fill="#fff" fill-opacity=".8" transform="rotate(-38 18 16)"/>`,
  ),
  'chance-lost': svg(
    64,
    60,
    '<path d="M32 53 C6 35 0 22 8 11 C16 1 28 5 32 16 C36 5 48 1 56 11 C64 22 58 35 32 53 Z" fill="#E7F0F4" stroke="#B9CBD6" stroke-width="4"/>',
  ),
  'shadow-soft': svg(
    200,
    50,
    `<defs>${blur('soft', 6)}</defs><ellipse cx="100" cy="25" rx="84" ry="13" fill="#24542A" opacity=".3" filter="url(#soft)"/>`,
    { scale: 0.8 },
  ),
};
