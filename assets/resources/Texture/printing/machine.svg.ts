import { fall, stroke } from '../creature.ts';
import { svg } from '../shapes.ts';

const INK = '#8FA6B5';

/** Rows of a practice sheet, with the bean's leaves in its corner. */
const rows = [34, 56, 78, 100]
  .map((y) =>
    [14, 66]
      .map((x) => stroke(`M${x} ${y} h22`, 5, INK) + stroke(`M${x + 29} ${y} h7`, 5, '#F0A04B'))
      .join(''),
  )
  .join('');
const leaves =
  '<path d="M100 20 q-12 -1 -12 -9 q11 0 12 9 Z M101 20 q0 -10 11 -11 q1 10 -11 11 Z" fill="#67BF45"/>';

export default {
  /** Takes the paper in behind the sheets that come out. */
  back: svg(
    240,
    120,
    `<defs>${fall('tray', '#E9F1F6', '#C3D3DE')}</defs><path d="M58 6 H182 Q190 6 190 14 V114 H50 V14 Q50 6 58 6 Z" fill="url(#tray)"/><path d="M64 18 H176 V114 H64 Z" fill="#fff"/>${stroke('M64 34 H176', 3, '#E1EBF1')}`,
    { scale: 1.8 },
  ),
  body: svg(
    260,
    150,
    `<defs>${fall('case', '#FFFFFF', '#D9E8F0')}${fall('lid', '#9BE2FA', '#48B4E6')}</defs><path d="M16 44 Q16 18 42 18 H218 Q244 18 244 44 V122 Q244 140 226 140 H34 Q16 140 16 122 Z" fill="#9DB4C3"/>
     <path d="M16 40 Q16 14 42 14 H218 Q244 14 244 40 V114 Q244 132 226 132 H34 Q16 132 16 114 Z" fill="url(#case)"/><path d="M16 40 Q16 14 42 14 H218 Q244 14 244 40 V54 H16 Z" fill="url(#lid)"/>${stroke('M34 32 Q38 25 50 25 H120', 6, '#fff', 'opacity=".6"')}
     <circle cx="216" cy="76" r="9" fill="#58C23F"/><circle cx="213" cy="73" r="3" fill="#fff" fill-opacity=".8"/>${stroke('M176 76 H194', 7, '#B9CBD6')}
     <rect x="44" y="94" width="172" height="18" rx="9" fill="#486070"/>`,
    { scale: 1.8 },
  ),
  sheet: svg(
    132,
    124,
    `<path d="M0 0 H132 V118 Q132 124 126 124 H6 Q0 124 0 118 Z" fill="#DCE6EC"/><path d="M2 0 H130 V115 Q130 121 124 121 H8 Q2 121 2 115 Z" fill="#fff"/>${stroke('M14 14 H58', 6, '#5B3A1E', 'opacity=".55"')}${leaves}${rows}`,
    { scale: 1.8 },
  ),
};
