import { cut, faceAt } from '../cut.ts';
import { fade, svg } from '../shapes.ts';
import places from './parts.json' with { type: 'json' };

const round = (id: string, light: string, middle: string, dark: string) =>
  `<radialGradient id="${id}" cx=".35" cy=".25" r=".9"><stop stop-color="${light}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></radialGradient>`;
const paint = `<defs>${round('pink', '#FFE1DC', '#FFB3AE', '#EE8287')}${round('snout', '#FFC4BE', '#FA9893', '#E8757A')}${round('milk', '#FFFFFF', '#FBF6F0', '#D9CCC4')}${round('muzzle', '#FFE0D4', '#FFC1B0', '#F09A8C')}${round('down', '#FFF5A8', '#FFDA4A', '#F5AE26')}${fade('beak', '#FFB04A', '#F0792A')}${fade('patch', '#8B6F66', '#6A514B')}${fade('horn', '#FFF3D0', '#E3C083')}${fade('bell', '#FFE07A', '#F2A41E')}</defs>`;
const gleam = (path: string, width = 6) =>
  `<path d="${path}" fill="none" stroke="#fff" stroke-width="${width}" stroke-linecap="round" stroke-opacity=".65"/>`;

const leg = (fill: string, hoof: string) =>
  `${paint}<path d="M-9 -26 H9 V-6 Q9 0 3 0 H-4 Q-10 0 -9 -6 Z" fill="${fill}"/><path d="M-9 -9 H9 V-6 Q9 0 3 0 H-4 Q-10 0 -9 -6 Z" fill="${hoof}"/>`;

