import {
  BAND,
  curve,
  dice,
  glow,
  type Leaves,
  leafDefs,
  pine,
  roadAt,
  roadLine,
  type Spot,
  TILE,
  thingDefs,
  together,
  WIDTH,
} from '../land.ts';
import { svg } from '../shapes.ts';

const FIRS: Leaves = { light: '#9FC0F5', middle: '#5F7FD6', dark: '#3F4FA8' };
const ICE = 54;

const SHORE: Spot[] = [
  [742, 50],
  [606, 32],
  [470, 50],
  [340, 32],
  [196, 84],
  [140, 204],
  [164, 336],
  [262, 424],
  [372, 446],
  [440, 520],
  [552, 544],
  [700, 512],
  [796, 412],
  [852, 276],
  [844, 128],
];
/** On the upper one the road runs left and the landmark stands right, on the lower one the other way round. */
const SHORES: Spot[][] = [SHORE.map(([x, y]) => [WIDTH - x, y]), SHORE];

/** An isle of snow that floats on its ice. */
function isle(kind: 0 | 1, top: number): string {
  const shore = SHORES[kind]!;
  const line = curve(shore, true);
  const middle = shore.reduce((sum, [x]) => sum + x, 0) / shore.length;
  const lower = shore.filter(([, y]) => y > 330).sort(([a], [b]) => a - b);
  const icicles = lower
    .slice(0, -1)
    .flatMap(([x, y], i) => {
      const [nx, ny] = lower[i + 1]!;
      return [0.2, 0.7].map((part, k) => {
        const [px, py] = [x + (nx - x) * part, y + (ny - y) * part + ICE - 14];
        const [half, long] = [20 + ((i + k) % 3) * 6, 34 + ((i * 2 + k) % 3) * 13];
        return `<path d="M${px - half} ${py - 16} C${px - half * 0.7} ${py + long * 0.5} ${px - 11} ${py + long} ${px} ${py + long} C${px + 11} ${py + long} ${px + half * 0.7} ${py + long * 0.5} ${px + half} ${py - 16} Z"/>`;
      });
    })
    .join('');
  return `<g transform="translate(0 ${top})">
    <g fill="url(#ice)">${icicles}</g><path d="${line}" fill="url(#ice)" transform="translate(0 ${ICE})"/><path d="${line}" fill="url(#ice)" transform="translate(0 ${ICE / 2})"/>
    <path d="${line}" fill="#8FA6F6" transform="translate(0 13)"/><path d="${line}" fill="url(#snow)"/>
    <path d="${curve(
      shore.map(([x, y]): Spot => [middle + (x - middle) * 0.975, 284 + (y - 284) * 0.965]),
      true,
    )}" fill="none" stroke="#fff" stroke-width="9" stroke-opacity=".9"/>
    ${glow(kind ? 330 : 700, 190, 190, 120, '#FFFFFF', 0.95)}${glow(kind ? 640 : 470, 410, 130, 80, '#A9B8F2', 0.6)}</g>`;
}

function sparkles(): string {
  const roll = dice(77);
  const dots = Array.from({ length: 70 }, () => {
    const [x, y, r] = [roll() * WIDTH, 14 + roll() * (TILE - 28), 1.5 + roll() * 3.2];
    return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${r.toFixed(1)}" fill="#fff" fill-opacity="${(0.35 + roll() * 0.6).toFixed(2)}"/>`;
  });
  const rays = [
    [196, 540, 20],
    [930, 610, 24],
    [900, 1190, 18],
    [232, 1180, 24],
    [250, 60, 16],
    [860, 760, 14],
    [180, 330, 22],
    [930, 920, 22],
  ].map(
    ([x, y, r]) =>
      `<path d="M0 -1 Q.12 -.12 1 0 Q.12 .12 0 1 Q-.12 .12 -1 0 Q-.12 -.12 0 -1 Z" transform="translate(${x} ${y}) scale(${r})" fill="#FFF3B8"/>`,
  );
  return dots.join('') + rays.join('');
}

