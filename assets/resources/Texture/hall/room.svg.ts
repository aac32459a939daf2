import { disc, polygon, SHIELD } from '../achievementBadge/medal.ts';
import { blur, box, fade, svg } from '../shapes.ts';

const GOLD = fade('gold', '#FFF0AE', '#FFCB4C', '#E8932A');

/** The king's wall; stretched to any screen. */
const wall = svg(
  96,
  200,
  `<defs>${fade('air', '#FFF3DC', '#FFE6C0', '#FBD09E')}</defs><rect width="96" height="200" fill="url(#air)"/><path d="M24 0 V200 M72 0 V200" stroke="#fff" stroke-width="20" opacity=".25"/>`,
  { scale: 1 },
);

/** Stone and a red carpet, which comes up from the screen's lower edge. */
const floor = svg(
  768,
  760,
  `<defs>${fade('stone', '#F3CB95', '#DC9F62')}${fade('carpet', '#D8404F', '#F0685F')}</defs><rect width="768" height="760" fill="url(#stone)"/><rect width="768" height="14" fill="#FFE7BF"/><rect y="14" width="768" height="8" fill="#B9793F" opacity=".35"/>
   <path d="M0 130 H768 M0 290 H768 M0 500 H768 M150 22 L60 290 M618 22 L708 290" stroke="#C98A4E" stroke-width="5" opacity=".45"/>
   <path d="M216 14 H552 L730 760 H38 Z" fill="#E9A23B"/><path d="M236 14 H532 L700 760 H68 Z" fill="url(#carpet)"/><path d="M252 14 L96 760 M516 14 L672 760" stroke="#FFD46B" stroke-width="6" stroke-dasharray="4 18" stroke-linecap="round"/>`,
  { scale: 1 },
);

/** Hangs at the hall's left side, gathered by a golden ribbon. */
const drape = svg(
  150,
  700,
  `<defs>${GOLD}${fade('cloth', '#7DB7F8', '#3F7BDD', '#2F5FC0')}${blur('soft', 7)}</defs>
   <path d="M0 0 H146 C140 220 110 380 44 470 C96 540 104 620 96 680 H0 Z" fill="#6B3F1C" opacity=".3" filter="url(#soft)" transform="translate(6 8)"/>
   <path d="M0 0 H142 C136 220 106 380 40 470 C92 540 100 620 92 680 H0 Z" fill="url(#cloth)"/><path d="M0 664 H93 L92 690 H0 Z" fill="url(#gold)"/>
   <path d="M104 0 C100 200 70 360 22 462 M58 0 C56 200 36 340 6 440 M26 490 C58 560 62 620 58 660" fill="none" stroke="#23489C" stroke-width="7" stroke-linecap="round" opacity=".35"/><path d="M126 10 C120 180 98 320 58 410" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".45"/>
   ${box(-20, 452, 76, 34, 17, 'fill="#B9650C"')}${box(-20, 448, 76, 32, 16, 'fill="url(#gold)"')}`,
  { scale: 1.2 },
);

const throne = svg(
  360,
  500,
  `<defs>${GOLD}${fade('velvet', '#F4707A', '#C9344E')}${fade('step', '#FFF6E2', '#E9C793')}${blur('soft', 8)}</defs>
   <ellipse cx="180" cy="478" rx="172" ry="18" fill="#6B2018" opacity=".4" filter="url(#soft)"/>${box(8, 446, 344, 42, 16, 'fill="#B98750"')}${box(8, 440, 344, 40, 16, 'fill="url(#step)"')}
   <path d="M70 440 V150 C70 84 116 62 180 62 C244 62 290 84 290 150 V440 Z" fill="#A85E10" transform="translate(0 7)"/><path d="M70 440 V150 C70 84 116 62 180 62 C244 62 290 84 290 150 V440 Z" fill="url(#gold)"/><path d="M94 400 V156 C94 108 130 88 180 88 C230 88 266 108 266 156 V400 Z" fill="url(#velvet)"/>
   <g fill="#FFD46B">${[150, 210, 270].flatMap((y, row) => (row % 2 ? [180] : [140, 220]).map((x) => `<circle cx="${x}" cy="${y}" r="7"/>`)).join('')}</g><path d="M108 160 C108 128 128 108 160 103" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity=".55"/>
   ${box(40, 336, 280, 74, 26, 'fill="#A3253F"')}${box(40, 326, 280, 66, 26, 'fill="url(#velvet)"')}${box(62, 336, 236, 9, 4.5, 'fill="#fff" opacity=".4"')}
   ${[28, 280].map((x) => `${box(x, 268, 52, 178, 22, 'fill="#A85E10"')}${box(x, 262, 52, 176, 22, 'fill="url(#gold)"')}<circle cx="${x + 26}" cy="262" r="30" fill="#A85E10"/><circle cx="${x + 26}" cy="258" r="30" fill="url(#gold)"/><circle cx="${x + 17}" cy="248" r="8" fill="#fff" opacity=".7"/>`).join('')}
   <emoji name="crown" x="120" y="-14" size="120"/>`,
);

/** Where the badges of three seasons will hang; the first is next. */
const HOOKS = [disc(86), polygon(6, 94, 16), SHIELD];
const hooks = svg(
  720,
  360,
  `<defs>${GOLD}${blur('soft', 7)}<radialGradient id="light"><stop offset=".3" stop-color="#FFF6C4"/><stop offset="1" stop-color="#FFF6C4" stop-opacity="0"/></radialGradient></defs><circle cx="146" cy="236" r="122" fill="url(#light)"/>
   ${box(14, 26, 692, 34, 17, 'fill="#6B3F1C" opacity=".3" filter="url(#soft)"')}${box(10, 18, 700, 34, 17, 'fill="#B9650C"')}${box(10, 12, 700, 32, 16, 'fill="url(#gold)"')}${box(28, 17, 664, 7, 3.5, 'fill="#fff" opacity=".6"')}
   ${HOOKS.map((outline, i) => {
     const ink = i ? '#B98A5C' : '#F08A1E';
     return `<g transform="translate(${138 + i * 216} 0)"><path d="M0 44 V84 Q0 104 18 104 Q34 104 34 88" fill="none" stroke="#B9650C" stroke-width="13" stroke-linecap="round" transform="translate(0 4)"/><path d="M0 44 V84 Q0 104 18 104 Q34 104 34 88" fill="none" stroke="url(#gold)" stroke-width="12" stroke-linecap="round"/><path d="M17 100 L-16 156 M17 100 L38 154" stroke="${ink}" stroke-width="6" stroke-linecap="round" opacity=".7"/><path d="${outline}" transform="translate(8 238)" fill="${i ? '#B98A5C' : '#fff'}" fill-opacity="${i ? 0.28 : 0.75}" stroke="${ink}" stroke-width="8" stroke-dasharray="20 16" stroke-linecap="round" stroke-linejoin="round"/></g>`;
   }).join('')}`,
);

export default { wall, floor, drape, throne, hooks };
