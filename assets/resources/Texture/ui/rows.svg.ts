import { box, svg } from '../shapes.ts';

const checkbox = (ground: string, line: string, tick = '') =>
  svg(64, 64, box(4, 4, 56, 56, 18, `fill="${ground}" stroke="${line}" stroke-width="6"`) + tick);

const stroke = (colour: string, width: number) =>
  `fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;

/** What stands in the rows of lists. */
export default {
  'checkbox-on': checkbox('#58C23F', '#3A9A33', `<path d="M18 33 L28 43 L46 22" ${stroke('#fff', 8)}/>`),
  'checkbox-off': checkbox('#FFFFFF', '#C9B48C'),
  chevron: svg(24, 40, `<path d="M6 7 L18 20 L6 33" ${stroke('#B9C6D2', 7)}/>`),
  'row-line': svg(8, 3, '<rect width="8" height="3" fill="#EAF1F5"/>', { slice: '1', scale: 1 }),
};
