import { blur, box, fade, svg } from '../shapes.ts';

const [LONG, HIGH] = [980, 74];

/** The belt runs on wheels that turn by themselves; its upper edge is where boxes stand. */
const belt = svg(
  LONG,
  HIGH,
  `<defs>${blur('soft', 8)}${fade('band', '#7A8896', '#4E5A66')}${fade('rail', '#FFD06B', '#EC9420')}</defs>
   ${box(6, 16, LONG - 12, HIGH, 37, 'fill="#1E4A2E" fill-opacity=".3" filter="url(#soft)"')}${box(0, 0, LONG, HIGH, 37, 'fill="#3C4650"')}${box(0, 0, LONG, HIGH - 8, 33, 'fill="url(#band)"')}
   ${box(26, 17, LONG - 52, HIGH - 32, 20, 'fill="#3C4650"')}`,
  { bleed: '0 16 30 16' },
);

const wheel = svg(
  38,
  38,
  `<defs>${fade('steel', '#FFFFFF', '#B9C9D6')}</defs><circle cx="19" cy="19" r="19" fill="#8CA0B0"/><circle cx="19" cy="18" r="17" fill="url(#steel)"/><g fill="#8CA0B0"><circle cx="19" cy="18" r="5"/><circle cx="19" cy="7" r="3"/><circle cx="28.5" cy="23.5" r="3"/><circle cx="9.5" cy="23.5" r="3"/></g>`,
);

const leg = svg(
  58,
  130,
  `<defs>${fade('wood', '#E7A968', '#B97844')}</defs>${box(4, 0, 50, 130, 12, 'fill="#9A5F35"')}${box(4, 0, 42, 130, 12, 'fill="url(#wood)"')}`,
);

const places = [45, 106]
  .flatMap((y) => [-2, -1, 0, 1, 2].map((i) => `<circle cx="${170 + i * 61}" cy="${y}" r="25"/>`))
  .join('');

/** A flat crate with ten places: what lies in it can be counted, and so can what is missing. */
const crate = svg(
  340,
  164,
  `<defs>${blur('soft', 6)}${fade('wood', '#F2BE82', '#CE8A4E')}</defs>
   ${box(6, 12, 328, 158, 26, 'fill="#2B3540" fill-opacity=".4" filter="url(#soft)"')}${box(0, 0, 340, 164, 26, 'fill="#A0653A"')}${box(0, 0, 340, 155, 26, 'fill="url(#wood)"')}
   <path d="M22 7 H318" stroke="#FFE3BD" stroke-width="4" stroke-linecap="round" opacity=".8"/>${box(11, 13, 318, 130, 18, 'fill="#FFF8E8"')}${box(11, 13, 318, 10, 5, 'fill="#E9CFA4" fill-opacity=".6"')}
   <g fill="#F7E4C2" stroke="#E9CFA4" stroke-width="3">${places}</g>`,
  { bleed: '0 12 20 12' },
);

const hat = svg(
  214,
  104,
  `<defs>${fade('straw', '#FFE9A6', '#F0B94A')}${fade('crown', '#FFF0BC', '#F3C25C')}</defs><ellipse cx="107" cy="80" rx="107" ry="24" fill="#C98A25"/><ellipse cx="107" cy="75" rx="107" ry="23" fill="url(#straw)"/>
   <path d="M46 74 Q44 6 107 4 Q170 6 168 74 Q107 92 46 74 Z" fill="url(#crown)"/><path d="M46 56 Q107 76 168 56 V75 Q107 93 46 75 Z" fill="#E2493F"/>
   <g fill="none" stroke="#D99A32" stroke-width="3" stroke-opacity=".5"><path d="M66 34 Q107 46 148 34 M78 18 Q107 26 136 18 M14 78 Q60 92 107 93 T200 78"/></g>`,
);

export default { belt, wheel, leg, crate, hat };
