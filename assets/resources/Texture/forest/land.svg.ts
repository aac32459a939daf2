import { stroke } from '../creature.ts';
import { bush, dice, glow, leafDefs, soften, thing, thingDefs, together } from '../land.ts';
import { fade, svg } from '../shapes.ts';

const WIDTH = 768;

type Puff = readonly [x: number, y: number, r: number];

const discs = (puffs: readonly Puff[], fill: string, dy = 0, less = 0) =>
  `<g fill="${fill}">${puffs.map(([x, y, r]) => `<circle cx="${x.toFixed(0)}" cy="${(y + dy).toFixed(0)}" r="${(r - less).toFixed(0)}"/>`).join('')}</g>`;

/** Trunks that stand behind each other and fade into the light. */
function trunks(
  seed: number,
  places: readonly number[],
  foot: number,
  wide: number,
  [light, dark]: readonly [string, string],
): string {
  const roll = dice(seed);
  const id = `wood${seed}`;
  const bodies = places.map((x) => {
    const [half, lean, down] = [(wide / 2) * (0.75 + roll() * 0.5), (roll() - 0.5) * 40, foot + roll() * 26];
    return `<path d="M${x - half + lean} -10 Q${x - half * 0.8} ${down * 0.6} ${x - half * 1.5} ${down} Q${x} ${down + half * 0.5} ${x + half * 1.5} ${down} Q${x + half * 0.8} ${down * 0.6} ${x + half + lean} -10 Z" fill="url(#${id})"/>`;
  });
  return `<linearGradient id="${id}"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>${bodies.join('')}`;
}

/** Leaves that hang in from above, deeper at the sides. */
function roof(seed: number, depth: number, size: number, [light, face, dark]: readonly string[]): string {
  const roll = dice(seed);
  const puffs = Array.from({ length: 13 }, (_, i): Puff => {
    const x = (i / 12) * (WIDTH + 60) - 30;
    const aside = Math.abs(x - WIDTH / 2) / (WIDTH / 2);
    return [x, depth * (0.25 + 0.75 * aside ** 1.6) + roll() * 24 - size * 0.5, size * (0.8 + roll() * 0.4)];
  });
  const top = (fill: string, dy = 0) =>
    `<path d="M-40 -10 ${puffs.map(([x, y]) => `L${x.toFixed(0)} ${(y + dy).toFixed(0)}`).join(' ')} L${WIDTH + 40} -10 Z" fill="${fill}"/>`;
  const dabs = Array.from({ length: 26 }, () => {
    const x = roll() * WIDTH;
    const aside = Math.abs(x - WIDTH / 2) / (WIDTH / 2);
    const y = (depth * (0.25 + 0.75 * aside ** 1.6) + size * 0.2) * roll();
    return `<path d="M-16 0 C-7 -11 7 -11 16 0 C7 11 -7 11 -16 0 Z" transform="translate(${x.toFixed(0)} ${y.toFixed(0)}) rotate(${(roll() * 80 - 40).toFixed(0)})"/>`;
  });
  return `${discs(puffs, dark!, 9)}${top(face!)}${discs(puffs, face!)}${discs(puffs, light!, -size * 0.14, size * 0.2)}${top(light!, -size * 0.14)}<g fill="${face}" fill-opacity=".75">${dabs.join('')}</g>`;
}

/** Beams of light that fall in from the upper left. */
const rays = (long: number) =>
  [
    [-60, 70],
    [120, 46],
    [250, 96],
    [430, 54],
  ]
    .map(
      ([x, wide], i) =>
        `<path d="M${x} -20 h${wide! * 0.6} L${x! + wide! * 1.5 + 190} ${long - i * 30} h${-wide! * 1.1} Z" fill="url(#ray)" filter="url(#soft)"/>`,
    )
    .join('');

/** A winding way that comes from the light; `middle` is where it begins. */
function path(middle: number, horizon: number, height: number): string {
  const deep = height - horizon;
  const at = (part: number) => horizon + deep * part;
  return `<path d="M${middle - 14} ${horizon} C${middle + 60} ${at(0.14)} ${middle - 130} ${at(0.3)} ${middle - 120} ${at(0.52)} C${middle - 110} ${at(0.75)} ${middle - 190} ${at(0.9)} ${middle - 230} ${height + 8} H${middle + 210} C${middle + 190} ${at(0.84)} ${middle + 70} ${at(0.72)} ${middle + 60} ${at(0.5)} C${middle + 50} ${at(0.3)} ${middle + 130} ${at(0.15)} ${middle + 16} ${horizon} Z" fill="url(#way)"/>`;
}

