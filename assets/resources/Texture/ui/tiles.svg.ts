import { SHADOW, slab, svg, TONES } from '../shapes.ts';

/** Of the drawing, and of the button: no finger needs more, and a small one no less. */
const DRAWN = 84;
const SIZE = 102;
const LINE = `fill="none" stroke="${TONES.white.ink}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"`;
const FILL = `fill="${TONES.white.ink}" stroke="${TONES.white.ink}" stroke-width="5" stroke-linejoin="round"`;

const line = (path: string) => `<path d="${path}" ${LINE}/>`;
const solid = (path: string) => `<path d="${path}" ${FILL}/>`;

function gear(): string {
  const teeth = Array.from(
    { length: 8 },
    (_, i) => `<rect x="-5.5" y="-25" width="11" height="14" rx="4" transform="rotate(${i * 45})"/>`,
  );
  return `<g transform="translate(42 40)" fill="${TONES.white.ink}">${teeth.join('')}<circle r="13" fill="none" stroke="${TONES.white.ink}" stroke-width="11"/></g>`;
}

const SPEAKER = 'M22 33 h9 l13 -11 v36 l-13 -11 h-9 z';
const NOTE = 'M34 54 V25 L57 20 V49';
const NOTE_HEADS = `<ellipse cx="28" cy="54" rx="8" ry="6.5" fill="${TONES.white.ink}"/><ellipse cx="51" cy="49" rx="8" ry="6.5" fill="${TONES.white.ink}"/>`;
const STRUCK = `<path d="M20 20 L64 62" stroke="#fff" stroke-width="18" stroke-linecap="round"/><path d="M20 20 L64 62" stroke="#F0705F" stroke-width="8" stroke-linecap="round"/>`;

/** Small square buttons with a sign. */
const SIGNS = {
  back: line('M49 23 L31 40 L49 57'),
  next: line('M35 23 L53 40 L35 57'),
  close: line('M27 25 L57 55 M57 25 L27 55'),
  pause: line('M32 25 V55 M52 25 V55'),
  play: solid('M32 23 L58 40 L32 57 Z'),
  settings: gear(),
  'sound-on': `${solid(SPEAKER)}${line('M54 32 q6 8 0 16 M62 25 q12 15 0 30')}`,
  'sound-off': `${solid(SPEAKER)}${line('M55 33 L67 47 M67 33 L55 47')}`,
  'music-on': line(NOTE) + NOTE_HEADS,
  'music-off': line(NOTE) + NOTE_HEADS + STRUCK,
  again: `${line('M59 33 A20 20 0 1 0 62 44')}${solid('M62 21 V35 H48 Z')}`,
  home: solid('M20 41 L42 21 L64 41 H58 V58 H47 V46 H37 V58 H26 V41 Z'),
  menu: line('M25 26 H59 M25 40 H59 M25 54 H59'),
  help: `${line('M32 31 q0 -11 11 -11 q11 0 11 10 q0 7 -11 13 v3')}<circle cx="43" cy="59" r="5.5" fill="${TONES.white.ink}"/>`,
  plus: line('M42 24 V56 M26 40 H58'),
  minus: line('M26 40 H58'),
};

export default Object.fromEntries(
  Object.entries(SIGNS).map(([name, sign]) => [
    `tile-${name}`,
    svg(
      SIZE,
      SIZE + 5,
      `${slab(TONES.white, { width: SIZE, height: SIZE + 5, radius: 34, edge: 8 })}<g transform="scale(${SIZE / DRAWN})">${sign}</g>`,
      { bleed: SHADOW },
    ),
  ]),
);
