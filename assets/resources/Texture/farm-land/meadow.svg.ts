import {
  bush,
  curve,
  glow,
  leafDefs,
  type Spot,
  SUMMER,
  soften,
  thing,
  thingDefs,
  together,
  tree,
} from '../land.ts';
import { svg } from '../shapes.ts';

const WIDTH = 768;
const HEIGHT = 1420;

/** Crests of the hills, the farthest first. */
const CRESTS: Spot[][] = [
  [
    [-60, 92],
    [150, 44],
    [360, 74],
    [590, 26],
    [830, 70],
  ],
  [
    [-60, 150],
    [170, 128],
    [400, 168],
    [620, 138],
    [830, 108],
  ],
  [
    [-60, 560],
    [200, 606],
    [470, 566],
    [830, 616],
  ],
  [
    [-60, 1010],
    [260, 964],
    [540, 1016],
    [830, 976],
  ],
];

const hill = (crest: Spot[], i: number, next: Spot[] | undefined) => {
  const shape = `${curve(crest)} V${HEIGHT + 20} H-60 Z`;
  const top = Math.min(...crest.map(([, y]) => y));
  const foot = next ? next[1]![1] : HEIGHT;
  const colours = i
    ? `<stop stop-color="#C2EC7C"/><stop offset=".4" stop-color="#A2DF69"/><stop offset="1" stop-color="#78C95B"/>`
    : `<stop stop-color="#D3F3A0"/><stop offset="1" stop-color="#B2E683"/>`;
  return `<linearGradient id="slope${i}" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${Math.max(foot, top + 120)}">${colours}</linearGradient>
    <clipPath id="cut${i}"><path d="${shape}"/></clipPath><path d="${shape}" fill="url(#slope${i})"/>
    <g clip-path="url(#cut${i})">${i ? glow(210, top + 90, 420, 130, '#EFFFB0', 0.6) : ''}${next && i ? `<path d="${curve(next)} V${HEIGHT} H-60 Z" fill="#2E7D4B" fill-opacity=".5" transform="translate(0 -10)" filter="url(#soft14)"/>` : ''}
    <path d="${curve(crest)}" fill="none" stroke="#F2FFC4" stroke-width="13" stroke-opacity=".75" filter="url(#soft3)"/></g>`;
};

/** Posts and rails along a hill. */
function fence(from: number, to: number, y: (x: number) => number): string {
  const posts: string[] = [];
  const rail = (dy: number) => {
    let path = `M${from} ${y(from) + dy}`;
    for (let x = from + 20; x <= to; x += 20) path += ` L${x} ${(y(x) + dy).toFixed(1)}`;
    return `<path d="${path}" fill="none" stroke="#D9B892" stroke-width="9" stroke-linecap="round" transform="translate(0 2.500)"/><path d="${path}" fill="none" stroke="#FFF6E6" stroke-width="7" stroke-linecap="round"/>`;
  };
  for (let x = from + 8; x <= to; x += 52)
    posts.push(
      `<rect x="${x - 7}" y="${(y(x) - 47).toFixed(1)}" width="14" height="50" rx="6" fill="#D9B892"/><rect x="${x - 7}" y="${(y(x) - 48).toFixed(1)}" width="11" height="49" rx="5.500" fill="#FFFAF0"/>`,
    );
  return `${rail(-34)}${rail(-17)}${posts.join('')}`;
}

const flower = (name: string, x: number, y: number, size: number) => thing({ name, x, y, size });

/** Hills without a road, for scenes; what stands on them comes on top. */
const land = (things: string) =>
  svg(
    WIDTH,
    HEIGHT,
    `<defs>${soften('soft3', 3)}${soften('soft14', 14)}${thingDefs('#2E6B3F')}${leafDefs('leaf', SUMMER)}</defs>${hill(CRESTS[0]!, 0, CRESTS[1])}${hill(CRESTS[1]!, 1, CRESTS[2])}${hill(CRESTS[2]!, 2, CRESTS[3])}${hill(CRESTS[3]!, 3, undefined)}${together(things)}`,
    { scale: 1 },
  );

export default {
  meadow: land(
    tree('leaf', 700, 148, 150) +
      tree('leaf', 628, 158, 112) +
      fence(396, 770, (x) => 214 + 14 * Math.sin(x / 130)) +
      bush('leaf', 744, 604, 40) +
      bush('leaf', 22, 588, 38) +
      flower('tulip', 700, 478, 40) +
      flower('blossom', 734, 500, 34) +
      flower('blossom', 34, 468, 34) +
      flower('tulip', 40, 850, 40) +
      flower('blossom', 72, 872, 34) +
      bush('leaf', 738, 1000, 44),
  ),
};
