import {
  BAND,
  bush,
  curve,
  glow,
  type Leaves,
  leafDefs,
  pine,
  roadAt,
  roadLine,
  type Spot,
  TILE,
  thing,
  thingDefs,
  together,
  WIDTH,
} from '../land.ts';
import { svg } from '../shapes.ts';

const PINES: Leaves = { light: '#7FD6A8', middle: '#2F9F84', dark: '#1B6C6C' };
const CLIFF = 92;

/** Front edges of the two terraces, counted from their band's lower edge, where the rock below them begins. */
const EDGES: Spot[][] = [
  [
    [-60, -60],
    [90, -78],
    [210, -50],
    [330, -44],
    [440, -66],
    [640, -66],
    [760, -40],
    [860, -58],
    [980, -84],
    [1130, -60],
  ],
  [
    [-60, -60],
    [80, -84],
    [200, -58],
    [310, -40],
    [430, -66],
    [630, -66],
    [740, -44],
    [860, -50],
    [980, -78],
    [1130, -60],
  ],
];

/** Slabs across the road, as wide as it; light comes from the left. */
function slabs(from: number, to: number): string {
  const list: string[] = [];
  const count = 13;
  for (let i = 0; i < count; i++) {
    const { x, y, lean } = roadAt(from + ((i + 0.5) * (to - from)) / count);
    const cut = [-0.12, 0.16, -0.02][i % 3]! * 100;
    const half = (a: number, b: number, tone: string) =>
      `<rect x="${a + 2}" y="-14" width="${b - a - 4}" height="32" rx="10" fill="#B08F86"/><rect x="${a + 2}" y="-18" width="${b - a - 4}" height="32" rx="10" fill="${tone}"/><path d="M${a + 12} -13 H${b - 16}" stroke="#fff" stroke-opacity=".55" stroke-width="3.500" stroke-linecap="round"/>`;
    list.push(
      `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${lean.toFixed(1)})">${half(-52, cut, i % 2 ? '#FBEBDC' : '#F3DECD')}${half(cut, 52, i % 2 ? '#F1D9C8' : '#F7E5D6')}</g>`,
    );
  }
  return list.reverse().join('');
}

/** Steps hewn into the rock where the road climbs to the next terrace. */
function stairs(level: number): string {
  const { x, y, lean } = roadAt(level);
  const shift = Math.tan((lean * Math.PI) / 180);
  const cheek = (side: number, colour: string, wide: number) =>
    `<path d="M${x + side * 58 - 60 * shift} ${y + 54} L${x + side * 58 + 66 * shift} ${y - 62}" stroke="${colour}" stroke-width="${wide}" stroke-linecap="round"/>`;
  const steps = Array.from({ length: 6 }, (_, i) => {
    const dy = 48 - i * 20;
    const left = x - dy * shift - 54;
    return `<rect x="${left}" y="${y + dy - 8}" width="108" height="22" rx="5" fill="#A9705F"/><rect x="${left}" y="${y + dy - 12}" width="108" height="15" rx="6" fill="url(#tread)"/>`;
  });
  return `${cheek(1, '#8C4F50', 22)}${steps.reverse().join('')}${cheek(-1, '#B97366', 18)}${cheek(-1, '#F7C9AC', 12)}${cheek(1, '#E2A58D', 14)}`;
}