function forest(height: number, horizon: number, middle: number, more = ''): string {
  const ground = `M-10 ${horizon + 14} Q200 ${horizon - 16} 400 ${horizon + 2} T778 ${horizon + 8} V${height + 10} H-10 Z`;
  const far = [-10, 120, 236, 330, 470, 560, 680, 790];
  return svg(
    WIDTH,
    height,
    `<defs>${fade('air', '#7CCB9B', '#BDEBBB', '#F4FCD8', '#F4FCD8')}${leafDefs('far', { light: '#D9F5BE', middle: '#B4E4A4', dark: '#8FD19A' })}${leafDefs('mid', { light: '#BDEB86', middle: '#7FCB68', dark: '#4FA95C' })}${thingDefs('#2E6B3F')}${soften('soft', 3)}
     <linearGradient id="lawn" gradientUnits="userSpaceOnUse" x1="0" y1="${horizon}" x2="0" y2="${height}"><stop stop-color="#D3F29A"/><stop offset=".3" stop-color="#A5DF6F"/><stop offset="1" stop-color="#74C653"/></linearGradient>
     <linearGradient id="way" gradientUnits="userSpaceOnUse" x1="0" y1="${horizon}" x2="0" y2="${height}"><stop stop-color="#FFFBE0"/><stop offset=".5" stop-color="#F8E7B4"/><stop offset="1" stop-color="#EFD296"/></linearGradient>
     <linearGradient id="ray" x2="0" y2="1"><stop stop-color="#FFFFE6" stop-opacity=".55"/><stop offset="1" stop-color="#FFFFE6" stop-opacity="0"/></linearGradient></defs>
     <rect width="${WIDTH}" height="${height}" fill="url(#air)"/>
     ${trunks(3, [30, 96, 172, 250, 318, 452, 530, 596, 668, 742], horizon, 26, ['#D3F0C6', '#B6E2B6'])}
     ${trunks(8, [66, 214, 566, 706], horizon + 8, 46, ['#AFDDA9', '#8CCB9C'])}
     ${glow(middle, horizon - 60, 330, 300, '#FFFFE2', 0.95)}
     ${far.map((x, i) => bush('far', x, horizon + 26 + (i % 2) * 10, 66 + (i % 3) * 14)).join('')}
     <path d="${ground}" fill="url(#lawn)"/>${path(middle, horizon, height)}
     ${rays(horizon * 1.12)}
     ${roof(4, horizon * 0.42, 92, ['#A6DEA0', '#8DD095', '#74BE87'])}
     ${roof(11, horizon * 0.26, 84, ['#85D272', '#62BB62', '#459D57'])}
     ${more}`,
    { scale: 1 },
  );
}

const tufts = (list: readonly (readonly [number, number])[], colour: string) =>
  `<g fill="none" stroke="${colour}" stroke-width="6" stroke-linecap="round">${list.map(([x, y]) => `<path d="M${x - 10} ${y} q2 -12 -4 -20 M${x} ${y} v-25 M${x + 10} ${y} q-2 -12 5 -20"/>`).join('')}</g>`;

const CROWN: Puff[] = [
  [84, 196, 76],
  [150, 110, 84],
  [240, 90, 82],
  [330, 120, 80],
  [384, 200, 70],
  [160, 226, 82],
  [310, 228, 80],
  [236, 200, 90],
];
const LEAVES = `<g fill="#5DB945">${[
  [96, 170, 20],
  [180, 96, -14],
  [300, 100, 24],
  [368, 190, -18],
  [220, 190, 10],
  [150, 250, -20],
  [300, 250, 16],
]
  .map(
    ([x, y, angle]) =>
      `<path d="M-16 0 C-7 -11 7 -11 16 0 C7 11 -7 11 -16 0 Z" transform="translate(${x} ${y}) rotate(${angle})"/>`,
  )
  .join('')}</g>`;

const daisies = (
  [
    [250, 1240, 9],
    [560, 1262, 9],
    [40, 1300, 10],
    [732, 1236, 9],
    [206, 1486, 12],
    [660, 1500, 12],
    [96, 1540, 12],
    [560, 1590, 13],
    [40, 1660, 13],
    [724, 1650, 13],
  ] as const
)
  .map(
    ([x, y, r], i) =>
      `<g transform="translate(${x} ${y}) scale(1 .8)">${[0, 72, 144, 216, 288].map((turn) => `<circle cy="${-r}" r="${r * 0.75}" fill="${i % 3 ? '#fff' : '#FFE1EA'}" transform="rotate(${turn})"/>`).join('')}<circle r="${r * 0.6}" fill="#FFC53D"/></g>`,
  )
  .join('');

