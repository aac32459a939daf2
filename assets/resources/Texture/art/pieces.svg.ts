import { blur, box, fade, SHADOW, slab, svg, TONES, type Tone } from '../shapes.ts';

const BROWN = '#5B3A1E';

/** What the mascot says. The tail points to it. */
const bubble = svg(
  140,
  112,
  `<defs>${blur('soft', 5)}</defs>${box(4, 8, 132, 104, 36, 'fill="#2B6F93" opacity=".18" filter="url(#soft)"')}
   <path d="M8 62 Q-14 70 -26 66 Q-10 58 2 40 Z" fill="#fff"/>${box(0, 0, 140, 112, 36, 'fill="#fff"')}`,
  { slice: '44 44 44 44', bleed: '4 14 18 28' },
);

const speaker = svg(
  64,
  64,
  `<defs>${fade('face', '#8EDCF8', '#42AFE3')}</defs><circle cx="32" cy="32" r="30" fill="url(#face)"/>
   <path d="M16 27 h7 l10 -9 v28 l-10 -9 h-7 z" fill="#fff" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>
   <path d="M41 26 q5 6 0 12 M47 20 q10 12 0 24" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/>`,
);

/** Place of one thing in a ten-frame. */
const slot = svg(66, 66, box(2, 2, 62, 62, 16, 'fill="#FFFFFF" stroke="#F2C46B" stroke-width="4"'), {
  slice: '20',
});

/** A small round mark that says "right" or "not yet". */
const badge = (ground: string, edge: string, sign: string) =>
  svg(
    44,
    44,
    `<circle cx="22" cy="24" r="20" fill="${edge}"/><circle cx="22" cy="22" r="20" fill="${ground}" stroke="#fff" stroke-width="4"/>
     <path d="${sign}" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
  );

/** Golden plate for what makes ten, and for what is carried. */
const gold = svg(
  96,
  76,
  `<defs>${fade('face', '#FFDD7A', '#FFB937')}</defs>${box(0, 4, 96, 72, 36, 'fill="#DE8A14"')}${box(0, 0, 96, 70, 35, 'fill="url(#face)"')}
   ${box(4, 4, 88, 62, 31, 'fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3"')}`,
  { slice: '36 38 38 38' },
);

const disc = (ground: string, line: string) =>
  svg(92, 92, `<circle cx="46" cy="46" r="43" fill="${ground}" stroke="${line}" stroke-width="6"/>`);

/** From the two numbers that make ten down to the ten: one stands high, the other is a part of what it is added to. */
const link = svg(
  110,
  262,
  `<path d="M6 6 V170 Q6 250 55 250 Q104 250 104 200 V158" fill="none" stroke="#FFB937" stroke-width="11" stroke-linecap="round"/>`,
);

const arrow = svg(
  46,
  40,
  '<path d="M42 20 H6 M20 5 L6 20 L20 35" fill="none" stroke="#FFB937" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>',
);

/** From one thing to the next. */
const onward = svg(
  120,
  100,
  `<defs>${fade('way', TONES.green.light, TONES.green.dark)}</defs><g stroke-width="14" stroke-linejoin="round"><path d="M14 36 H60 V14 L106 48 L60 82 V60 H14 Z" fill="${TONES.green.edge}" stroke="${TONES.green.edge}" transform="translate(0 6)"/><path d="M14 36 H60 V14 L106 48 L60 82 V60 H14 Z" fill="url(#way)" stroke="url(#way)"/></g><path d="M18 37 H58" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".7"/>`,
);

/** What can be taken or tapped: white, with a lower edge. */
const WHITE: Tone = { light: '#FFFFFF', dark: '#FFFFFF', edge: '#DDBB80', ink: BROWN };
const card = svg(120, 140, slab(WHITE, { width: 120, height: 140, radius: 36, edge: 10 }), {
  slice: '44 44 54 44',
  bleed: SHADOW,
});

/** The same in a frame that glows. */
const framed = (line: string, edge: string, glow: string, ground = '#FFFFFF') =>
  svg(
    120,
    140,
    `<defs>${blur('glow', 6)}</defs>${box(-5, -5, 130, 150, 41, `fill="${glow}" opacity=".55" filter="url(#glow)"`)}${slab({ light: ground, dark: ground, edge, ink: BROWN }, { width: 120, height: 140, radius: 36, edge: 10 })}
   ${box(4.5, 4.5, 111, 121, 31, `fill="none" stroke="${line}" stroke-width="9"`)}`,
    { slice: '44 44 54 44', bleed: SHADOW },
  );

/** Before a dividend; the line above it begins at the upper end. */
const bracket = svg(
  36,
  100,
  `<path d="M6 94 C34 68 34 30 16 5" fill="none" stroke="${BROWN}" stroke-width="9" stroke-linecap="round"/>`,
);

export default {
  link,
  arrow,
  onward,
  bracket,
  card,
  'card-chosen': framed('#159AD9', '#0E6FA3', '#36B3EE'),
  'card-right': framed('#58C23F', '#3A9A33', '#8FDC57', '#F6FCF0'),
  'card-wrong': framed('#F0705F', '#C6402F', '#F9A79B', '#FFF6F3'),
  'slot-gold': svg(66, 66, box(3, 3, 60, 60, 15, 'fill="#FFF1C9" stroke="#FFB01F" stroke-width="6"'), {
    slice: '20',
  }),
  bubble,
  speaker,
  slot,
  'badge-right': badge('#58C23F', '#3A9A33', 'M13 23 L20 30 L32 15'),
  'badge-wrong': badge('#F0705F', '#C6402F', 'M15 15 L29 29 M29 15 L15 29'),
  gold,
  'disc-gold': disc('#FFF1C9', '#FFB937'),
  /** A token that stands for a thing. */
  counter: svg(
    92,
    92,
    `<defs>${fade('face', '#FFD063', '#FF9A2E')}</defs><circle cx="46" cy="49" r="42" fill="#D9701A"/><circle cx="46" cy="44" r="42" fill="url(#face)"/><ellipse cx="32" cy="26" rx="13" ry="8" fill="#fff" opacity=".5" transform="rotate(-30 32 26)"/>`,
  ),
  'disc-plain': disc('#FFFDF6', '#E3CFA6'),
  /** A soft strip behind one place value or one row of things. */
  strip: svg(80, 80, box(0, 0, 80, 80, 28, 'fill="#FAECCE"'), { slice: '32' }),
  'strip-white': svg(80, 80, box(2, 2, 76, 76, 26, 'fill="#fff" stroke="#F1E2C2" stroke-width="4"'), {
    slice: '32',
  }),
  rule: svg(40, 10, box(0, 0, 40, 10, 5, `fill="${BROWN}"`), { slice: '0 8' }),
  'rule-gold': svg(40, 10, box(0, 0, 40, 10, 5, 'fill="#FFB937"'), { slice: '0 8' }),
  'rule-soft': svg(40, 6, box(0, 0, 40, 6, 3, 'fill="#C9A878"'), { slice: '0 6' }),
};
