import { fall, stroke } from '../creature.ts';
import { standing } from '../mascot/whole.ts';
import { fade, svg } from '../shapes.ts';

/** Two rows of so many dots around a point of the board. */
const dots = (middle: number, columns: number, colour: string) =>
  Array.from({ length: 2 * columns }, (_, i) => {
    const [column, row] = [i % columns, Math.floor(i / columns)];
    const x = middle + (column - (columns - 1) / 2) * 20;
    return `<circle cx="${x}" cy="${(row - 0.5) * 20}" r="7.500" fill="${colour}"/>`;
  }).join('');

/** On the board, whose middle is the origin and which is 166 by 92. */
const sum = `${dots(-36, 4, '#FFD76B')}${stroke('M10 0 h18 M19 -9 v18', 7, '#FFD76B')}${dots(55, 2, '#FF9E8C')}`;

/** Stands where a film's own picture has not come yet: the bean explains. */
export default {
  plus: svg(
    304,
    176,
    `<defs>${fade('wall', '#FFFFFF', '#D5F1FD')}${fade('slate', '#4E9B7A', '#37775C')}${fall('wood', '#EDB06A', '#C98443')}<clipPath id="box"><rect width="304" height="176" rx="24"/></clipPath></defs><g clip-path="url(#box)"><rect width="304" height="176" fill="#D5F1FD"/><rect width="304" height="90" fill="url(#wall)" opacity=".6"/><rect y="150" width="304" height="26" fill="#F2D6A6"/>
       <rect x="108" y="18" width="184" height="112" rx="12" fill="url(#wood)"/><rect x="117" y="27" width="166" height="94" rx="6" fill="url(#slate)"/><g transform="translate(200 74)">${sum}</g>${standing(60, 168, 0.5, { arms: ['arm', 'arm-up'] })}</g>`,
    { scale: 1.8 },
  ),
};
