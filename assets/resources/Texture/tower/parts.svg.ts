import { fall, sheetOf, stroke } from '../creature.ts';

const SHEET = { width: 420, height: 420, below: 40 };
const STONE = ['#FFF4DC', '#EBCFA2', '#C79F6E'] as const;
const CLOTH = {
  blue: ['#7CC4F8', '#2F74D0', '#1E4FA3'],
  red: ['#F98D9A', '#C42F52', '#8E1D40'],
} as const;

const stone = `<linearGradient id="stone"><stop offset="0" stop-color="${STONE[0]}"/><stop offset=".55" stop-color="${STONE[1]}"/><stop offset="1" stop-color="${STONE[2]}"/></linearGradient>`;

function bricks(rows: readonly (readonly [y: number, xs: readonly number[]])[]): string {
  return rows
    .map(([y, xs]) =>
      xs
        .map(
          (x) => `<rect x="${x}" y="${y}" width="42" height="20" rx="8" fill="#D9B583" fill-opacity=".55"/>`,
        )
        .join(''),
    )
    .join('');
}

const block = (y: number, height: number, half: number) =>
  `<rect x="${-half}" y="${y}" width="${2 * half}" height="${height}" rx="12" fill="url(#stone)"/><rect x="${-half}" y="${y + height - 9}" width="${2 * half}" height="9" rx="4.5" fill="#A97F50" fill-opacity=".4"/>`;

const coloured = (name: string, [light, dark, deep]: readonly [string, string, string]) => ({
  [`banner-${name}`]: `<defs>${fall('cloth', light, dark)}</defs><path d="M-44 -206 H44 V-112 L0 -84 L-44 -112 Z" fill="${deep}" transform="translate(0 5)"/><path d="M-44 -206 H44 V-112 L0 -84 L-44 -112 Z" fill="url(#cloth)"/>${stroke('M-36 -116 L0 -93 L36 -116', 5, '#FFD25C')}
    <path d="M-24 -136 L-28 -166 L-13 -154 L0 -172 L13 -154 L28 -166 L24 -136 Z" fill="#FFD25C" stroke="#FFD25C" stroke-width="5" stroke-linejoin="round"/>`,
});

const merlons = [-118, -61, -4, 53]
  .map(
    (x) =>
      `<rect x="${x}" y="-262" width="64" height="44" rx="10" fill="url(#stone)"/><rect x="${x + 6}" y="-258" width="30" height="8" rx="4" fill="#fff" fill-opacity=".7"/>`,
  )
  .join('');

export default sheetOf(
  SHEET,
  {
    ...coloured('blue', CLOTH.blue),
    ...coloured('red', CLOTH.red),
    foot: `<defs>${stone}${fall('door', '#A8693A', '#6E4023')}</defs>${block(-84, 88, 112)}${bricks([
      [-70, [-98, 60]],
      [-38, [-88, 52]],
    ])}<path d="M-36 2 V-40 C-36 -70 36 -70 36 -40 V2 Z" fill="#C79F6E"/><path d="M-28 2 V-38 C-28 -60 28 -60 28 -38 V2 Z" fill="url(#door)"/>${stroke('M0 -52 V0 M-14 -46 V0 M14 -46 V0', 3, '#5A3218', 'opacity=".5"')}<circle cx="18" cy="-20" r="4" fill="#FFD25C"/>`,
    middle: `<defs>${stone}</defs>${block(-150, 72, 100)}${bricks([
      [-138, [-88, 48]],
      [-110, [-60, 20]],
    ])}`,
    upper: `<defs>${stone}</defs>${block(-214, 72, 100)}${bricks([
      [-202, [-90, 50]],
      [-174, [-74, 30]],
    ])}`,
    top: `<defs>${stone}</defs>${merlons}${block(-232, 36, 124)}`,
    /** Where one stands, behind the battlements. */
    floor: `<ellipse cx="0" cy="-232" rx="112" ry="16" fill="#A97F50"/>`,
  },
  1.5,
);
