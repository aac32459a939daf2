import { blur, box, fade, svg } from '../shapes.ts';

// ---- fraction pie: cuts divide it into any number of parts

const PIE = 396;

function pie(light: string, face: string, edge: string): string {
  const r = PIE / 2;
  return svg(
    PIE,
    PIE,
    `<defs>${fade('face', light, face)}</defs><circle cx="${r}" cy="${r + 12}" r="${r}" fill="${edge}"/><circle cx="${r}" cy="${r}" r="${r}" fill="url(#face)"/>`,
    { bleed: '0 0 12 0' },
  );
}

/** From the middle upwards, across the lower edge too. */
const cut = svg(18, PIE / 2 + 14, box(0, 0, 18, PIE / 2 + 14, 9, 'fill="#FFF8E7"'));

// ---- counting frame

const WOOD = ['#F9CB8B', '#E7A45C', '#B96F31'] as const;

function bead(light: string, face: string, edge: string): string {
  return svg(
    124,
    46,
    `<defs>${fade('face', light, face)}</defs>${box(0, 2, 124, 44, 22, `fill="${edge}"`)}${box(0, 0, 124, 41, 20.5, 'fill="url(#face)"')}
     ${box(22, 7, 56, 7, 3.5, 'fill="#fff" opacity=".65"')}`,
  );
}

/** Its rods stand so far from the left. */
function frame(w: number, rods: readonly number[]): string {
  const h = 560;
  const rod = (x: number) =>
    `<rect x="${x - 8}" y="26" width="16" height="${h - 96}" rx="8" fill="url(#rod)"/><circle cx="${x}" cy="26" r="19" fill="${WOOD[2]}"/><circle cx="${x}" cy="23" r="19" fill="url(#wood)"/><ellipse cx="${x - 6}" cy="16" rx="6" ry="4" fill="#fff" opacity=".6"/>`;
  return svg(
    w,
    h,
    `<defs>${fade('wood', WOOD[0], WOOD[1])}<linearGradient id="rod"><stop stop-color="#D9B98A"/><stop offset=".45" stop-color="#F7E6C8"/><stop offset="1" stop-color="#C39C66"/></linearGradient>${blur('soft', 7)}</defs>
     ${box(14, h - 66, w - 28, 70, 30, 'fill="#8A5A22" opacity=".25" filter="url(#soft)"')}${rods.map(rod).join('')}
     ${box(0, h - 82, w, 80, 30, `fill="${WOOD[2]}"`)}${box(0, h - 82, w, 68, 28, 'fill="url(#wood)"')}${box(10, h - 77, w - 20, 6, 3, 'fill="#fff" opacity=".45"')}`,
    { bleed: '4 10 20 10' },
  );
}

/** For counting. */
const stick = svg(
  34,
  190,
  `<defs><linearGradient id="round"><stop stop-color="#FFA56B"/><stop offset=".4" stop-color="#F4703C"/><stop offset="1" stop-color="#CC4B1E"/></linearGradient></defs>
   ${box(0, 0, 34, 190, 17, 'fill="url(#round)"')}${box(8, 16, 6, 150, 3, 'fill="#fff" opacity=".45"')}`,
);

// ---- signs

const grid = (across: boolean) => {
  const bars = [0, 1, 2].map((i) =>
    across
      ? box(4, 5 + i * 19, 56, 13, 6, `fill="${i ? '#E9D3A5' : '#F0872A'}"`)
      : box(5 + i * 19, 4, 13, 56, 6, `fill="${i ? '#E9D3A5' : '#F0872A'}"`),
  );
  return svg(64, 64, bars.join(''));
};

const ribbon = (light: string, dark: string, edge: string, tail: string, fold: string) =>
  svg(
    200,
    104,
    `<defs>${fade('face', light, dark)}</defs>
   <path d="M-46 30 H30 V104 H-46 L-22 67 Z M246 30 H170 V104 H246 L222 67 Z" fill="${tail}"/>
   <path d="M0 92 L0 104 L26 92 Z M200 92 L200 104 L174 92 Z" fill="${fold}"/>
   ${box(0, 6, 200, 88, 18, `fill="${edge}"`)}${box(0, 0, 200, 86, 18, 'fill="url(#face)"')}${box(8, 6, 184, 6, 3, 'fill="#fff" opacity=".5"')}`,
    { slice: '40 40 40 40', bleed: '0 50 4 50' },
  );

function step(light: string, dark: string, edge: string, line = '#fff'): string {
  return svg(
    96,
    100,
    `<defs>${fade('face', light, dark)}</defs><circle cx="48" cy="52" r="46" fill="${edge}"/><circle cx="48" cy="46" r="43" fill="url(#face)" stroke="${line}" stroke-width="6"/>`,
  );
}

