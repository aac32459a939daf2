import { blur, svg } from '../shapes.ts';

interface Cup {
  bowl: string;
  /** On the right side. */
  handle: string;
  /** Half the width of the opening. */
  mouth: number;
  /** Of the band and the foot: light, full and dark. */
  paint: readonly [string, string, string];
  emblem: string;
  /** Stands on the lid. */
  top?: string;
}

const GOLD = '#C77A10';

/** One for each grade, with the sign of its land. */
const CUPS: Cup[] = [
  {
    bowl: 'M-72 -66 H72 C74 6 46 50 0 50 C-46 50 -74 6 -72 -66 Z',
    handle: 'M68 -46 C116 -62 122 6 58 18',
    mouth: 72,
    paint: ['#C6F08A', '#5FC045', '#2F8A30'],
    emblem: 'sunflower',
  },
  {
    bowl: 'M-66 -82 H66 C62 -40 60 -10 48 18 C40 40 22 52 0 52 C-22 52 -40 40 -48 18 C-60 -10 -62 -40 -66 -82 Z',
    handle: 'M62 -62 C126 -66 116 0 52 14',
    mouth: 66,
    paint: ['#AEE6FF', '#37A3E4', '#1C6FAE'],
    emblem: 'sailboat',
  },
  {
    bowl: 'M-82 -78 H82 C76 -56 66 -44 64 -16 C62 26 36 52 0 52 C-36 52 -62 26 -64 -16 C-66 -44 -76 -56 -82 -78 Z',
    handle: 'M74 -60 C112 -74 122 -32 98 -22 C122 -8 100 26 60 20',
    mouth: 82,
    paint: ['#FFD6A0', '#F58A35', '#B6560F'],
    emblem: 'tent',
  },
  {
    bowl: 'M-74 -64 H74 C80 -34 72 14 44 36 C28 48 14 52 0 52 C-14 52 -28 48 -44 36 C-72 14 -80 -34 -74 -64 Z',
    handle: 'M76 -44 C100 -90 134 -52 116 -22 C104 -2 92 12 66 14',
    mouth: 74,
    paint: ['#D9C8FF', '#8A5FE2', '#52309F'],
    emblem: 'rocket',
    top: 'glowing-star',
  },
];

const tube = (path: string) =>
  `<path d="${path}" fill="none" stroke="${GOLD}" stroke-width="21" stroke-linecap="round" transform="translate(0 4)"/><path d="${path}" fill="none" stroke="url(#grip)" stroke-width="18" stroke-linecap="round"/><path d="${path}" fill="none" stroke="#FFF6BE" stroke-width="5" stroke-linecap="round" transform="translate(-1 -4)" opacity=".9"/>`;

function cup({ bowl, handle, mouth, paint: [light, full, dark], emblem, top }: Cup): string {
  const rim = -Number(/-(\d+) H/.exec(bowl)![1]);
  return svg(
    300,
    320,
    `<defs><linearGradient id="gold" gradientUnits="userSpaceOnUse" x1="-90" y1="0" x2="90" y2="0"><stop stop-color="#FFD257"/><stop offset=".22" stop-color="#FFF5B4"/><stop offset=".45" stop-color="#FFD552"/><stop offset=".82" stop-color="#F9B131"/><stop offset="1" stop-color="#E8951C"/></linearGradient>
     <linearGradient id="grip" gradientUnits="userSpaceOnUse" x1="0" y1="-70" x2="0" y2="30"><stop stop-color="#FFE27A"/><stop offset="1" stop-color="#F0A024"/></linearGradient>
     <linearGradient id="paint" x1="0" y1="0" x2="1" y2="0"><stop stop-color="${full}"/><stop offset=".2" stop-color="${light}"/><stop offset=".42" stop-color="${full}"/><stop offset=".75" stop-color="${full}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
     <radialGradient id="face" cx=".4" cy=".3" r=".8"><stop stop-color="#fff"/><stop offset="1" stop-color="#FFEFC4"/></radialGradient><clipPath id="bowl"><path d="${bowl}"/></clipPath>${blur('soft', 6)}</defs>
     <g transform="translate(150 150)"><ellipse cx="6" cy="156" rx="84" ry="11" fill="#4A2C14" opacity=".4" filter="url(#soft)"/>
     ${tube(handle)}<g transform="scale(-1 1)">${tube(handle)}</g>
     <path d="M-15 44 H15 L12 78 Q22 88 40 96 H-40 Q-22 88 -12 78 Z" fill="url(#gold)"/><ellipse cy="66" rx="23" ry="9" fill="${GOLD}"/><ellipse cy="63" rx="23" ry="9" fill="url(#gold)"/>
     <path d="M-62 104 Q-62 94 -50 94 H50 Q62 94 62 104 L70 146 Q72 158 60 158 H-60 Q-72 158 -70 146 Z" fill="${dark}"/><path d="M-62 102 Q-62 92 -50 92 H50 Q62 92 62 102 L69 140 Q71 151 60 151 H-60 Q-71 151 -69 140 Z" fill="url(#paint)"/>
     <rect x="-36" y="108" width="72" height="28" rx="9" fill="${GOLD}"/><rect x="-36" y="105" width="72" height="28" rx="9" fill="url(#gold)"/><path d="M-22 119 H22" stroke="#B9700E" stroke-width="5" stroke-linecap="round" opacity=".6"/>
     <path d="${bowl}" fill="${GOLD}" transform="translate(0 5)"/><path d="${bowl}" fill="url(#gold)"/>
     <g clip-path="url(#bowl)"><path d="M-120 -40 Q0 -20 120 -40 V22 Q0 44 -120 22 Z" fill="url(#paint)"/><path d="M-120 -42 Q0 -22 120 -42 M-120 24 Q0 46 120 24" fill="none" stroke="#FFF3B0" stroke-width="4"/><path d="M${-mouth + 18} -70 Q${-mouth + 18} 0 -30 34" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" opacity=".6"/></g>
     <ellipse cy="${rim}" rx="${mouth + 7}" ry="15" fill="${GOLD}" transform="translate(0 4)"/><ellipse cy="${rim}" rx="${mouth + 7}" ry="15" fill="url(#gold)"/><ellipse cy="${rim + 1}" rx="${mouth - 5}" ry="9" fill="#B9680C"/>
     ${top ? `<ellipse cy="${rim - 2}" rx="${mouth - 6}" ry="13" fill="url(#gold)"/><emoji name="${top}" x="-37" y="${rim - 74}" size="74"/>` : ''}
     <circle cy="-2" r="50" fill="${GOLD}"/><circle cy="-6" r="50" fill="url(#gold)"/><circle cy="-6" r="42" fill="url(#face)"/><emoji name="${emblem}" x="-33" y="-39" size="66"/></g>`,
    { scale: 1.6 },
  );
}

export default Object.fromEntries(CUPS.map((one, i) => [`cup-${i}`, cup(one)]));
