import { stroke } from '../creature.ts';
import { pair, part } from '../mascot/whole.ts';
import { fade, svg } from '../shapes.ts';

interface Head {
  /** Colours of the disc behind it: those of the grade's land. */
  ground: readonly [light: string, dark: string];
  mouth?: string;
  hat?: string;
  /** Nothing covers its leaves. */
  bare?: boolean;
  /** What it wears goes all around it. */
  suit?: boolean;
}

/** The bean looks out of a round window and wears what its grade's land calls for. */
function head({ ground, mouth = 'mouth', hat = '', bare, suit }: Head): string {
  const leaves = bare ? `${part('stem')}${part('leaf-left')}${part('leaf-right')}` : '';
  return svg(
    128,
    140,
    `<defs>${fade('disc', ...ground)}<clipPath id="window"><path d="M-40 -60 H168 V82 H116 A52 52 0 0 1 12 82 H-40 Z"/></clipPath></defs>
     <circle cx="64" cy="84" r="56" fill="#3B5A4A" fill-opacity=".18"/><circle cx="64" cy="81" r="57" fill="#fff"/><circle cx="64" cy="81" r="51" fill="url(#disc)"/>
     <g clip-path="url(#window)"><g transform="translate(64 ${suit ? 94 : 97}) scale(${suit ? 0.44 : 0.5})">${leaves}${part('body')}${pair('eye', 56)}${pair('cheek', 104)}${part(mouth)}${hat}</g></g>`,
    { scale: 2 },
  );
}

const straw = `<defs>${fade('straw', '#FFE9A6', '#EDB44E')}</defs><path d="M-54 -62 C-56 -128 -30 -142 0 -142 C30 -142 56 -128 54 -62 Z" fill="url(#straw)"/>
  <path d="M-55 -78 Q0 -62 55 -78 L55 -58 Q0 -42 -55 -58 Z" fill="#F0604F"/><path d="M-104 -58 Q0 -92 104 -58 Q112 -40 60 -40 Q0 -58 -60 -40 Q-112 -40 -104 -58 Z" fill="url(#straw)" stroke="#D79A3A" stroke-width="3"/>
  ${stroke('M-36 -112 Q-20 -128 4 -128', 7, '#fff', 'opacity=".7"')}<emoji name="sunflower" x="24" y="-104" size="46"/>`;

const sailor = `<defs>${fade('linen', '#FFFFFF', '#CFE3EF')}</defs><path d="M-88 -78 C-92 -124 -52 -138 0 -138 C52 -138 92 -124 88 -78 Z" fill="url(#linen)" stroke="#B4D2E4" stroke-width="5"/>
  <path d="M-76 -86 Q0 -62 76 -86 L70 -52 Q0 -32 -70 -52 Z" fill="#3E7FC4"/>${stroke('M-72 -62 Q0 -40 72 -62', 6, '#FFD66B')}
  ${stroke('M0 -74 V-50 M-13 -58 Q0 -42 13 -58', 6, '#fff')}<circle cx="0" cy="-78" r="5" fill="none" stroke="#fff" stroke-width="5"/>${stroke('M-58 -106 Q-42 -122 -16 -125', 7, '#fff')}`;

const bobble = `<defs>${fade('wool', '#FFA45E', '#EE5F3C')}${fade('cuff', '#FFFDF4', '#EADCC0')}</defs><circle cx="0" cy="-146" r="24" fill="#FFF6E0"/><circle cx="-7" cy="-153" r="9" fill="#fff"/>
  <path d="M-74 -58 C-76 -114 -42 -134 0 -134 C42 -134 76 -114 74 -58 Z" fill="url(#wool)"/>
  ${stroke('M-62 -86 L-42 -102 L-21 -86 L0 -102 L21 -86 L42 -102 L62 -86', 8, '#FFE08A')}
  <path d="M-82 -76 Q0 -52 82 -76 Q90 -48 78 -44 Q0 -20 -78 -44 Q-90 -48 -82 -76 Z" fill="url(#cuff)"/>${[-56, -28, 0, 28, 56].map((x) => stroke(`M${x} ${-58 + (1 - (x / 60) ** 2) * 11} v15`, 4, '#D9C7A2')).join('')}`;

