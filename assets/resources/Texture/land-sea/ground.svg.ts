import {
  BAND,
  bush,
  curve,
  glow,
  type Leaves,
  leafDefs,
  roadAt,
  roadLine,
  type Spot,
  TILE,
  thing,
  thingDefs,
  WIDTH,
} from '../land.ts';
import { svg } from '../shapes.ts';

const PALMS: Leaves = { light: '#B7E87A', middle: '#63C26B', dark: '#2E9A6C' };

/** Shores of the two islands, counted from their band's upper edge. */
const SHORE: Spot[] = [
  [742, 58],
  [604, 38],
  [468, 58],
  [338, 40],
  [200, 96],
  [146, 220],
  [168, 360],
  [268, 452],
  [372, 478],
  [428, 556],
  [548, 590],
  [694, 560],
  [794, 446],
  [852, 296],
  [846, 140],
];
/** On the upper one the road runs left and the landmark stands right, on the lower one the other way round. */
const SHORES: Spot[][] = [SHORE.map(([x, y]) => [WIDTH - x, y]), SHORE];

/** The shore moved outwards (or inwards) from the island's middle. */
function moved(spots: Spot[], by: number): Spot[] {
  const middle: Spot = [
    spots.reduce((sum, [x]) => sum + x, 0) / spots.length,
    spots.reduce((sum, [, y]) => sum + y, 0) / spots.length,
  ];
  return spots.map(([x, y]) => {
    const [dx, dy] = [x - middle[0], y - middle[1]];
    const length = Math.hypot(dx, dy);
    return [x + (dx / length) * by, y + (dy / length) * by * 0.8];
  });
}

function island(kind: 0 | 1, top: number): string {
  const shore = SHORES[kind]!;
  const line = (by: number) => curve(moved(shore, by), true);
  const side = kind ? 1 : -1;
  const at = (x: number) => WIDTH / 2 - side * (WIDTH / 2 - x);
  return `<g transform="translate(0 ${top})">
    <path d="${line(58)}" fill="#7FE6E6" fill-opacity=".45"/><path d="${line(34)}" fill="#A6F2EC" fill-opacity=".6"/>
    <path d="${line(13)}" fill="#fff" fill-opacity=".95" transform="translate(2 12)"/><path d="${line(0)}" fill="#D9A866" transform="translate(1 13)"/>
    <path d="${line(0)}" fill="url(#sand)"/><path d="${line(-7)}" fill="none" stroke="#FFF9E0" stroke-width="7" stroke-opacity=".8"/>
    <path d="${line(-44)}" fill="#CFA662" fill-opacity=".5" transform="translate(4 7)"/><path d="${line(-46)}" fill="url(#lawn${kind})"/>
    ${glow(at(310), 170, 120, 80, '#F4FFC0', 0.8)}
  </g>`;
}

const PLANK = 34.625;

/** Planks across the road; over the water they rest on piles with a rope at each side. */
function pier(): string {
  const planks: string[] = [];
  const piles: string[] = [];
  const count = Math.round(TILE / PLANK);
  for (let i = -2; i < count + 2; i++) {
    const { x, y, lean } = roadAt(((i + 0.5) * 6) / count);
    const place = `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${lean.toFixed(1)})`;
    const wood = ['url(#plank)', 'url(#plank2)', 'url(#plank3)'][(((i * 7) % 3) + 3) % 3];
    const wide = 106 + ((((i * 5) % 4) + 4) % 4) * 3;
    planks.push(
      `<g transform="${place}"><rect x="${-wide / 2}" y="-10" width="${wide}" height="31" rx="8" fill="#B67A48"/><rect x="${-wide / 2}" y="-16" width="${wide}" height="31.500" rx="8" fill="${wood}"/><path d="M${-wide / 2 + 9} -11.500 H${wide / 2 - 12}" stroke="#fff" stroke-opacity=".35" stroke-width="3" stroke-linecap="round"/></g>`,
    );
  }
  for (let band = 0; band <= 2; band++) {
    const mid = band * 3;
    const posts = [-0.3, 0, 0.3].map((by) => roadAt(mid + by));
    for (const side of [-1, 1]) {
      const spots = posts.map(({ x, y }) => [x + side * 62, y] as const);
      const [a, b, c] = spots as [Spot, Spot, Spot];
      piles.push(
        `<path d="M${a[0]} ${a[1] - 26} Q${(a[0] + b[0]) / 2} ${(a[1] + b[1]) / 2 - 4} ${b[0]} ${b[1] - 26} Q${(b[0] + c[0]) / 2} ${(b[1] + c[1]) / 2 - 4} ${c[0]} ${c[1] - 26}" fill="none" stroke="#FFF3D6" stroke-width="6" stroke-linecap="round"/>`,
        ...spots.map(
          ([x, y]) =>
            `<rect x="${x - 8}" y="${y - 34}" width="16" height="44" rx="7" fill="url(#pile)"/><ellipse cx="${x}" cy="${y - 31}" rx="8" ry="5" fill="#FFD9A0"/>`,
        ),
      );
    }
  }
  return `<path d="${roadLine}" fill="none" stroke="#1B5E7C" stroke-opacity=".28" stroke-width="108" transform="translate(12 14)"/>${planks.reverse().join('')}${piles.join('')}`;
}