/** All look to the left, where they run; y points down, the ground is at 0. */
export const drawings: Record<string, string> = {
  'pig-leg': leg('#F3949A', '#C9616B'),
  'pig-tail': `${paint}<path d="M60 -52 q16 2 14 -10 q-3 -10 -11 -3 q-5 8 8 11 q12 1 15 -6" fill="none" stroke="#EE8287" stroke-width="7" stroke-linecap="round"/>`,
  'pig-body': `${paint}<path d="M16 -88 C52 -88 70 -70 70 -46 C70 -24 50 -12 18 -12 C-14 -12 -32 -24 -32 -46 C-32 -70 -16 -88 16 -88 Z" fill="url(#pink)"/>${gleam('M22 -79 Q44 -78 54 -66')}`,
  'pig-ear': `${paint}<path d="M-44 -108 Q-62 -138 -52 -144 Q-36 -144 -22 -120 Z" fill="url(#snout)" stroke="#F39A9C" stroke-width="5" stroke-linejoin="round"/>`,
  'pig-head': `${paint}<path d="M-18 -126 C16 -126 32 -104 32 -80 C32 -52 12 -38 -18 -38 C-48 -38 -68 -52 -68 -80 C-68 -104 -52 -126 -18 -126 Z" fill="url(#pink)"/>${gleam('M-52 -98 Q-46 -112 -30 -116')}`,
  'pig-snout': `${paint}<rect x="-38" y="-82" width="40" height="27" rx="13.500" fill="#DB6E74"/><rect x="-38" y="-84" width="40" height="26" rx="13" fill="url(#snout)"/><ellipse cx="-26" cy="-71" rx="4" ry="5.500" fill="#B54F5B"/><ellipse cx="-10" cy="-71" rx="4" ry="5.500" fill="#B54F5B"/>`,
  'cow-leg': leg('#E9DFD7', '#6A514B'),
  'cow-tail': `${paint}<path d="M66 -70 Q88 -66 84 -40" fill="none" stroke="#D9CCC4" stroke-width="7" stroke-linecap="round"/><path d="M84 -44 Q96 -34 86 -22 Q72 -30 84 -44 Z" fill="#6A514B"/>`,
  'cow-body': `${paint}<clipPath id="hide"><path d="M16 -90 C54 -90 74 -72 74 -48 C74 -24 52 -12 20 -12 C-14 -12 -32 -24 -32 -48 C-32 -72 -16 -90 16 -90 Z"/></clipPath><path d="M16 -90 C54 -90 74 -72 74 -48 C74 -24 52 -12 20 -12 C-14 -12 -32 -24 -32 -48 C-32 -72 -16 -90 16 -90 Z" fill="url(#milk)"/><g clip-path="url(#hide)"><path d="M26 -96 Q20 -66 44 -62 Q70 -60 80 -84 L70 -100 Z M48 -16 Q34 -34 52 -40 Q70 -42 76 -24 L66 -6 Z" fill="url(#patch)"/></g>`,
  'cow-ear': `${paint}<path d="M-56 -106 Q-88 -118 -92 -104 Q-90 -88 -58 -90 Z" fill="url(#milk)" stroke="#E2D6CE" stroke-width="4" stroke-linejoin="round"/><path d="M-62 -101 Q-80 -108 -84 -102 Q-80 -95 -62 -95 Z" fill="#FFB9AE"/>`,
  'cow-horn': `${paint}<path d="M-48 -118 Q-58 -138 -44 -146 Q-40 -132 -30 -124 Z" fill="url(#horn)" stroke="#E9CB94" stroke-width="4" stroke-linejoin="round"/>`,
  'cow-head': `${paint}<clipPath id="brow"><path d="M-18 -128 C14 -128 30 -108 30 -82 C30 -52 12 -38 -18 -38 C-48 -38 -66 -52 -66 -82 C-66 -108 -50 -128 -18 -128 Z"/></clipPath><path d="M-18 -128 C14 -128 30 -108 30 -82 C30 -52 12 -38 -18 -38 C-48 -38 -66 -52 -66 -82 C-66 -108 -50 -128 -18 -128 Z" fill="url(#milk)"/><g clip-path="url(#brow)"><path d="M-6 -134 Q-16 -104 4 -78 Q22 -66 38 -82 V-134 Z" fill="url(#patch)"/></g>`,
  'cow-snout': `${paint}<rect x="-52" y="-70" width="68" height="36" rx="18" fill="#DE8478"/><rect x="-52" y="-72" width="68" height="35" rx="17.500" fill="url(#muzzle)"/><ellipse cx="-33" cy="-60" rx="4" ry="5" fill="#B8645C"/><ellipse cx="-3" cy="-60" rx="4" ry="5" fill="#B8645C"/>`,
  'cow-bell': `${paint}<path d="M-28 -36 H-8 L-4 -18 Q-18 -12 -32 -18 Z" fill="url(#bell)" stroke="#E0921A" stroke-width="3" stroke-linejoin="round"/><circle cx="-18" cy="-13" r="4.500" fill="#C97A12"/>`,
  'chick-leg': `${paint}<path d="M0 -18 V-3 M0 -3 H-11 M0 -3 L-5 -9" fill="none" stroke="#EE7F2B" stroke-width="6.500" stroke-linecap="round" stroke-linejoin="round"/>`,
  'chick-tail': `${paint}<path d="M38 -56 Q62 -70 70 -60 Q68 -50 58 -48 Q66 -42 60 -36 Q48 -32 36 -38 Z" fill="#F5B52C" stroke="#F5B52C" stroke-width="5" stroke-linejoin="round"/>`,
  'chick-body': `${paint}<path d="M0 -110 C34 -110 50 -86 50 -58 C50 -28 30 -12 0 -12 C-30 -12 -50 -28 -50 -58 C-50 -86 -34 -110 0 -110 Z" fill="url(#down)"/>${gleam('M-34 -82 Q-27 -98 -10 -101', 7)}`,
  'chick-tuft': `${paint}<path d="M-2 -104 Q-18 -122 -12 -130 Q-4 -128 0 -118 Q0 -136 10 -136 Q16 -128 8 -114 Q20 -122 24 -114 Q20 -104 6 -102 Z" fill="#FFCF3F" stroke="#FFCF3F" stroke-width="4" stroke-linejoin="round"/>`,
  'chick-wing': `${paint}<path d="M26 -62 Q52 -66 58 -46 Q54 -38 46 -38 Q46 -30 36 -30 Q20 -32 18 -48 Q18 -60 26 -62 Z" fill="#F8BB30"/><path d="M28 -54 Q40 -56 48 -49" fill="none" stroke="#fff" stroke-width="4.500" stroke-linecap="round" stroke-opacity=".6"/>`,
  'chick-beak': `${paint}<path d="M-22 -62 Q-8 -72 6 -62 Q0 -50 -8 -49 Q-17 -50 -22 -62 Z" fill="url(#beak)" stroke="#F08A33" stroke-width="3" stroke-linejoin="round"/><path d="M-18 -61 Q-8 -57 2 -61" fill="none" stroke="#B5501A" stroke-width="3" stroke-linecap="round"/>`,
  dust: `<path d="M-15 6 A9 9 0 0 1 -10 -9 A11 11 0 0 1 10 -9 A9 9 0 0 1 15 6 Z" fill="#FFF6DC" fill-opacity=".95"/>`,
};

