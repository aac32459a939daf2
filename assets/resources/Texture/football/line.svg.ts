import { blur, box, svg } from '../shapes.ts';

/** Distance of two numbers on the line. */
const STEP = 66.2;
const LEFT = 40;

/** The number line from 10 to 20, its first number 40 from the left edge. */
export default {
  line: svg(
    Math.round(10 * STEP + 2 * LEFT),
    100,
    `<defs>${blur('soft', 5)}</defs>${box(2, 10, 738, 92, 34, 'fill="#1E5A2E" fill-opacity=".3" filter="url(#soft)"')}${box(0, 0, 742, 98, 34, 'fill="#E6C487"')}${box(0, 0, 742, 91, 34, 'fill="#FFFDF6"')}
     <path d="M${LEFT - 14} 16 H${LEFT + 10 * STEP + 14}" stroke="#F0872A" stroke-width="7" stroke-linecap="round"/>
     ${Array.from({ length: 11 }, (_, i) => `<path d="M${LEFT + i * STEP} 8 V24" stroke="#F0872A" stroke-width="7" stroke-linecap="round"/>`).join('')}`,
    { bleed: '0 8 18 8' },
  ),
};
