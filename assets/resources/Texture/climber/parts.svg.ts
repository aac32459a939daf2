import { fall, sheetOf, stroke } from '../creature.ts';

const SHEET = { width: 320, height: 320, below: 30 };

/** What the climbing bean wears, drawn on the mascot's body. */
export default sheetOf(
  SHEET,
  {
    band: `<defs>${fall('cloth', '#FF8A72', '#E4493C')}</defs><path d="M-67 -178 Q0 -163 67 -178 Q72 -172 74 -162 Q0 -145 -74 -162 Q-72 -172 -67 -178 Z" fill="url(#cloth)"/>
      ${stroke('M-60 -173 Q-34 -167 -12 -166', 3.5, '#fff', 'opacity=".5"')}`,
    ribbon: `<defs>${fall('cloth', '#F4604E', '#C9352B')}</defs><path d="M62 -174 C86 -184 104 -170 124 -180 C126 -168 122 -158 112 -154 C96 -150 84 -160 66 -162 Z" fill="url(#cloth)"/>`,
    'ribbon-low': `<defs>${fall('cloth', '#E9503F', '#B92C25')}</defs><path d="M64 -170 C82 -166 92 -148 110 -146 C106 -134 98 -128 88 -130 C76 -134 72 -150 62 -160 Z" fill="url(#cloth)"/>`,
    knot: `<defs>${fall('cloth', '#FF8A72', '#D63F33')}</defs><ellipse cx="67" cy="-169" rx="9" ry="11" fill="url(#cloth)"/>`,
    star: '<path d="M0 -13 L4 -4.5 L13 -3.5 L6.5 3 L8 12 L0 7.5 L-8 12 L-6.5 3 L-13 -3.5 L-4 -4.5 Z" fill="#FFD24D" stroke="#F2A01E" stroke-width="3" stroke-linejoin="round"/>',
    sweat: `<defs>${fall('drop', '#D9F4FF', '#5FB9E8')}</defs><path d="M0 -14 C8 -3 9 2 8 6 A8.5 8.5 0 0 1 -8 6 C-9 2 -8 -3 0 -14 Z" fill="url(#drop)"/>`,
  },
  2,
);