/** A stem to hide behind; it stands on its lower edge and reaches out of sight. */
function trunk(hole: boolean): string {
  const [width, height] = [260, 900];
  const shape =
    'M66 -10 C74 300 76 560 62 740 C56 812 36 850 4 872 C-2 884 14 892 34 888 C66 882 84 874 104 886 C126 898 150 896 170 884 C190 874 214 890 240 886 C260 882 262 870 248 864 C214 846 202 800 198 740 C188 560 190 300 198 -10 Z';
  const lines = [
    [92, 120, 70],
    [150, 230, 90],
    [104, 420, 60],
    [166, 470, 80],
    [90, 660, 70],
    [150, 770, 60],
    [120, 560, 46],
  ] as const;
  const door = `<g transform="translate(130 600)"><ellipse rx="66" ry="82" fill="#8A5430"/><ellipse cx="4" cy="5" rx="53" ry="68" fill="#2E1C14"/><path d="M-60 -26 Q-44 -78 6 -80" fill="none" stroke="#E0AC74" stroke-width="8" stroke-linecap="round" opacity=".85"/></g>`;
  return svg(
    width,
    height,
    `<defs><linearGradient id="bark" gradientUnits="userSpaceOnUse" x1="50" x2="215" y1="0" y2="0"><stop stop-color="#DBA068"/><stop offset=".45" stop-color="#B67844"/><stop offset="1" stop-color="#7C4A2B"/></linearGradient><radialGradient id="touch"><stop offset=".4" stop-color="#2E6B3F" stop-opacity=".4"/><stop offset="1" stop-color="#2E6B3F" stop-opacity="0"/></radialGradient></defs>
     <ellipse cx="136" cy="880" rx="134" ry="18" fill="url(#touch)"/><path d="${shape}" fill="url(#bark)"/>
     ${stroke('M82 0 C90 300 90 560 76 744 C72 806 52 846 26 866', 9, '#F2C894', 'opacity=".5"')}
     ${lines.map(([x, y, long]) => stroke(`M${x} ${y} q6 ${long / 2} 0 ${long}`, 6, x < 130 ? '#9A6136' : '#6A3D22', 'opacity=".4"')).join('')}
     ${hole ? door : ''}`,
    { scale: 1.2 },
  );
}

export default {
  /** The scene in which the bear hides. It stands on its lower edge; low screens show less of its upper part. */
  scene: forest(
    960,
    700,
    430,
    `${tufts(
      [
        [60, 800],
        [600, 880],
        [706, 800],
        [210, 764],
      ],
      '#7CC955',
    )}`,
  ),
  /** Where the bear was found, as large as the longest screen. Its ground begins a little above the middle. */
  clearing: forest(
    1880,
    880,
    384,
    `${bush('mid', 40, 1010, 120)}${bush('mid', 730, 1000, 128)}${bush('mid', 150, 980, 74)}${bush('mid', 634, 976, 70)}
     ${tufts(
       [
         [110, 1270],
         [690, 1300],
         [60, 1452],
         [590, 1420],
         [150, 1600],
         [706, 1560],
       ],
       '#6FBF4E',
     )}${daisies}
     ${together(thing({ name: 'mushroom', x: 86, y: 1358, size: 104 }), thing({ name: 'mushroom', x: 156, y: 1386, size: 68 }), thing({ name: 'tulip', x: 640, y: 1366, size: 88 }), thing({ name: 'tulip', x: 702, y: 1404, size: 74 }))}
     ${bush('mid', -6, 1800, 150)}${bush('mid', 778, 1806, 164)}${bush('mid', 128, 1850, 96)}${bush('mid', 640, 1850, 92)}
     ${together(thing({ name: 'tulip', x: 196, y: 1740, size: 96 }), thing({ name: 'sunflower', x: 596, y: 1744, size: 132 }))}`,
  ),
  crown: svg(
    460,
    330,
    `<defs><linearGradient id="sun" gradientUnits="userSpaceOnUse" x1="120" y1="10" x2="300" y2="310"><stop stop-color="#B4EC74"/><stop offset=".5" stop-color="#83D45B"/><stop offset="1" stop-color="#57B650"/></linearGradient></defs>${discs(CROWN, '#338A49', 9)}${discs(CROWN, '#4FAE4D')}${discs(CROWN, 'url(#sun)', -9, 13)}${stroke('M60 120 Q92 52 160 44 M196 26 Q240 10 286 26', 12, '#E4FBB0', 'opacity=".6"')}${LEAVES}`,
    { scale: 1.2 },
  ),
  /** Leaves along the upper edge, before everything. */
  eaves: svg(WIDTH, 230, roof(7, 118, 74, ['#8FDB68', '#62BE54', '#3E9A4E']), { scale: 1 }),
  /** Bushes and flowers along the lower edge. */
  hedge: svg(
    WIDTH,
    130,
    `<defs>${leafDefs('near', { light: '#BDEB86', middle: '#74C95F', dark: '#3E9C50' })}${thingDefs('#2E6B3F')}</defs>
     ${[-10, 118, 236, 372, 500, 640, 772].map((x, i) => bush('near', x, 152 + (i % 2) * 8, 76 + (i % 3) * 12)).join('')}
     ${together(thing({ name: 'tulip', x: 62, y: 126, size: 70 }), thing({ name: 'mushroom', x: 700, y: 126, size: 72 }), thing({ name: 'tulip', x: 436, y: 128, size: 56 }))}`,
    { scale: 1.2 },
  ),
  /** Lives in the hollow tree. */
  owl: svg(70, 70, '<emoji name="owl" size="70"/>'),
  'trunk-hollow': trunk(true),
  trunk: trunk(false),
};