/** A ribbon of starlight, firm on the snow and over the deep. */
function ribbon(): string {
  const line = (colour: string, width: number, opacity = 1, dx = 0, dy = 0) =>
    `<path d="${roadLine}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${opacity}" transform="translate(${dx} ${dy})"/>`;
  const halo = [176, 168, 160, 152, 144, 136, 128, 120].map((width) => line('#FFD98A', width, 0.065));
  const stars = Array.from({ length: 24 }, (_, i) => {
    const { x, y, lean } = roadAt(i * 0.25 + 0.125);
    const by = i % 2 ? 34 : -34;
    return `<path d="M0 -1 Q.16 -.16 1 0 Q.16 .16 0 1 Q-.16 .16 -1 0 Q-.16 -.16 0 -1 Z" transform="translate(${(x + by).toFixed(1)} ${y.toFixed(1)}) rotate(${lean.toFixed(0)}) scale(${i % 3 ? 8 : 12})" fill="#FFC94A"/>`;
  });
  return `${halo.join('')}${line('#E29A3E', 112, 1, 2, 7)}${line('#FFD37C', 110)}${line('#FFF1C6', 92, 1, -1, -1)}${line('#FFFBEA', 46, 0.6, -14, 0)}${stars.join('')}`;
}

const STAR = 'M0 -13 L4.3 -5 13 -3.8 6.6 2.6 8.2 11.5 0 7.2 -8.2 11.5 -6.6 2.6 -13 -3.8 -4.3 -5 Z';

function lamp(x: number, y: number): string {
  const star = (fill: string, dy: number) =>
    `<path d="${STAR}" transform="translate(${x} ${y - 72 + dy}) scale(1.25)" fill="${fill}" stroke="${fill}" stroke-width="6" stroke-linejoin="round"/>`;
  return `${glow(x, y - 72, 66, 66, '#FFE58A', 0.8)}<ellipse cx="${x + 6}" cy="${y}" rx="20" ry="6" fill="#5A62B8" fill-opacity=".35"/><rect x="${x - 5}" y="${y - 58}" width="10" height="60" rx="5" fill="#6F7FD8"/><rect x="${x - 5}" y="${y - 58}" width="4" height="58" rx="2" fill="#C9D3FF"/>${star('#E08A12', 3)}${star('url(#gold)', 0)}`;
}

function ground(): string {
  const patch = (x: number, y: number, rx: number, ry: number, colour: string, opacity: number) =>
    [-TILE, 0, TILE]
      .filter((by) => y + by + ry > 0 && y + by - ry < TILE)
      .map((by) => glow(x, y + by, rx, ry, colour, opacity))
      .join('');
  return svg(
    WIDTH,
    TILE,
    `<defs><linearGradient id="snow" x1="0" y1="0" x2="1" y2=".9"><stop stop-color="#FFFFFF"/><stop offset=".5" stop-color="#EDF2FF"/><stop offset="1" stop-color="#BFCBF8"/></linearGradient>
     <linearGradient id="ice" gradientUnits="userSpaceOnUse" x1="0" y1="180" x2="0" y2="640"><stop stop-color="#A9BEFF"/><stop offset=".55" stop-color="#8393F0"/><stop offset="1" stop-color="#5B5FCB"/></linearGradient>
     <linearGradient id="gold" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#FFF3A0"/><stop offset="1" stop-color="#FFC02E"/></linearGradient>${thingDefs('#5A62B8')}${leafDefs('leaf', FIRS)}</defs>
     <rect width="${WIDTH}" height="${TILE}" fill="#4A469F"/>
     ${patch(180, 120, 420, 360, '#7C5BC9', 0.75)}${patch(940, 640, 420, 380, '#8E5CC4', 0.7)}${patch(170, 900, 360, 330, '#2B2C78', 0.8)}${patch(930, 140, 340, 300, '#2B2C78', 0.7)}${patch(210, 620, 260, 190, '#E58AC8', 0.35)}
     ${sparkles()}${isle(1, BAND - TILE)}${isle(0, 0)}${isle(1, BAND)}
     ${together(pine('leaf', 860, 176, 104, '#fff'), pine('leaf', 800, 130, 84, '#fff'), pine('leaf', 216, BAND + 190, 110, '#fff'), pine('leaf', 284, BAND + 132, 84, '#fff'))}
     ${ribbon()}${lamp(386, 500)}${lamp(682, BAND + 500)}${lamp(596, 130)}${lamp(474, BAND + 130)}`,
    { scale: 1 },
  );
}

export default { ground: ground() };
