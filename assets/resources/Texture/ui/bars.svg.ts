import { box, fade, svg } from '../shapes.ts';

/** Progress bars: the track, and fillings that lie 8 units inside it. */
const TRACK = 56;
const FILL = TRACK - 16;

function filling(light: string, dark: string): string {
  const [size, r] = [FILL + 20, FILL / 2];
  return svg(
    size,
    FILL,
    `<defs>${fade('face', light, dark)}</defs>${box(0, 0, size, FILL, r, 'fill="url(#face)"')}
     ${box(r * 0.7, 7, size - r * 1.4, 8, 4, 'fill="#fff" opacity=".5"')}`,
    { slice: `0 ${r + 4}` },
  );
}

function knob(light: string, dark: string): string {
  return `<defs>${fade('face', light, dark)}</defs><circle cx="28" cy="30" r="27" fill="${dark}" opacity=".5"/><circle cx="28" cy="28" r="27" fill="#fff"/><circle cx="28" cy="28" r="19" fill="url(#face)"/>`;
}

function toggle(ground: string, x: number): string {
  return svg(
    116,
    64,
    `${box(0, 0, 116, 64, 32, `fill="${ground}"`)}${box(3, 3, 110, 58, 29, 'fill="none" stroke="#000" stroke-opacity=".08" stroke-width="6"')}
     <circle cx="${x}" cy="35" r="25" fill="#000" opacity=".14"/><circle cx="${x}" cy="32" r="25" fill="#fff"/>`,
  );
}

export default {
  'bar-track': svg(
    TRACK + 20,
    TRACK,
    box(3, 3, TRACK + 14, TRACK - 6, TRACK / 2 - 3, 'fill="#DDF1FA" stroke="#fff" stroke-width="6"'),
    { slice: `0 ${TRACK / 2 + 4}` },
  ),
  'bar-orange': filling('#FFD265', '#FFA52E'),
  'bar-green': filling('#B4EC6C', '#5FC944'),
  'bar-blue': filling('#9BE2FA', '#48B4E6'),
  'slider-knob': svg(56, 58, knob('#FFC65C', '#FF9A2E')),
  'switch-on': toggle('#6FCF4B', 82),
  'switch-off': toggle('#CBD6DE', 34),
  'dot-on': svg(20, 20, '<circle cx="10" cy="10" r="9" fill="#FF9A2E"/>'),
  'dot-off': svg(20, 20, '<circle cx="10" cy="10" r="8" fill="#fff" opacity=".8"/>'),
  'badge-dot': svg(
    28,
    28,
    '<circle cx="14" cy="14" r="13" fill="#fff"/><circle cx="14" cy="14" r="10" fill="#F0604F"/>',
  ),
};
