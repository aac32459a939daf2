import { beams, bows, disc, medal, star } from './medal.ts';

/** The game's coin, about its middle. */
const coin = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 80})"><circle cy="5" r="36" fill="#C06F0A"/><circle r="36" fill="#FFD954"/><circle r="27" fill="#F5A623"/><circle cy="1.500" r="25.500" fill="#FFCB42"/>
   <g fill="#DE8210" transform="translate(-40 -38)"><path d="M40 56 q-3 -9 -1 -18 q3 0 4 2 q-2 8 1 16 z"/><path d="M40 39 q-22 -1 -20 -17 q19 0 20 17 z"/><path d="M41 39 q-1 -17 19 -18 q2 17 -19 18 z"/></g>
   <path d="M-27 -8 q6 -15 21 -20" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".85"/></g>`;

const chest = `<path d="M-58 -14 L-48 -48 Q-45 -58 -34 -58 H34 Q45 -58 48 -48 L58 -14 Z" fill="#6B3113"/><path d="M-58 -14 L-48 -48 Q-45 -58 -34 -58 H34 Q45 -58 48 -48 L58 -14 H46 L38 -42 Q36 -47 30 -47 H-30 Q-36 -47 -38 -42 L-46 -14 Z" fill="#FFD24A"/>
  ${coin(-32, -12, 38)}${coin(32, -12, 38)}${coin(0, -20, 44)}${coin(-17, -4, 34)}${coin(18, -4, 34)}
  <path d="M-60 0 H60 V42 Q60 54 48 54 H-48 Q-60 54 -60 42 Z" fill="#C66A30"/><path d="M-60 0 H60 V14 H-60 Z" fill="#FFD24A"/><path d="M-42 0 H-28 V54 H-42 Z M28 0 H42 V54 H28 Z" fill="#FFC233"/><rect x="-15" y="2" width="30" height="32" rx="9" fill="#FFE483"/><path d="M0 12 V24" stroke="#8A4A18" stroke-width="7" stroke-linecap="round"/>`;

/** Gold gained: a coin, a heap, a treasure. */
export default {
  '7-1': medal({ outline: disc(82), face: ['#D8F6B0', '#5DBF48', '#2C8532'], emblem: coin(0, -2, 106) }),
  '7-2': medal({
    outline: bows(12, 82, 0.56),
    face: ['#BFEBFF', '#3D9FE2', '#1D6DAD'],
    emblem: coin(-26, 22, 68) + coin(28, 22, 68) + coin(0, -22, 76),
  }),
  '7-3': medal({
    outline: star(10, 90, 78, 12),
    face: ['#EBDBFF', '#8E5DE0', '#552CA4'],
    emblem: `<g transform="scale(.86)">${chest}</g>`,
    behind: beams('#FFD24A', 20, 106, 88),
    scale: 0.94,
  }),
};
