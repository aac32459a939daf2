import { cheeks, eyes, gleam, groundShadow, mouths, part } from '../character.ts';

/** Burning, and gone out. The colours run over the whole flame, so its tongues leave no seams. */
const LOOKS = {
  '': ['#FFD447', '#FF9A2B', '#F4502C', '#FFF0A0', '#FFC93A'],
  '-out': ['#D3D9E4', '#B2BCCD', '#8F9CB2', '#EDF0F5', '#CDD5E1'],
} as const;

const BODY =
  'M0 0 C-58 0 -92 -34 -90 -80 C-88 -118 -58 -138 -30 -150 C-10 -158 16 -158 36 -148 C66 -134 92 -112 92 -78 C92 -32 58 0 0 0 Z';
const TONGUES = {
  left: 'M-88 -74 C-96 -120 -66 -140 -66 -186 C-44 -172 -26 -146 -24 -104 L-40 -64 Z',
  middle: 'M-50 -96 C-46 -158 -6 -180 6 -238 C34 -208 56 -168 52 -96 L0 -70 Z',
  right: 'M88 -72 C102 -104 90 -136 84 -164 C62 -160 34 -140 24 -104 L40 -62 Z',
};
const INNER =
  'M0 -6 C-44 -6 -66 -32 -62 -66 C-58 -96 -34 -104 -26 -134 C-10 -126 -6 -116 -2 -104 C6 -122 14 -136 18 -158 C30 -128 64 -104 64 -64 C64 -30 42 -6 0 -6 Z';

const colours = ([low, middle, high, light, warm]: (typeof LOOKS)['']) =>
  `<defs><linearGradient id="fire" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="-236"><stop stop-color="${low}"/><stop offset=".38" stop-color="${middle}"/><stop offset=".9" stop-color="${high}"/></linearGradient><linearGradient id="core" gradientUnits="userSpaceOnUse" x1="0" y1="-10" x2="0" y2="-156"><stop stop-color="${light}"/><stop offset="1" stop-color="${warm}"/></linearGradient></defs>`;

const family = Object.entries(LOOKS).flatMap(([suffix, look]) => {
  const paint = colours(look as (typeof LOOKS)['']);
  const shape = (path: string, fill = 'fire') =>
    part(`${paint}<path d="${path}" fill="url(#${fill})"/>`, 2.4);
  return [
    [
      `body${suffix}`,
      part(
        `${paint}<path d="${BODY}" fill="url(#fire)"/>${gleam('M-74 -84 Q-72 -108 -52 -122', 9, 0.55)}`,
        2.4,
      ),
    ],
    [`left${suffix}`, shape(TONGUES.left)],
    [`middle${suffix}`, shape(TONGUES.middle)],
    [`right${suffix}`, shape(TONGUES.right)],
    [`inner${suffix}`, shape(INNER, 'core')],
  ];
});

export default {
  ...Object.fromEntries(family),
  ...eyes(0, 29, -66, 18),
  ...mouths(0, -38, 13),
  cheeks: cheeks(0, 50, -46, 13, '#FF6A4D'),
  shadow: groundShadow(92, 15),
  glow: part(
    '<defs><radialGradient id="light"><stop offset=".2" stop-color="#FFE27A" stop-opacity=".85"/><stop offset=".55" stop-color="#FFC24A" stop-opacity=".32"/><stop offset="1" stop-color="#FFB03A" stop-opacity="0"/></radialGradient></defs><circle cy="-100" r="178" fill="url(#light)"/>',
    0.6,
  ),
  ember: part('<circle r="9" fill="#FFB52E" opacity=".45"/><circle r="5.500" fill="#FFE98A"/>', 2),
  smoke: part(
    '<defs><radialGradient id="puff" cx=".4" cy=".35" r=".7"><stop stop-color="#fff" stop-opacity=".95"/><stop offset="1" stop-color="#C7D5E2" stop-opacity=".75"/></radialGradient></defs><circle r="18" fill="url(#puff)"/><circle cx="15" cy="7" r="12" fill="url(#puff)"/>',
    1.6,
  ),
};
