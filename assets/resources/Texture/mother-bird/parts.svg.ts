import {
  type Coat,
  cheek,
  eye,
  eyeClosed,
  eyeHappy,
  fall,
  gleam,
  sheetOf,
  skin,
  stroke,
} from '../creature.ts';

const SHEET = { width: 420, height: 400, below: 60 };
const COAT: Coat = ['#FFD9A8', '#FF9A63', '#E4603C', '#B8442A'];

const BODY =
  'M0 -206 C44 -206 68 -172 72 -130 C78 -84 66 -18 0 -18 C-66 -18 -78 -84 -72 -130 C-68 -172 -44 -206 0 -206 Z';

/** Straws along the rim of the nest. */
function straws(y: number, bend: number, colours: readonly string[], seed: number): string {
  return Array.from({ length: 17 }, (_, i) => {
    const x = -122 + i * 15;
    const dip = bend * (1 - (x / 132) ** 2);
    const lean = (((i * 7 + seed) % 5) - 2) * 5;
    return stroke(
      `M${x - 15} ${y + dip - lean * 0.4} Q${x} ${y + dip + 7} ${x + 17} ${y + dip + lean * 0.6}`,
      8,
      colours[(i * 3 + seed) % colours.length]!,
    );
  }).join('');
}
const STRAW = ['#E9B266', '#D39247', '#F4CB86', '#C27E38'];

const drawings = {
  'nest-back': `<defs>${fall('deep', '#7A4A22', '#A5692F')}</defs><ellipse cx="0" cy="-52" rx="136" ry="26" fill="url(#deep)"/>${straws(-74, 0, STRAW, 1)}`,
  'nest-front': `<defs>${fall('bowl', '#DFA055', '#9C5F28')}</defs>
    <path d="M-140 -56 C-136 2 -76 30 0 30 C76 30 136 2 140 -56 C96 -28 -96 -28 -140 -56 Z" fill="url(#bowl)"/>
    ${straws(-6, 22, ['#C9873F', '#B6732F', '#DDA257'], 3)}${straws(-24, 24, ['#D9994C', '#E9B266', '#C27E38'], 2)}${straws(-44, 24, STRAW, 0)}
    <g transform="translate(98 -34)"><path d="M0 0 C14 -18 34 -18 40 -10 C30 6 14 10 0 0 Z" fill="#7CCB4E"/><circle cx="-4" cy="-3" r="12" fill="#fff"/><circle cx="-4" cy="-3" r="5.5" fill="#FFC53D"/></g>`,
  body: `<defs>${skin('skin', COAT)}</defs><path d="${BODY}" fill="url(#skin)"/>
    <path d="M0 -112 C38 -112 52 -82 48 -52 C44 -26 22 -20 0 -20 C-22 -20 -44 -26 -48 -52 C-52 -82 -38 -112 0 -112 Z" fill="#FFF6E0" opacity=".94"/>
    ${stroke('M-20 -82 q7 8 14 0 M6 -82 q7 8 14 0 M-7 -64 q7 8 14 0 M-32 -64 q7 8 14 0 M19 -64 q7 8 14 0', 3.5, '#F0C99A')}
    ${gleam('M-46 -158 Q-34 -186 -10 -193', 10)}`,
  wing: `<defs>${skin('skin', COAT)}</defs><path d="M-60 -122 C-92 -112 -112 -78 -108 -38 C-98 -34 -92 -40 -88 -48 C-84 -36 -76 -32 -70 -40 C-66 -34 -58 -36 -54 -44 C-44 -66 -42 -104 -60 -122 Z" fill="url(#skin)"/>
    ${stroke('M-88 -48 Q-84 -64 -80 -74 M-70 -41 Q-66 -58 -66 -70', 4, COAT[3], 'opacity=".4"')}`,
  tuft: `<defs>${fall('plume', '#FFB27C', '#E4603C')}</defs><path d="M-4 -200 C-24 -208 -38 -226 -32 -242 C-16 -240 -4 -226 0 -214 C-2 -234 6 -254 22 -258 C30 -240 20 -218 8 -200 Z" fill="url(#plume)" stroke="url(#plume)" stroke-width="5" stroke-linejoin="round"/>`,
  /** A daisy behind her ear. */
  flower: `<g transform="translate(46 -186)">${[0, 72, 144, 216, 288].map((a) => `<ellipse cx="0" cy="-12" rx="8.5" ry="11" fill="#fff" transform="rotate(${a})"/>`).join('')}<circle r="7.5" fill="#FFC53D"/></g>`,
  eye: `${eye(-27, -140, 18)}${stroke('M-40 -151 L-48 -157 M-43 -144 L-52 -146', 4.5)}`,
  'eye-closed': `${eyeClosed(-27, -140, 18)}`,
  'eye-happy': `${eyeHappy(-27, -140, 18)}`,
  cheek: cheek(-49, -118, 15, '#FF6F62'),
  beak: `<defs>${fall('horn', '#FFD064', '#F79A22')}</defs><path d="M-14 -128 Q0 -140 14 -128 Q10 -110 0 -105 Q-10 -110 -14 -128 Z" fill="url(#horn)"/>${stroke('M-11 -124 Q0 -118 11 -124', 3, '#C9640C', 'opacity=".7"')}`,
  'beak-open': `<defs>${fall('horn', '#FFD064', '#F79A22')}</defs><path d="M-14 -124 Q0 -114 14 -124 Q13 -96 0 -94 Q-13 -96 -14 -124 Z" fill="#F79A22"/><path d="M-10 -121 Q0 -113 10 -121 Q9 -100 0 -99 Q-9 -100 -10 -121 Z" fill="#A8323A"/><path d="M-15 -126 Q0 -142 15 -126 Q0 -114 -15 -126 Z" fill="url(#horn)"/>`,
  /** One that floats up from her for joy. */
  heart: `<defs>${fall('love', '#FF9AA8', '#F0566E')}</defs><path d="M0 -12 C-20 -26 -26 -40 -17 -49 C-10 -56 -2 -52 0 -45 C2 -52 10 -56 17 -49 C26 -40 20 -26 0 -12 Z" fill="url(#love)"/><ellipse cx="-11" cy="-42" rx="4.5" ry="3" fill="#fff" opacity=".8" transform="rotate(-40 -11 -42)"/>`,
};

export default sheetOf(SHEET, drawings, 1.6);
