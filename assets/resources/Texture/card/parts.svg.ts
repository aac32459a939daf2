import { fall, sheetOf, stroke } from '../creature.ts';

const SHEET = { width: 200, height: 250, below: 125 };
const [W, H] = [156, 206];
const plate = (fill: string, inset = 0, radius = 30) =>
  `<rect x="${-W / 2 + inset}" y="${-H / 2 + inset}" width="${W - 2 * inset}" height="${H - 2 * inset}" rx="${radius - inset * 0.7}" fill="${fill}"/>`;
const lower = (fill: string) =>
  `<rect x="${-W / 2}" y="${-H / 2 + 10}" width="${W}" height="${H}" rx="30" fill="${fill}"/>`;

/** From where something hit it to the edges; the number stays readable. */
const CRACK =
  'M44 -62 L30 -82 L34 -104 M44 -62 L62 -74 L80 -70 M44 -62 L58 -42 L54 -22 L80 -2 M44 -62 L18 -58 L2 -74 L-18 -68 L-34 -86 L-52 -82 L-80 -92 M-18 -68 L-30 -52 L-50 -50';
const CRACK_LOW = 'M-80 66 L-58 58 L-46 72 L-24 70 L-12 84 L-16 104 M-46 72 L-52 88 M80 58 L62 66 L56 82';

/** Seven pieces of the broken card. */
const SHARDS = [
  'M-78 -103 H-10 L-30 -48 L-46 -22 L-78 -34 Z',
  'M-10 -103 H78 V-30 L40 -16 L22 -44 L-4 -20 L-30 -48 Z',
  'M-78 -34 L-46 -22 L-40 36 L-78 48 Z',
  'M-46 -22 L-30 -48 L-4 -20 L12 34 L-18 62 L-40 36 Z',
  'M-4 -20 L22 -44 L40 -16 L78 -30 V40 L36 56 L12 34 Z',
  'M-78 48 L-40 36 L-18 62 L0 103 H-78 Z',
  'M-18 62 L12 34 L36 56 L78 40 V103 H0 Z',
];

const clip = `<clipPath id="card"><rect x="${-W / 2}" y="${-H / 2}" width="${W}" height="${H}" rx="30"/></clipPath>`;
const face = fall('face', '#FFFFFF', '#FFF1D2');

export default sheetOf(
  SHEET,
  {
    front: `<defs>${face}</defs>${lower('#DDB476')}${plate('#FFFFFF')}${plate('url(#face)', 7)}<rect x="-66" y="-91" width="132" height="182" rx="22" fill="none" stroke="#F3D49A" stroke-width="4" stroke-dasharray="2 11" stroke-linecap="round"/>`,
    back: `<defs>${fall('night', '#8D7BEF', '#5B47C4')}</defs>${lower('#3F2E99')}${plate('#FFFFFF')}${plate('url(#night)', 8)}<rect x="-58" y="-83" width="116" height="166" rx="18" fill="none" stroke="#B9ACFF" stroke-width="4"/>
      <path d="M0 -42 L12 -13 L43 -11 L19 9 L27 39 L0 22 L-27 39 L-19 9 L-43 -11 L-12 -13 Z" fill="#FFD24D" stroke="#FFB02E" stroke-width="6" stroke-linejoin="round"/><circle cx="-40" cy="-66" r="5" fill="#CFC6FF"/><circle cx="40" cy="66" r="5" fill="#CFC6FF"/><circle cx="42" cy="-62" r="3.5" fill="#CFC6FF"/><circle cx="-42" cy="60" r="3.5" fill="#CFC6FF"/>`,
    right: `<defs>${fall('leaf', '#E6F9C6', '#B9EC85')}</defs>${lower('#3A9A33')}${plate('#58C23F')}${plate('url(#leaf)', 9)}`,
    glow: `<defs><radialGradient id="light"><stop offset=".3" stop-color="#FFF3A0"/><stop offset="1" stop-color="#FFE26A" stop-opacity="0"/></radialGradient></defs><ellipse cx="0" cy="0" rx="99" ry="124" fill="url(#light)"/>`,
    tick: `${stroke('M-40 4 L-12 32 L42 -30', 34, '#fff')}${stroke('M-40 4 L-12 32 L42 -30', 21, '#58C23F')}`,
    crack: `<defs>${clip}</defs><g clip-path="url(#card)">${stroke(CRACK, 7, '#fff', 'transform="translate(1.5 2.5)"')}${stroke(CRACK, 4.6, '#C08F50')}${stroke(CRACK_LOW, 3.6, '#D2A76A')}</g>`,
    gleam: `<defs>${clip}</defs><g clip-path="url(#card)"><path d="M-30 -110 L6 -110 L-44 110 L-80 110 Z" fill="#fff" fill-opacity=".75"/></g>`,
    ...Object.fromEntries(
      SHARDS.map((path, i) => [
        `shard${i}`,
        `<defs>${clip}<linearGradient id="face" gradientUnits="userSpaceOnUse" x1="0" y1="-103" x2="0" y2="103"><stop stop-color="#FFFDF6"/><stop offset="1" stop-color="#FFE9BD"/></linearGradient></defs><g clip-path="url(#card)"><path d="${path}" fill="url(#face)" stroke="#D9B06E" stroke-width="5" stroke-linejoin="round"/></g>`,
      ]),
    ),
  },
  1.6,
);
