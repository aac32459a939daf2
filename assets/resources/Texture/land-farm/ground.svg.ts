import {
  BAND,
  bush,
  curve,
  glow,
  leafDefs,
  roadLine,
  type Spot,
  SUMMER,
  soften,
  TILE,
  thing,
  thingDefs,
  tree,
  WIDTH,
} from '../land.ts';
import { svg } from '../shapes.ts';

/** Crests of the two hills, counted from their band's upper edge; the road crosses them in the middle. */
const CRESTS: Spot[][] = [
  [
    [-60, 44],
    [120, -8],
    [300, -44],
    [470, -22],
    [640, 22],
    [820, 34],
    [980, 4],
    [1130, -18],
  ],
  [
    [-60, -14],
    [110, 18],
    [290, 38],
    [440, 18],
    [620, -26],
    [790, -46],
    [960, -10],
    [1130, 34],
  ],
];

const rows = (spots: Spot[], colours: [string, string], id: string, lines: Spot[][], width: number) =>
  `<clipPath id="${id}"><path d="${curve(spots, true)}"/></clipPath>
   <path d="${curve(spots, true)}" fill="#5FAE48" opacity=".55" transform="translate(5 8)"/>
   <path d="${curve(spots, true)}" fill="${colours[0]}"/>
   <g clip-path="url(#${id})" fill="none" stroke="${colours[1]}" stroke-width="${width}">${lines.map((line) => `<path d="${curve(line)}"/>`).join('')}</g>
   <path d="${curve(spots, true)}" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="4"/>`;

const flower = (name: string, x: number, y: number, size: number) => thing({ name, x, y, size });

/** Light on its crest, dark in the valley behind the next one. */
const slope = (id: string, top: number, light: string, middle: string, dark: string) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${top - 20}" x2="0" y2="${top + BAND + 10}"><stop stop-color="${light}"/><stop offset=".25" stop-color="${middle}"/><stop offset=".86" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></linearGradient>`;

function road(id: string, top: number): string {
  const line = (colour: string, width: number, opacity = 1, dx = 0, dy = 0) =>
    `<path d="${roadLine}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${opacity}" transform="translate(${dx} ${dy})"/>`;
  const shadow = [132, 126, 120, 114].map((width) => line('#2E7D4B', width, 0.1, 9, 9));
  const light = [56, 42, 28].map((width) => line('#FFFBEC', width, 0.22, -16, 0));
  return `${slope(`${id}v`, top, '#FBE5B4', '#F1D295', '#B98E55')}${slope(`${id}s`, top, '#FFF9E6', '#FFEFC8', '#D6AD72')}${shadow.join('')}${line('#C99A58', 114, 1, 2, 6)}${line(`url(#${id}v)`, 112)}${line(`url(#${id}s)`, 94, 1, -2, -1)}${light.join('')}`;
}

/** One hill, drawn from its band's upper edge down; what is below it is hidden by the next. */
function hill(kind: 0 | 1, top: number): string {
  const crest = CRESTS[kind]!;
  const shape = `${curve(crest)} V${BAND + 160} H-60 Z`;
  const rim = curve(crest);
  const id = `hill${kind}${Math.round(top + 9999)}`;
  const fields =
    kind === 1
      ? // Wheat on the left hill.
        rows(
          [
            [-40, 190],
            [140, 150],
            [330, 176],
            [392, 250],
            [330, 330],
            [120, 350],
            [-60, 320],
          ],
          ['#FBE38E', '#F3CB62'],
          `${id}w`,
          Array.from({ length: 9 }, (_, i) => [
            [-80, 170 + i * 26],
            [140, 140 + i * 26],
            [420, 186 + i * 26],
          ]),
          9,
        )
      : rows(
          [
            [700, 210],
            [860, 150],
            [1110, 170],
            [1130, 330],
            [930, 350],
            [760, 322],
          ],
          ['#B7E37A', '#7FC95A'],
          `${id}g`,
          Array.from({ length: 9 }, (_, i) => [
            [650, 200 + i * 26],
            [880, 146 + i * 26],
            [1140, 170 + i * 26],
          ]),
          11,
        );
  const seen = (from: number, to: number, body: string) =>
    top + to < 4 || top + from > TILE - 4 ? '' : body;
  const behind =
    kind === 1
      ? tree('leaf', 872, -2, 136) + tree('leaf', 956, 26, 108)
      : tree('leaf', 214, 0, 136) + tree('leaf', 124, 30, 100);
  const extras =
    kind === 1
      ? seen(0, 60, bush('leaf', 60, 34, 44) + bush('leaf', 126, 36, 30)) +
        seen(90, 130, flower('blossom', 742, 140, 40) + flower('blossom', 778, 156, 32)) +
        seen(470, 500, flower('tulip', 232, 500, 40) + flower('tulip', 262, 514, 34))
      : seen(0, 60, bush('leaf', 930, 34, 46) + bush('leaf', 1010, 24, 32)) +
        seen(100, 150, flower('blossom', 330, 150, 40) + flower('blossom', 296, 166, 32)) +
        seen(440, 500, flower('tulip', 330, 470, 38) + flower('blossom', 362, 486, 32));
  return `<g transform="translate(0 ${top})">
    ${seen(-60, 60, behind)}
    <clipPath id="${id}"><path d="${shape}"/></clipPath>
    <path d="${shape}" fill="url(#grass)"/>
    <g clip-path="url(#${id})">
      ${glow(kind ? 250 : 330, 90, 520, 210, '#EFFFB0', 0.8)}
      ${glow(kind ? 980 : 1000, 430, 480, 300, '#4FAE50', 0.5)}
      ${seen(150, 330, fields)}
      ${seen(BAND - 60, BAND + 60, `<path d="${curve(CRESTS[1 - kind]!)} V${BAND} H-60 Z" fill="#2E7D4B" opacity=".62" transform="translate(0 ${BAND - 12})" filter="url(#soft14)"/>`)}
      <g transform="translate(0 ${-top})">${road(id, top)}</g>
      ${seen(-40, 40, `<path d="${rim}" fill="none" stroke="#F2FFC4" stroke-width="16" opacity=".75" filter="url(#soft3)"/>`)}
    </g>
    ${extras}</g>`;
}

function ground(): string {
  const hills = [-1, 0, 1, 2].map((i) => hill((i & 1) as 0 | 1, i * BAND));
  return svg(
    WIDTH,
    TILE,
    `<defs><linearGradient id="grass" gradientUnits="userSpaceOnUse" x1="0" y1="-40" x2="0" y2="${BAND + 40}"><stop stop-color="#C2EC7C"/><stop offset=".45" stop-color="#9EDD66"/><stop offset="1" stop-color="#74C65A"/></linearGradient>
     ${soften('soft3', 3)}${soften('soft8', 8)}${soften('soft14', 14)}${soften('soft40', 40)}${thingDefs('#2E6B3F')}${leafDefs('leaf', SUMMER)}</defs>${hills.join('')}`,
    { scale: 1 },
  );
}

export default { ground: ground() };