const mirrored = (name: string, x: number) =>
  `<g transform="translate(${x} 0) scale(-1 1)">${drawings[name]}</g>`;
const legs = (name: string, ...xs: number[]) =>
  xs.map((x) => `<g transform="translate(${x} 0)">${drawings[name]}</g>`).join('');
const smile = (x: number, y: number) =>
  `<path d="M${x - 10} ${y} q10 8 20 0" fill="none" stroke="#2C3A2A" stroke-width="4.500" stroke-linecap="round"/>`;
const laugh = (x: number, y: number) =>
  `<path d="M${x - 12} ${y - 2} Q${x} ${y + 2} ${x + 12} ${y - 2} Q${x + 10} ${y + 13} ${x} ${y + 13} Q${x - 10} ${y + 13} ${x - 12} ${y - 2} Z" fill="#9E2F35" stroke="#2C3A2A" stroke-width="3.500" stroke-linejoin="round"/>`;

/** Whole animals, standing still. */
const whole = (kind: string, glad: boolean): string => {
  const mood = glad ? 'glad' : 'awake';
  const mouth = glad ? laugh : smile;
  if (kind === 'chick')
    return `${drawings['chick-tail']}${legs('chick-leg', -12, 16)}${drawings['chick-tuft']}${drawings['chick-body']}${drawings['chick-wing']}${glad ? laugh(-8, -52) : ''}${faceAt(-8, -66, 0.7, mood, false)}${drawings['chick-beak']}`;
  const [tail, leg, body, ear, head, snout] = ['tail', 'leg', 'body', 'ear', 'head', 'snout'].map(
    (part) => `${kind}-${part}`,
  ) as [string, string, string, string, string, string];
  const cow = kind === 'cow';
  return `${drawings[tail]}${legs(leg, -14, 50, 6, 32)}${drawings[body]}${drawings[ear]}${mirrored(ear, -36)}${cow ? `${drawings['cow-horn']}${mirrored('cow-horn', -36)}` : ''}${drawings[head]}${faceAt(-18, cow ? -86 : -84, cow ? 0.6 : 0.62, mood, false)}${drawings[snout]}${mouth(-18, cow ? -49 : -52)}${cow ? drawings['cow-bell'] : ''}`;
};

const KINDS = ['chick', 'pig', 'cow'];
const still = (kind: string, glad: boolean, scale: number) =>
  svg(200, 160, `<g transform="translate(${kind === 'chick' ? 96 : 104} 152)">${whole(kind, glad)}</g>`, {
    scale,
  });

export default {
  ...cut(places, drawings, 2),
  ...Object.fromEntries(KINDS.map((kind) => [kind, still(kind, false, 1.8)])),
  /** Shown large. */
  ...Object.fromEntries(KINDS.map((kind) => [`glad-${kind}`, still(kind, true, 3)])),
};
