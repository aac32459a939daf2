import { fall, sheetOf, stroke } from '../creature.ts';

const SHEET = { width: 360, height: 340, below: 40 };

/** What the bean wears when it fights. */
export default sheetOf(
  SHEET,
  {
    cape: `<defs>${fall('cloth', '#F4604E', '#B92C3A')}</defs><path d="M-66 -128 C-104 -96 -134 -52 -140 -12 C-116 -4 -100 -18 -82 -8 C-60 4 -36 -8 -16 0 C10 8 36 -6 58 -4 C84 0 96 -16 116 -10 C118 -52 100 -96 66 -128 Z" fill="url(#cloth)"/>${stroke('M-92 -84 Q-112 -48 -112 -20 M88 -84 Q102 -48 98 -20', 5, '#8E1D2C', 'opacity=".35"')}`,
    clasp: `<defs>${fall('cloth', '#FF8A72', '#D63F3A')}${fall('gold', '#FFEB8C', '#F2A626')}</defs><path d="M-82 -58 Q0 -24 82 -58 L80 -44 Q0 -10 -80 -44 Z" fill="url(#cloth)"/>
      <path d="M0 -58 L7.5 -42 L25 -40 L12 -28 L15.500 -11 L0 -20 L-15.500 -11 L-12 -28 L-25 -40 L-7.5 -42 Z" fill="url(#gold)" stroke="#E9962A" stroke-width="4" stroke-linejoin="round"/>`,
  },
  2,
);
