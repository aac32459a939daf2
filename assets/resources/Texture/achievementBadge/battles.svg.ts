import { beams, bows, disc, emoji, laurel, medal, SHIELD } from './medal.ts';

/** King battles won, won in a row, and the cups of finished points of knowledge. */
export default {
  '9-1': medal({
    outline: SHIELD,
    face: ['#FFE1D2', '#F0705F', '#A5302A'],
    emblem: emoji('castle', 98, 0, -2),
    behind: `<g transform="translate(0 4)">${laurel('#8FDC57', '#46A83C', 100)}</g>`,
    scale: 0.92,
  }),
  '9-2': medal({
    outline: disc(80),
    face: ['#FFF3C4', '#FF9A2E', '#B4540A'],
    emblem: emoji('fire', 106, 0, -4),
    behind: beams('#FFC93A', 14, 112, 86),
    scale: 0.96,
  }),
  '9-3': medal({
    outline: bows(8, 80, 0.58),
    face: ['#E6F7C8', '#6CC24A', '#2E7D32'],
    emblem: emoji('trophy', 104),
  }),
};