/** Things shared out stand in it. */
const bowl = svg(
  120,
  88,
  `${box(0, 6, 120, 82, 34, 'fill="#8FCBE6"')}${box(0, 0, 120, 82, 34, 'fill="#C9E9F7"')}${box(7, 7, 106, 66, 27, 'fill="#FFFFFF"')}`,
  { slice: '36 36 42 36' },
);

/** Where a card was taken from. */
const gap = svg(
  184,
  216,
  box(
    4,
    4,
    176,
    208,
    36,
    'fill="#F3C77E" fill-opacity=".45" stroke="#D99A45" stroke-width="5" stroke-dasharray="17 13.2" stroke-linecap="round"',
  ),
);

/** Between the dots of two things that belong together; as high as a finger needs. */
const link = (colour: string) =>
  svg(80, 64, `${box(10, 20, 60, 24, 12, 'fill="#fff"')}${box(13, 25, 54, 14, 7, `fill="${colour}"`)}`, {
    slice: '0 32',
  });

export default {
  gap,
  line: link('#159AD9'),
  'line-right': link('#58C23F'),
  'line-wrong': link('#F0705F'),
  bowl,
  'pie-plain': pie('#FFFFFF', '#FFFFFF', '#DCCBA6'),
  'pie-gold': pie('#FFD063', '#FF9A2E', '#D9701A'),
  'pie-cut': cut,
  frame: frame(430, [116, 314]),
  /** With room for beads beside each rod. */
  'frame-wide': frame(620, [88, 400]),
  stick,
  'bead-red': bead('#FF8F8A', '#E8434B', '#B32635'),
  'bead-blue': bead('#83D2FA', '#2D97DB', '#1B6DA8'),
  'bead-yellow': bead('#FFE98A', '#FFC22E', '#D08A10'),
  rows: grid(true),
  columns: grid(false),
  ribbon: ribbon('#FFC65C', '#FF9A2E', '#DE7414', '#E88322', '#A64F0C'),
  'ribbon-blue': ribbon('#8EDCF8', '#42AFE3', '#2B88BC', '#3A9BCC', '#1B6A97'),
  stamp: svg(
    132,
    68,
    `<defs>${fade('face', '#FFC65C', '#FF9A2E')}</defs>${box(0, 4, 132, 64, 20, 'fill="#DE7414"')}${box(0, 0, 132, 62, 20, 'fill="url(#face)"')}${box(5, 5, 122, 52, 15, 'fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="3" stroke-dasharray="7 6"')}`,
    { slice: '24' },
  ),
  'confetti-a': svg(34, 20, box(0, 0, 34, 20, 6, 'fill="#FF9A2E"')),
  'confetti-b': svg(34, 20, box(0, 0, 34, 20, 6, 'fill="#58C23F"')),
  'confetti-c': svg(26, 26, '<circle cx="13" cy="13" r="13" fill="#F0705F"/>'),
  'confetti-d': svg(34, 20, box(0, 0, 34, 20, 6, 'fill="#FFFFFF"')),
  'step-done': step('#8FDC57', '#58C23F', '#3A9A33'),
  'step-next': step('#FFFFFF', '#FFFFFF', '#159AD9', '#159AD9'),
  'step-later': step('#F6EBD2', '#F1E2C2', '#DCC79B'),
  ghost: svg(
    60,
    60,
    '<circle cx="30" cy="30" r="26" fill="#FFF6E0" stroke="#F2B23F" stroke-width="5" stroke-dasharray="11 9.4" stroke-linecap="round"/>',
  ),
  grass: svg(120, 120, box(2, 2, 116, 116, 40, 'fill="#EDF8DF" stroke="#CFEBAF" stroke-width="4"'), {
    slice: '44',
  }),
  /** Crosses out what is taken away. */
  slash: svg(
    60,
    60,
    '<path d="M7 53 L53 7" stroke="#fff" stroke-width="15" stroke-linecap="round"/><path d="M7 53 L53 7" stroke="#E4543F" stroke-width="8" stroke-linecap="round"/>',
  ),
  dot: svg(
    40,
    40,
    '<circle cx="20" cy="20" r="18" fill="#159AD9"/><circle cx="20" cy="20" r="10" fill="#fff"/>',
  ),
  'dot-off': svg(40, 40, '<circle cx="20" cy="20" r="16" fill="#fff" stroke="#8FCFEB" stroke-width="6"/>'),
  chosen: svg(
    120,
    140,
    `<defs>${blur('soft', 6)}</defs>${box(-5, -5, 130, 150, 39, 'fill="#36B3EE" opacity=".55" filter="url(#soft)"')}${box(4.5, 4.5, 111, 131, 30, 'fill="#fff" stroke="#159AD9" stroke-width="9"')}`,
    { slice: '44', bleed: '16' },
  ),
};