const waves = (spots: Spot[]) =>
  `<g fill="none" stroke="#fff" stroke-linecap="round">${spots.map(([x, y]) => `<path d="M${x} ${y} q14 -11 28 0 q14 11 28 0" stroke-width="5.500" stroke-opacity=".6"/><path d="M${x + 34} ${y + 20} q11 -8 22 0" stroke-width="5" stroke-opacity=".4"/>`).join('')}</g>`;

function ground(): string {
  // What reaches over an edge comes in again at the other.
  const patch = (x: number, y: number, rx: number, ry: number, colour: string, opacity: number) =>
    [-TILE, 0, TILE]
      .filter((by) => y + by + ry > 0 && y + by - ry < TILE)
      .map((by) => glow(x, y + by, rx, ry, colour, opacity))
      .join('');
  const light = [
    patch(930, 560, 420, 330, '#1489C0', 0.55),
    patch(150, 90, 360, 300, '#8DF0EC', 0.5),
    patch(130, 1130, 330, 260, '#1489C0', 0.4),
  ];
  return svg(
    WIDTH,
    TILE,
    `<defs><linearGradient id="sand" x1="0" y1="0" x2="1" y2=".7"><stop stop-color="#FFF6D2"/><stop offset=".6" stop-color="#FFE7AE"/><stop offset="1" stop-color="#F6CF8B"/></linearGradient>
     ${[0, 1].map((i) => `<linearGradient id="lawn${i}" x1="0" y1="0" x2="1" y2=".8"><stop stop-color="#CDEF86"/><stop offset=".5" stop-color="#93DB74"/><stop offset="1" stop-color="#5DC07A"/></linearGradient>`).join('')}
     ${[
       ['plank', '#F8CE94', '#DE9F5F'],
       ['plank2', '#F2C384', '#D69453'],
       ['plank3', '#FBD8A4', '#E5AA6C'],
     ]
       .map(
         ([id, a, b]) =>
           `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="0"><stop stop-color="${a}"/><stop offset="1" stop-color="${b}"/></linearGradient>`,
       )
       .join('')}
     <linearGradient id="pile" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#E7A768"/><stop offset="1" stop-color="#9C5F35"/></linearGradient>
     ${thingDefs('#2C7A5E')}${leafDefs('leaf', PALMS)}</defs>
     <rect width="${WIDTH}" height="${TILE}" fill="#3FC4DF"/>${light.join('')}
     ${waves([
       [150, 330],
       [860, 640],
       [236, 560],
       [800, 980],
       [90, 760],
       [900, 60],
       [170, 40],
       [880, 1180],
       [180, 1170],
       [960, 820],
       [40, 200],
     ])}
     ${island(0, 0)}${island(1, BAND)}
     ${pier()}
     ${bush('leaf', 836, 190, 34)}${bush('leaf', 232, BAND + 190, 34)}
     ${thing({ name: 'hibiscus', x: 376, y: 520, size: 34 })}${thing({ name: 'spiral-shell', x: 420, y: 586, size: 34 })}${thing({ name: 'hibiscus', x: 700, y: BAND + 470, size: 34 })}`,
    { scale: 1 },
  );
}

export default { ground: ground() };
