import { svg } from '../shapes.ts';
import parts from './parts.json' with { type: 'json' };

/** Where the ground is on the drawing, whose y points down. `parts.json` counts from there, y up. */
const GROUND = 114;
const INK = '#2C3A2A';

const line = (path: string, width = 6) =>
  `<path d="${path}" fill="none" stroke="${INK}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

const BODY =
  'M0 -97 C61 -97 86 -42 83 12 C79 66 45 101 0 101 C-45 101 -79 66 -83 12 C-86 -42 -61 -97 0 -97 Z';
const LEAF_LEFT = 'M2 -116 C-10 -134 -42 -140 -60 -116 C-44 -98 -12 -100 2 -116 Z';
const LEAF_RIGHT = 'M2 -116 C8 -138 38 -152 64 -134 C56 -108 22 -100 2 -116 Z';

const leafGreen = `<defs><linearGradient id="leaf" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#AEEF66"/><stop offset="1" stop-color="#3FA03C"/></linearGradient></defs>`;
const leaf = (shape: string, vein: string) =>
  `${leafGreen}<path d="${shape}" fill="url(#leaf)"/><path d="${vein}" fill="none" stroke="#3C9139" stroke-width="3" stroke-linecap="round" opacity=".55"/>`;

/** Every part is drawn in its place on the whole mascot. */
const drawings: Record<keyof typeof parts, string> = {
  body: `<defs>
      <radialGradient id="skin" cx=".38" cy=".28" r=".86"><stop offset="0" stop-color="#D3F783"/><stop offset=".5" stop-color="#8EDA4F"/><stop offset="1" stop-color="#4CAA38"/></radialGradient>
      <radialGradient id="glow" cx=".66" cy=".9" r=".4"><stop offset="0" stop-color="#D8FF9C" stop-opacity=".5"/><stop offset="1" stop-color="#D8FF9C" stop-opacity="0"/></radialGradient>
    </defs>
    <path d="${BODY}" fill="url(#skin)"/><path d="${BODY}" fill="url(#glow)"/>
    <path d="M-52 -50 Q-38 -76 -8 -80" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" opacity=".6"/>
    <circle cx="-60" cy="-29" r="6" fill="#fff" opacity=".5"/>`,
  stem: '<path d="M-1 -86 Q-5 -104 2 -117" fill="none" stroke="#3F9E3C" stroke-width="10" stroke-linecap="round"/><path d="M-3 -90 Q-6 -104 0 -115" fill="none" stroke="#7ACB4E" stroke-width="3" stroke-linecap="round"/>',
  'leaf-left': leaf(LEAF_LEFT, 'M-4 -117 Q-26 -126 -46 -118'),
  'leaf-right': leaf(LEAF_RIGHT, 'M9 -119 Q28 -134 50 -131'),
  arm: '<path d="M-77 24 Q-102 30 -103 52" fill="none" stroke="#57B33C" stroke-width="16" stroke-linecap="round"/><circle cx="-103" cy="54" r="10" fill="#66C245"/><path d="M-80 21 Q-101 26 -106 44" fill="none" stroke="#93DC5B" stroke-width="5" stroke-linecap="round" opacity=".8"/>',
  'arm-up':
    '<path d="M-77 27 Q-104 18 -108 -8" fill="none" stroke="#57B33C" stroke-width="16" stroke-linecap="round"/><circle cx="-109" cy="-10" r="10" fill="#66C245"/><path d="M-82 20 Q-101 12 -105 -6" fill="none" stroke="#93DC5B" stroke-width="5" stroke-linecap="round" opacity=".8"/>',
  foot: '<path d="M-40 86 L-20 86 Q-18 100 -19 112 Q-20 116 -26 116 H-52 Q-63 116 -59 107 Q-54 98 -44 100 Q-39 96 -40 86 Z" fill="#4CA638"/><path d="M-55 107 Q-50 102 -42 104" fill="none" stroke="#83D056" stroke-width="4" stroke-linecap="round"/>',
  eye: `<defs><linearGradient id="iris" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#1F2A1F"/><stop offset="1" stop-color="#4A5B3A"/></linearGradient></defs>
    <ellipse cx="-28" cy="-4" rx="18" ry="22.5" fill="url(#iris)"/><circle cx="-21.5" cy="-13" r="7.6" fill="#fff"/><circle cx="-34" cy="5" r="3.8" fill="#fff"/><ellipse cx="-26" cy="11" rx="8" ry="3.6" fill="#B8D98A" opacity=".45"/>`,
  'eye-closed': line('M-44 -3 Q-28 9 -12 -3', 7),
  'eye-happy': line('M-44 2 Q-28 -20 -12 2', 7.5),
  cheek: `<defs><radialGradient id="blush"><stop offset=".3" stop-color="#FF9A8B" stop-opacity=".85"/><stop offset="1" stop-color="#FF9A8B" stop-opacity="0"/></radialGradient></defs><ellipse cx="-52" cy="24" rx="17" ry="11.5" fill="url(#blush)"/>`,
  mouth: line('M-20 29 Q0 47 20 29'),
  'mouth-open': `<defs><clipPath id="lips"><path d="M-25 22 Q0 27 25 22 Q22 56 0 56 Q-22 56 -25 22 Z"/></clipPath></defs>
    <path d="M-25 22 Q0 27 25 22 Q22 56 0 56 Q-22 56 -25 22 Z" fill="#9E2F35"/><ellipse cx="0" cy="55" rx="17" ry="13" fill="#F57C74" clip-path="url(#lips)"/>
    <path d="M-25 22 Q0 27 25 22 Q22 56 0 56 Q-22 56 -25 22 Z" fill="none" stroke="${INK}" stroke-width="6" stroke-linejoin="round"/>`,
  'mouth-sad': line('M-17 43 Q0 27 17 43'),
  'mouth-round': `<ellipse cx="0" cy="38" rx="9" ry="11" fill="#9E2F35" stroke="${INK}" stroke-width="6"/>`,
};

const PIXELS_PER_UNIT = 2.2;

export default Object.fromEntries(
  Object.entries(parts).map(([name, { x, y, width, height }]) => {
    const corner = `${x - width / 2} ${GROUND - y - height / 2}`;
    const whole = svg(width, height, drawings[name as keyof typeof parts], { scale: PIXELS_PER_UNIT });
    return [name, whole.replace('viewBox="0 0', `viewBox="${corner}`)];
  }),
);
