import { number } from '../digits.ts';
import { blur, box, fade, SHADOW, slab, svg, TONES, type Tone } from '../shapes.ts';

const WOOD = `${fade('wood', '#F7C88A', '#E39C55')}${fade('board', '#FFD79C', '#EBA85F')}`;

/** One shelf with its back wall: two cups stand 40 above its lower edge. It stretches in width. */
const shelf = svg(
  240,
  330,
  `<defs>${WOOD}${fade('back', '#8A5630', '#A96C3D')}${fade('shade', '#4A250E/.55', '#4A250E/0')}</defs>
   <rect width="240" height="330" fill="url(#back)"/><path d="M60 0 V300 M120 0 V300 M180 0 V300" stroke="#7A4826" stroke-width="3" opacity=".5"/>
   <rect width="240" height="60" fill="url(#shade)"/>
   <path d="M0 268 H240 V292 H0 Z" fill="#C9813F"/><path d="M0 266 H240 V284 H0 Z" fill="#FFDDA8"/><rect y="284" width="240" height="46" fill="url(#board)"/><rect y="322" width="240" height="8" fill="#B46C30"/>
   <rect width="22" height="330" fill="url(#wood)"/><rect x="218" width="22" height="330" fill="url(#wood)"/><rect x="22" width="5" height="266" fill="#5A3016" opacity=".4"/><rect x="3" width="5" height="330" fill="#fff" opacity=".35"/><rect x="221" width="5" height="330" fill="#fff" opacity=".35"/>`,
  { slice: '0 30', scale: 1.2 },
);

/** The cabinet's head with its gable. */
const head = svg(
  740,
  150,
  `<defs>${WOOD}${fade('rim', '#FFE9BE', '#FFCF8A')}${blur('soft', 6)}</defs>
   <path d="M20 146 V92 Q20 78 36 76 C150 66 230 70 280 34 Q370 -16 460 34 C510 70 590 66 704 76 Q720 78 720 92 V146 Z" fill="#B46C30"/><path d="M20 136 V90 Q20 76 36 74 C150 64 230 68 280 32 Q370 -18 460 32 C510 68 590 64 704 74 Q720 76 720 90 V136 Z" fill="url(#wood)"/>
   <path d="M36 84 C150 74 236 78 288 42 Q370 -4 452 42 C504 78 590 74 704 84" fill="none" stroke="url(#rim)" stroke-width="8" stroke-linecap="round"/>
   <rect x="4" y="112" width="732" height="38" rx="14" fill="#B46C30"/><rect x="4" y="108" width="732" height="34" rx="14" fill="url(#board)"/><rect x="14" y="112" width="712" height="7" rx="3.500" fill="#fff" opacity=".5"/>
   <circle cx="370" cy="66" r="42" fill="#B46C30"/><circle cx="370" cy="62" r="42" fill="#FFF6DE"/><emoji name="trophy" x="338" y="30" size="64"/>`,
);

const foot = svg(
  740,
  64,
  `<defs>${WOOD}</defs><path d="M44 20 H112 L100 64 H56 Z M628 20 H696 L684 64 H640 Z" fill="#B46C30"/><rect x="4" y="6" width="732" height="36" rx="14" fill="#B46C30"/><rect x="4" width="732" height="36" rx="14" fill="url(#board)"/><rect x="14" y="5" width="712" height="7" rx="3.500" fill="#fff" opacity=".5"/>`,
);

/** A brass plate with the name of what a cup was won for. */
const plaque = svg(
  90,
  50,
  `<defs>${fade('brass', '#FFF8DA', '#FFE3A0')}</defs>${box(0, 4, 90, 46, 16, 'fill="#9A5A22"')}${box(0, 0, 90, 46, 16, 'fill="#F2B24A"')}${box(4, 4, 82, 38, 12, 'fill="url(#brass)"')}`,
  { slice: '22 24' },
);

/** The room behind the cabinet; stretched to any screen. */
const wall = svg(
  96,
  200,
  `<defs>${fade('air', '#FFEFD2', '#FFE0B4', '#FBCF9C')}</defs><rect width="96" height="200" fill="url(#air)"/><path d="M24 0 V200 M72 0 V200" stroke="#fff" stroke-width="20" opacity=".22"/>`,
  { scale: 1 },
);

/** Where a cup will stand one day. */
const empty = svg(
  420,
  420,
  `<defs>${WOOD}${blur('soft', 8)}</defs><ellipse cx="210" cy="376" rx="150" ry="20" fill="#4A2C14" opacity=".3" filter="url(#soft)"/>
   <path d="M70 330 H350 V356 Q350 372 334 372 H86 Q70 372 70 356 Z" fill="#B46C30"/><rect x="60" y="318" width="300" height="34" rx="14" fill="url(#board)"/><rect x="72" y="323" width="276" height="7" rx="3.500" fill="#fff" opacity=".5"/>
   <g fill="#fff" fill-opacity=".55" stroke="#D99A55" stroke-width="8" stroke-dasharray="20 17" stroke-linecap="round" stroke-linejoin="round"><path d="M134 78 H286 C288 170 262 222 210 222 C158 222 132 170 134 78 Z"/><path d="M286 104 C346 88 346 176 276 186 M134 104 C74 88 74 176 144 186" fill="none"/><path d="M192 224 L184 264 H236 L228 224 M150 318 L156 268 H264 L270 318" /></g>
   <path d="M210 112 V182 M175 147 H245" stroke="#D99A55" stroke-width="14" stroke-linecap="round" opacity=".8"/>`,
);

const PAINT: Tone[] = [
  TONES.green,
  TONES.blue,
  TONES.orange,
  { light: '#CDB4FF', dark: '#8A5FE2', edge: '#5F3AB4', ink: '#fff' },
];
const SIGNS = ['sunflower', 'sailboat', 'tent', 'rocket'];

/** A grade's tab: its land's sign and, for school, its number. */
function tab(i: number, focus: boolean): string {
  const width = 164;
  const tone = focus ? PAINT[i]! : { ...TONES.cream, dark: '#FBE6C0' };
  const digit = i ? number(i, 113, 46, 58, focus ? '#FFFFFF' : '#9B7148') : '';
  return svg(
    width,
    100,
    `${slab(tone, { width, height: 100, radius: 34, edge: 9, rim: focus ? 6 : 0 })}<g ${focus ? '' : 'opacity=".8"'}><emoji name="${SIGNS[i]}" x="${i ? 24 : 50}" y="14" size="64"/></g>${digit}`,
    { bleed: SHADOW },
  );
}

export default {
  shelf,
  head,
  foot,
  plaque,
  wall,
  empty,
  ...Object.fromEntries(
    [0, 1, 2, 3].flatMap((i) => [
      [`tab-${i}`, tab(i, true)],
      [`tab-${i}-off`, tab(i, false)],
    ]),
  ),
};
