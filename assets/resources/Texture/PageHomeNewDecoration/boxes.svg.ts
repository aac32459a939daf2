import { blur, fade, svg } from '../shapes.ts';

interface Wood {
  light: string;
  dark: string;
  deep: string;
  band: [string, string];
  bandEdge: string;
}

const TREASURE: Wood = {
  light: '#F0A457',
  dark: '#C8692B',
  deep: '#7E3B16',
  band: ['#FFE27A', '#F5AC26'],
  bandEdge: '#C97C12',
};
const DUSTY: Wood = {
  light: '#C9D3DC',
  dark: '#98A7B6',
  deep: '#5F6F80',
  band: ['#F1F5F8', '#C4D0DB'],
  bandEdge: '#8494A5',
};

function paint({ light, dark, band }: Wood): string {
  return `<defs>${fade('wood', light, dark)}${fade('band', ...band)}${blur('soft', 5)}</defs>
    <ellipse cx="80" cy="138" rx="66" ry="11" fill="#2C5C2A" opacity=".35" filter="url(#soft)"/>`;
}

function chest(wood: Wood): string {
  const { dark, deep, bandEdge } = wood;
  return `<path d="M16 74 H144 V126 Q144 138 132 138 H28 Q16 138 16 126 Z" fill="url(#wood)"/>
    <path d="M16 104 H144" stroke="${dark}" stroke-width="4" opacity=".7"/>
    <path d="M16 74 H144 V82 H16 Z" fill="${deep}" opacity=".45"/>
    <path d="M32 74 H50 V138 H32 Z M110 74 H128 V138 H110 Z" fill="url(#band)"/><path d="M50 74 V138 M128 74 V138" stroke="${bandEdge}" stroke-width="3" opacity=".6"/>`;
}

function lid({ dark, bandEdge }: Wood): string {
  return `<path d="M12 78 V58 Q12 22 50 22 H110 Q148 22 148 58 V78 Z" fill="url(#wood)"/>
    <path d="M14 52 H146" stroke="${dark}" stroke-width="4" opacity=".6"/><path d="M24 44 Q30 31 50 30 H92" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".45"/>
    <path d="M32 78 V28 Q38 22 50 22 V78 Z M110 78 V22 Q122 22 128 28 V78 Z" fill="url(#band)"/>
    <path d="M10 70 H150 V82 H10 Z" fill="url(#band)" stroke="${bandEdge}" stroke-width="2"/>`;
}

function clasp({ bandEdge, deep }: Wood): string {
  return `<rect x="64" y="62" width="32" height="38" rx="10" fill="${bandEdge}"/><rect x="64" y="59" width="32" height="38" rx="10" fill="url(#band)"/><circle cx="80" cy="74" r="5.5" fill="${deep}"/><path d="M77 75 H83 L85 87 H75 Z" fill="${deep}"/>`;
}

const box = (body: string) => svg(160, 142, body, { bleed: '0 4 24 4' });
const closed = (wood: Wood) => box(paint(wood) + chest(wood) + lid(wood) + clasp(wood));

const openLid = `<path d="M14 74 L22 26 Q24 8 44 8 H116 Q136 8 138 26 L146 74 Z" fill="${TREASURE.deep}"/>
  <path d="M14 74 L22 26 Q24 8 44 8 H116 Q136 8 138 26 L146 74 H134 L127 32 Q126 20 112 20 H48 Q34 20 33 32 L26 74 Z" fill="url(#band)"/>`;
const coins = [
  [38, 70],
  [60, 62],
  [84, 58],
  [106, 64],
  [124, 71],
  [50, 76],
  [74, 72],
  [98, 75],
].map(
  ([x, y]) =>
    `<g transform="translate(${x} ${y})"><circle r="14" cy="2" fill="#D8800F"/><circle r="14" fill="#FFCB42"/><circle r="9" fill="none" stroke="#F29E17" stroke-width="3"/></g>`,
);

export default {
  img_box_locked: closed(DUSTY),
  img_box_ready: closed(TREASURE),
  img_box_open: box(paint(TREASURE) + openLid + coins.join('') + chest(TREASURE)),
  img_box_receive: box(paint(TREASURE) + openLid + chest(TREASURE)),
};
