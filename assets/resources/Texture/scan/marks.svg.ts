import { stroke } from '../creature.ts';
import { blur, fade, svg } from '../shapes.ts';

/** A sign written over a photograph: a white rim keeps it readable on any ground. */
const mark = (light: string, dark: string, body: (width: number, colour: string) => string) =>
  svg(
    80,
    80,
    `<defs>${fade('ink', light, dark)}${blur('soft', 3)}</defs><g opacity=".28" transform="translate(0 3)" filter="url(#soft)">${body(23, '#1D3A4A')}</g>${body(23, '#fff')}${body(12.5, dark)}`,
    { scale: 2 },
  );

export default {
  right: mark('#7ED957', '#3FAE35', (width, colour) => stroke('M16 42 L33 59 L65 21', width, colour)),
  wrong: mark('#FF8A76', '#E8483A', (width, colour) => stroke('M22 22 L58 58 M58 22 L22 58', width, colour)),
  unsure: mark(
    '#FFC65C',
    '#F58A1E',
    (width, colour) =>
      `${stroke('M26 28 Q27 14 41 14 Q56 15 56 28 Q56 37 42 44 V49', width, colour)}${stroke('M42 66 h.1', width * 1.15, colour)}`,
  ),
  /** Drawn around an exercise that can be tapped, as with a crayon. */
  frame: svg(
    120,
    76,
    `<rect x="5" y="5" width="110" height="66" rx="26" fill="#FFE14D" fill-opacity=".14" stroke="#fff" stroke-width="9" stroke-opacity=".9"/><rect x="5" y="5" width="110" height="66" rx="26" fill="none" stroke="#F0603F" stroke-width="4.500"/>`,
    { slice: '34 44 34 44', scale: 2 },
  ),
  /** Sweeps over the photograph. */
  beam: svg(
    768,
    323,
    `<defs>${fade('light', '#4FE0B0/0', '#4FE0B0/.1', '#5FE8BE/.55')}</defs><rect width="768" height="311" fill="url(#light)"/><rect y="309" width="768" height="5" rx="2.500" fill="#E9FFF6"/><rect y="306" width="768" height="11" fill="#7DF5CF" fill-opacity=".5"/>`,
    { scale: 0.5 },
  ),
  /** One of five to judge with; its colour comes from the page. */
  star: svg(
    96,
    96,
    '<path d="M48 14 L58.500 36 82.500 39 65 55.800 69.300 79.600 48 68 26.700 79.600 31 55.800 13.500 39 37.500 36 Z" fill="#fff" stroke="#fff" stroke-width="13" stroke-linejoin="round"/>',
  ),
};