function terrace(kind: 0 | 1, top: number): string {
  const edge = EDGES[kind]!.map(([x, y]): Spot => [x, y + BAND]);
  const lip = curve(edge);
  const foot = edge.map(([x, y], i): Spot => [x + (i % 2 ? 10 : -6), y + CLIFF + (i % 3) * 7]);
  const rock = `${lip} L1130 ${foot.at(-1)![1]} ${curve([...foot].reverse()).replace('M', 'L')} Z`;
  const cracks = edge
    .slice(1, -1)
    .map(([x, y], i) => `<path d="M${x + 22} ${y + 22} q${i % 2 ? 8 : -7} 26 2 ${CLIFF - 34}" />`)
    .join('');
  const bulges = edge
    .slice(1, -1)
    .map(([x, y], i) => glow(x - 20 + (i % 2) * 30, y + 34, 62, 46, '#FFE3CC', 0.85))
    .join('');
  const moss = edge
    .slice(0, -1)
    .flatMap(([x, y], i) => {
      const [nx, ny] = edge[i + 1]!;
      return [0.12, 0.42, 0.74].map((part, k) => {
        const r = [15, 21, 17][(i + k) % 3]!;
        return `<ellipse cx="${x + (nx - x) * part}" cy="${y + (ny - y) * part + 2}" rx="${r * 1.5}" ry="${r}"/>`;
      });
    })
    .join('');
  const falls = kind ? 226 : 846;
  const fallY = BAND - 62;
  const water = `<path d="M${falls - 40} ${fallY - 10} Q${falls} ${fallY - 22} ${falls + 40} ${fallY - 10} L${falls + 46} ${fallY + CLIFF + 6} Q${falls} ${fallY + CLIFF + 24} ${falls - 46} ${fallY + CLIFF + 6} Z" fill="url(#falls)"/>
    <path d="M${falls - 22} ${fallY} V${fallY + 74} M${falls + 2} ${fallY - 4} V${fallY + 88} M${falls + 24} ${fallY} V${fallY + 70}" stroke="#fff" stroke-opacity=".75" stroke-width="6" stroke-linecap="round"/>`;
  const stream = `<path d="M${falls} ${fallY - 6} C${falls} ${fallY - 90} ${falls + (kind ? -90 : 90)} ${fallY - 130} ${kind ? -80 : WIDTH + 80} ${fallY - 176}" fill="none" stroke="#4FA68B" stroke-width="92"/><path d="M${falls} ${fallY - 2} C${falls} ${fallY - 90} ${falls + (kind ? -90 : 90)} ${fallY - 130} ${kind ? -80 : WIDTH + 80} ${fallY - 176}" fill="none" stroke="#6FD3EE" stroke-width="78"/><path d="M${falls - 14} ${fallY - 30} C${falls - 18} ${fallY - 100} ${falls + (kind ? -100 : 84)} ${fallY - 146} ${kind ? -80 : WIDTH + 80} ${fallY - 192}" fill="none" stroke="#C9F4FB" stroke-width="10" stroke-opacity=".8"/>`;
  const pool = `<ellipse cx="${falls + 4}" cy="${fallY + CLIFF + 18}" rx="88" ry="30" fill="#3E9C86"/><ellipse cx="${falls}" cy="${fallY + CLIFF + 14}" rx="84" ry="27" fill="#74D6EF"/><ellipse cx="${falls}" cy="${fallY + CLIFF + 6}" rx="62" ry="17" fill="#fff" fill-opacity=".9"/><ellipse cx="${falls - 34}" cy="${fallY + CLIFF + 14}" rx="24" ry="10" fill="#fff"/><ellipse cx="${falls + 36}" cy="${fallY + CLIFF + 13}" rx="22" ry="9" fill="#fff"/>`;
  const seen = (from: number, to: number, body: string) =>
    top + to < 4 || top + from > TILE - 4 ? '' : body;
  return `<g transform="translate(0 ${top})">
    ${seen(BAND - 20, BAND + 60, `<path d="${rock}" fill="#1F6B66" fill-opacity=".28" transform="translate(14 20)"/>`)}
    <path d="${rock}" fill="url(#rock)"/>${bulges}<g fill="none" stroke="#9A5E55" stroke-opacity=".5" stroke-width="5" stroke-linecap="round">${cracks}</g>
    <path d="M-60 -160 H1130 V${edge.at(-1)![1]} ${curve([...edge].reverse()).replace('M', 'L')} Z" fill="url(#lawn)"/>
    ${glow(kind ? 300 : 220, 130, 420, 190, '#D8F7B4', 0.75)}${glow(kind ? 960 : 1000, 380, 420, 260, '#2E9A86', 0.42)}
    <g fill="#5FBF95">${moss}</g><g fill="#A9E6A8" transform="translate(-3 -9)">${moss}</g>${seen(380, BAND, stream)}
    ${seen(BAND - 90, BAND + 60, water + pool)}</g>`;
}

function ground(): string {
  // From below, since each terrace stands on the one in front of it.
  const terraces = [2, 1, 0, -1].map((i) => terrace((i & 1) as 0 | 1, i * BAND));
  const woods = together(
    pine('leaf', 60, 190, 150),
    pine('leaf', 150, 250, 120),
    pine('leaf', 238, 160, 104),
    bush('leaf', 900, 140, 36),
    thing({ name: 'mushroom', x: 322, y: 420, size: 44 }),
    thing({ name: 'rock', x: 720, y: 470, size: 54 }),
    pine('leaf', 1004, BAND + 196, 150),
    pine('leaf', 914, BAND + 250, 118),
    pine('leaf', 838, BAND + 150, 96),
    bush('leaf', 96, BAND + 150, 36),
    thing({ name: 'mushroom', x: 730, y: BAND + 430, size: 44 }),
  );
  const road = (colour: string, width: number, opacity: number, dx: number, dy: number) =>
    `<path d="${roadLine}" fill="none" stroke="${colour}" stroke-opacity="${opacity}" stroke-width="${width}" transform="translate(${dx} ${dy})"/>`;
  return svg(
    WIDTH,
    TILE,
    `<defs><linearGradient id="lawn" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${BAND}"><stop stop-color="#7ACB9C"/><stop offset=".5" stop-color="#93DBA0"/><stop offset="1" stop-color="#B4EBA6"/></linearGradient>
     <linearGradient id="rock" gradientUnits="userSpaceOnUse" x1="0" y1="${BAND - 70}" x2="0" y2="${BAND + 40}"><stop stop-color="#F0B596"/><stop offset=".6" stop-color="#D88E78"/><stop offset="1" stop-color="#AE6462"/></linearGradient>
     <linearGradient id="falls" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#8BE0F4"/><stop offset="1" stop-color="#DDF8FD"/></linearGradient>
     <linearGradient id="tread" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#FFF3E6"/><stop offset="1" stop-color="#E3C0AF"/></linearGradient>
     ${thingDefs('#1F5F62')}${leafDefs('leaf', PINES)}</defs>
     ${terraces.join('')}
     ${road('#1F6B66', 116, 0.25, 12, 10)}${road('#8F6A66', 112, 1, 2, 5)}${road('#C9A79A', 110, 1, 0, 0)}
     ${slabs(3.36, 5.64)}${slabs(0.36, 2.64)}
     ${stairs(0)}${stairs(3)}${stairs(6)}
     ${woods}`,
    { scale: 1 },
  );
}

export default { ground: ground() };
