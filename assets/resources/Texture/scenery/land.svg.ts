import { fade, svg } from '../shapes.ts';

const WIDTH = 768;

const HILL_FAR = 'M0 92 C120 20 250 22 380 82 C510 142 640 96 768 26 V260 H0 Z';
const HILL_NEAR = 'M0 88 C150 30 320 34 470 92 C590 134 690 112 768 60 V240 H0 Z';

function tufts(places: [x: number, y: number][], colour: string): string {
  const blades = places.map(
    ([x, y]) => `<path d="M${x - 9} ${y} q2 -11 -3 -17 M${x} ${y} v-21 M${x + 9} ${y} q-2 -11 4 -16"/>`,
  );
  return `<g fill="none" stroke="${colour}" stroke-width="5" stroke-linecap="round">${blades.join('')}</g>`;
}

function cloud(width: number, height: number, puffs: [x: number, y: number, r: number][]): string {
  const circles = (dy: number) =>
    puffs.map(([x, y, r]) => `<circle cx="${x}" cy="${y + dy}" r="${r}"/>`).join('');
  return svg(
    width,
    height,
    `<defs><linearGradient id="puff" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${height}"><stop offset=".25" stop-color="#fff"/><stop offset="1" stop-color="#D3EBFA"/></linearGradient></defs>
     <g fill="#B5DCF2">${circles(4)}</g><g fill="url(#puff)">${circles(0)}</g>`,
  );
}

export default {
  'hills-far': svg(
    WIDTH,
    260,
    `<defs>${fade('grass', '#BDEB8B', '#A0DC73')}</defs><path d="${HILL_FAR}" fill="url(#grass)"/><path d="M0 95 C120 23 250 25 380 85 C510 145 640 99 768 29" fill="none" stroke="#D9F7AF" stroke-width="6" opacity=".8"/>`,
  ),
  'hills-near': svg(
    WIDTH,
    240,
    `<defs>${fade('grass', '#97DC68', '#86D25E')}</defs><path d="${HILL_NEAR}" fill="url(#grass)"/><path d="M0 91 C150 33 320 37 470 95 C590 137 690 115 768 63" fill="none" stroke="#B9EE87" stroke-width="6" opacity=".8"/>
     ${tufts(
       [
         [96, 130],
         [250, 96],
         [420, 150],
         [610, 178],
         [706, 140],
       ],
       '#6FC24C',
     )}`,
  ),
  'cloud-1': cloud(210, 124, [
    [48, 82, 36],
    [92, 58, 52],
    [146, 68, 46],
    [174, 88, 30],
    [110, 88, 32],
  ]),
  'cloud-2': cloud(140, 78, [
    [30, 52, 24],
    [62, 36, 33],
    [98, 46, 28],
    [112, 54, 20],
    [70, 56, 19],
  ]),
  sun: svg(
    200,
    200,
    `<defs><radialGradient id="ray"><stop offset=".35" stop-color="#FFF3B0"/><stop offset=".42" stop-color="#FFF6C8" stop-opacity=".55"/><stop offset="1" stop-color="#FFF6C8" stop-opacity="0"/></radialGradient>${fade('disc', '#FFEE93', '#FFD04F')}</defs>
     <circle cx="100" cy="100" r="98" fill="url(#ray)"/><circle cx="100" cy="100" r="44" fill="url(#disc)"/>`,
    { scale: 1 },
  ),
};