const helmet = `<defs>${fade('dome', '#E6EEFF', '#A3B8E2')}</defs><path d="M-124 104 Q-96 66 0 70 Q96 66 124 104 V160 H-124 Z" fill="#F4F8FF"/><path d="M-96 84 Q0 108 96 84" fill="none" stroke="#FF9A2E" stroke-width="15" stroke-linecap="round"/>
  <path d="M-106 -16 A106 112 0 0 1 106 -16 Q106 52 74 82 Q0 104 -74 82 Q-106 52 -106 -16 Z" fill="#DDF2FF" fill-opacity=".04" stroke="url(#dome)" stroke-width="15"/>
  ${stroke('M-78 -52 Q-62 -92 -22 -104', 12, '#fff', 'opacity=".85"')}<rect x="-126" y="-34" width="24" height="52" rx="12" fill="#FF9A2E"/><rect x="102" y="-34" width="24" height="52" rx="12" fill="#FF9A2E"/>`;

const pilot = `<defs>${fade('leather', '#C98A55', '#8E5630')}${fade('glass', '#D8F4FF', '#7CC6EC')}</defs><path d="M-86 -10 C-96 -92 -52 -116 0 -116 C52 -116 96 -92 86 -10 C74 -40 50 -54 0 -54 C-50 -54 -74 -40 -86 -10 Z" fill="url(#leather)"/>
  <path d="M-82 -70 H82" stroke="#5E3A22" stroke-width="13"/><rect x="-58" y="-92" width="54" height="42" rx="20" fill="url(#glass)" stroke="#FFE08A" stroke-width="7"/><rect x="4" y="-92" width="54" height="42" rx="20" fill="url(#glass)" stroke="#FFE08A" stroke-width="7"/>
  ${stroke('M-42 -80 L-32 -82 M20 -80 L30 -82', 6, '#fff')}`;

const wizard = `<defs>${fade('felt', '#A58BF0', '#6A4FC4')}</defs><path d="M-58 -62 C-40 -108 -26 -150 22 -172 C14 -140 44 -110 58 -62 Z" fill="url(#felt)"/><path d="M-102 -56 Q0 -92 102 -56 Q104 -38 64 -40 Q0 -58 -64 -40 Q-104 -38 -102 -56 Z" fill="#7D63D6"/>
  <path d="M-59 -72 Q0 -90 59 -72 L57 -58 Q0 -76 -57 -58 Z" fill="#FFD24D"/><path d="M8 -126 l5 10 11 2 -8 8 2 11 -10 -5 -10 5 2 -11 -8 -8 11 -2 Z" fill="#FFE98A"/>`;

const graduate = `<defs>${fade('board', '#5A6C92', '#36466C')}</defs><path d="M-62 -92 Q0 -68 62 -92 V-58 Q0 -34 -62 -58 Z" fill="#2E3C5E"/><path d="M0 -138 L112 -98 L0 -58 L-112 -98 Z" fill="url(#board)" stroke="url(#board)" stroke-width="8" stroke-linejoin="round"/>
  ${stroke('M0 -98 L78 -84 V-50', 6, '#FFC23D')}<path d="M70 -52 h16 l4 24 h-24 Z" fill="#FFC23D"/>`;

/** By the number of the grade, kindergarten being 0. */
export default {
  'grade-0': head({ ground: ['#E3F7B4', '#9ADB62'], mouth: 'mouth-open', hat: straw }),
  'grade-1': head({ ground: ['#C4F0FF', '#5FC3EF'], hat: sailor }),
  'grade-2': head({ ground: ['#DDF0F4', '#8FC3D6'], mouth: 'mouth-open', hat: bobble }),
  'grade-3': head({ ground: ['#9E8EEB', '#4B45A8'], hat: helmet, bare: true, suit: true }),
  'grade-4': head({ ground: ['#FFF0C4', '#FFC766'], mouth: 'mouth-open', hat: pilot }),
  'grade-5': head({ ground: ['#F5DCFB', '#D49BE8'], hat: wizard }),
  'grade-6': head({ ground: ['#FFE2D3', '#FF9F83'], mouth: 'mouth-open', hat: graduate }),
  /** The child's own, in the user block. */
  bean: head({ ground: ['#FFF3C9', '#FFD166'], bare: true }),
};
