import { blur, box, fade, svg, TONES, type Tone } from '../shapes.ts';

/** The badge album: a red cover, its pages, and a binding on the left. Sides stretch. */
const book = svg(
  180,
  220,
  `<defs>${fade('cover', '#F4705C', '#D2463A')}${fade('page', '#FFFEFA', '#FFF3DA')}${blur('soft', 8)}</defs>
   ${box(6, 18, 168, 202, 44, 'fill="#3B5A4A" opacity=".3" filter="url(#soft)"')}${box(0, 10, 180, 210, 44, 'fill="#962620"')}${box(0, 0, 180, 208, 44, 'fill="url(#cover)"')}
   ${box(5, 5, 170, 198, 40, 'fill="none" stroke="#FFB9A6" stroke-width="4" opacity=".75"')}
   ${box(40, 20, 124, 176, 26, 'fill="#D8B27A"')}${box(36, 20, 124, 170, 26, 'fill="#F6E2BC"')}${box(32, 20, 124, 166, 26, 'fill="url(#page)"')}
   <rect x="14" y="50" width="7" height="108" rx="3.500" fill="#962620" opacity=".45"/>`,
  { slice: '60 56 64 60', bleed: '0 6 20 6' },
);

const VIOLET: Tone = { light: '#D3BEFF', dark: '#9468EA', edge: '#673DBB', ink: '#fff' };

/** A mark at the album's right edge; the open one stands out further. */
function mark(tone: Tone, emoji: string, open: boolean): string {
  const width = open ? 102 : 84;
  return svg(
    116,
    176,
    `<defs>${fade('face', tone.light, tone.dark)}${blur('soft', 5)}</defs>
     <path d="M-6 14 H${width - 30} Q${width} 14 ${width} 44 V142 Q${width} 172 ${width - 30} 172 H-6 Z" fill="#3B5A4A" opacity=".28" filter="url(#soft)" transform="translate(3 4)"/>
     <path d="M0 14 H${width - 34} Q${width} 14 ${width} 48 V136 Q${width} 170 ${width - 34} 170 H0 Z" fill="${tone.edge}"/><path d="M0 6 H${width - 34} Q${width} 6 ${width} 40 V126 Q${width} 160 ${width - 34} 160 H0 Z" fill="url(#face)"/>
     ${open ? `<path d="M4 12 H${width - 36} Q${width - 7} 12 ${width - 7} 41" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".75"/>` : `<path d="M0 6 H${width - 34} Q${width} 6 ${width} 40 V126 Q${width} 160 ${width - 34} 160 H0 Z" fill="#FFF8E8" opacity=".5"/>`}
     <g ${open ? '' : 'opacity=".75"'}><circle cx="${width / 2}" cy="83" r="40" fill="#fff" opacity="${open ? 0.92 : 0.6}"/><emoji name="${emoji}" x="${width / 2 - 30}" y="53" size="60"/></g>`,
    { bleed: '0 8 10 0' },
  );
}

const MARKS = {
  battle: [TONES.blue, 'crossed-swords'],
  workbook: [TONES.green, 'open-book'],
  more: [VIOLET, 'glowing-star'],
} as const;

export default {
  book,
  ...Object.fromEntries(
    Object.entries(MARKS).flatMap(([name, [tone, emoji]]) => [
      [`mark-${name}`, mark(tone, emoji, true)],
      [`mark-${name}-off`, mark(tone, emoji, false)],
    ]),
  ),
  /** Below a badge on its page. */
  place: svg(
    160,
    40,
    '<defs><radialGradient id="dark"><stop stop-color="#B58A4E" stop-opacity=".5"/><stop offset="1" stop-color="#B58A4E" stop-opacity="0"/></radialGradient></defs><ellipse cx="80" cy="20" rx="78" ry="17" fill="url(#dark)"/>',
    { scale: 0.8 },
  ),
  'bar-track': svg(40, 24, box(0, 0, 40, 24, 12, 'fill="#EAD7B0"') + box(3, 3, 34, 18, 9, 'fill="#F8EBCF"'), {
    slice: '0 14',
  }),
  'bar-fill': svg(
    32,
    16,
    `<defs>${fade('face', '#FFD265', '#FF9F2E')}</defs>${box(0, 0, 32, 16, 8, 'fill="url(#face)"')}${box(7, 3, 18, 4, 2, 'fill="#fff" opacity=".6"')}`,
    { slice: '0 12' },
  ),
  /** Soft light behind something won, and the beams around it. */
  glow: svg(
    400,
    400,
    '<defs><radialGradient id="light"><stop offset=".2" stop-color="#FFFBE4"/><stop offset=".5" stop-color="#FFF1B0" stop-opacity=".75"/><stop offset="1" stop-color="#FFF6D0" stop-opacity="0"/></radialGradient></defs><circle cx="200" cy="200" r="198" fill="url(#light)"/>',
    { scale: 0.5 },
  ),
  beams: svg(
    800,
    800,
    `<defs><radialGradient id="light" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="396"><stop offset=".2" stop-color="#fff" stop-opacity=".85"/><stop offset=".6" stop-color="#CDEBFF" stop-opacity=".4"/><stop offset="1" stop-color="#BFE6FF" stop-opacity="0"/></radialGradient></defs><g transform="translate(400 400)" fill="url(#light)">${Array.from({ length: 12 }, (_, i) => `<path d="M0 0 L-58 -400 H58 Z" transform="rotate(${i * 30})"/>`).join('')}</g>`,
    { scale: 0.6 },
  ),
  /** Around an advertisement: what it holds is cut to 28 within its edge. */
  'ad-frame': svg(
    150,
    160,
    `<defs>${fade('rim', '#FFE38A', '#FFAE34')}${blur('soft', 9)}</defs><path d="M14 70 V108 Q14 154 60 154 H90 Q136 154 136 108 V70" fill="none" stroke="#16364A" stroke-width="26" opacity=".3" filter="url(#soft)"/><g fill-rule="evenodd"><path d="M0 60 Q0 6 54 6 H96 Q150 6 150 60 V106 Q150 160 96 160 H54 Q0 160 0 106 Z M28 60 V96 Q28 124 56 124 H94 Q122 124 122 96 V60 Q122 32 94 32 H56 Q28 32 28 60 Z" fill="#D9761A"/><path d="M0 54 Q0 0 54 0 H96 Q150 0 150 54 V96 Q150 150 96 150 H54 Q0 150 0 96 Z M28 56 V94 Q28 122 56 122 H94 Q122 122 122 94 V56 Q122 28 94 28 H56 Q28 28 28 56 Z" fill="url(#rim)"/><path d="M20 56 V94 Q20 130 56 130 H94 Q130 130 130 94 V56 Q130 20 94 20 H56 Q20 20 20 56 Z M28 56 V94 Q28 122 56 122 H94 Q122 122 122 94 V56 Q122 28 94 28 H56 Q28 28 28 56 Z" fill="#fff"/></g><path d="M12 58 Q12 12 58 12 H80" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".7"/>`,
    { slice: '62 62 66 62', bleed: '0 8 16 8' },
  ),
  /** Corners to aim at a code with a telephone. */
  'code-frame': svg(
    160,
    160,
    `${box(0, 0, 160, 160, 34, 'fill="#fff"')}<path d="M14 50 V38 Q14 14 38 14 H50 M110 14 H122 Q146 14 146 38 V50 M146 110 V122 Q146 146 122 146 H110 M50 146 H38 Q14 146 14 122 V110" fill="none" stroke="#58C23F" stroke-width="10" stroke-linecap="round"/>`,
    { slice: '56' },
  ),
};
