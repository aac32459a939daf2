import { stroke } from '../creature.ts';
import { blur, box, fade, SHADOW, slab, svg } from '../shapes.ts';

/** A day: a coloured head with its name, and room for its tasks. */
function day(light: string, dark: string, edge: string, sheet: string): string {
  const [width, height, radius, head] = [120, 190, 40, 74];
  return svg(
    width,
    height,
    `<defs>${fade('head', light, dark)}${blur('soft', 7)}<clipPath id="in">${box(0, 0, width, height - 9, radius, '')}</clipPath></defs>
     ${box(4, 14, width - 8, height - 12, radius, 'fill="#3B5A4A" opacity=".2" filter="url(#soft)"')}${box(0, 0, width, height, radius, `fill="${edge}"`)}
     <g clip-path="url(#in)"><rect width="${width}" height="${height}" fill="${sheet}"/><rect width="${width}" height="${head}" fill="url(#head)"/><rect y="${head}" width="${width}" height="6" fill="${edge}" opacity=".35"/></g>
     <path d="M10 ${radius} Q10 10 ${radius} 10 H${width - radius}" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".55"/>`,
    { slice: `${head + 10} 46 52 46`, bleed: SHADOW },
  );
}

const row = (light: string, dark: string, edge: string) =>
  svg(
    84,
    100,
    slab({ light, dark, edge, ink: '' }, { width: 84, height: 100, radius: 30, edge: 7 }).replace(
      /<rect[^>]*filter="url\(#soft\)"\/>/,
      '',
    ),
    { slice: '38 38 46 38' },
  );

const toes = (fill: string) =>
  `<g fill="${fill}"><path d="M0 -2 C16 -2 28 14 26 26 C24 38 10 34 0 34 C-10 34 -24 38 -26 26 C-28 14 -16 -2 0 -2 Z"/><ellipse cx="-31" cy="-4" rx="8.5" ry="11.5" transform="rotate(-24 -31 -4)"/><ellipse cx="-12" cy="-19" rx="9" ry="12.5" transform="rotate(-8 -12 -19)"/><ellipse cx="12" cy="-19" rx="9" ry="12.5" transform="rotate(8 12 -19)"/><ellipse cx="31" cy="-4" rx="8.5" ry="11.5" transform="rotate(24 31 -4)"/></g>`;

/** The bear's paw with a tick: done. */
const stamp = svg(
  132,
  132,
  `<defs>${fade('ink', '#7CCBF8', '#3A86DA')}${fade('yes', '#A6E65F', '#4DB839')}</defs>
   <g transform="translate(62 66)"><circle r="56" fill="#fff" opacity=".9"/><circle r="51" fill="none" stroke="url(#ink)" stroke-width="7"/><circle r="42" fill="none" stroke="#5FAEEC" stroke-width="3" stroke-dasharray="3 9" stroke-linecap="round"/><g transform="translate(0 -3) scale(.94)">${toes('url(#ink)')}</g></g>
   <g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M84 100 L97 113 L121 82" stroke="#fff" stroke-width="23"/><path d="M84 100 L97 113 L121 82" stroke="#3A9A33" stroke-width="14"/><path d="M84 97 L97 110 L121 79" stroke="url(#yes)" stroke-width="14"/></g>`,
);

/** Hangs from the leaves; its text stands on the wood. */
const sign = svg(
  640,
  176,
  `<defs>${fade('wood', '#E5AC6E', '#C0824A')}${blur('soft', 6)}</defs>
   ${stroke('M112 -6 Q104 40 110 78 M528 -6 Q536 40 530 78', 11, '#B98A4E')}${stroke('M112 -6 Q104 40 110 78 M528 -6 Q536 40 530 78', 4, '#F0D29A', 'stroke-dasharray="7 11"')}
   <path d="M34 84 Q320 66 606 84 Q626 88 624 118 Q626 152 604 158 Q320 172 36 158 Q14 152 16 118 Q14 88 34 84 Z" fill="#2F4A2E" opacity=".28" transform="translate(0 10)" filter="url(#soft)"/>
   <path d="M34 78 Q320 62 606 78 Q626 84 624 116 Q626 150 604 156 Q320 170 36 156 Q14 150 16 116 Q14 84 34 78 Z" fill="#8C5730"/>
   <path d="M34 74 Q320 58 606 74 Q624 80 622 108 Q624 138 604 144 Q320 158 36 144 Q16 138 18 108 Q16 80 34 74 Z" fill="url(#wood)"/>
   ${stroke('M46 88 Q320 72 594 88', 6, '#F8D9A6', 'opacity=".8"')}${stroke('M52 126 Q180 136 300 132 M390 134 Q500 134 588 122 M60 106 q50 6 100 2 M500 106 q40 -4 80 0', 4, '#9C6236', 'opacity=".35"')}
   <g fill="#8C5730"><circle cx="110" cy="88" r="8"/><circle cx="530" cy="88" r="8"/></g><g fill="#F0D29A"><circle cx="108" cy="86" r="3.5"/><circle cx="528" cy="86" r="3.5"/></g>`,
);

export default {
  'day-open': day('#B6EC70', '#64C746', '#E6C487', '#FFFBEE'),
  'day-locked': day('#D3DEE7', '#B4C3D0', '#A9B9C7', '#EDF2F6'),
  'task-open': row('#FFFFFF', '#FFFDF6', '#EAD6AE'),
  'task-done': row('#F1FCE0', '#DDF5BE', '#B4DD8C'),
  /** Something waits to be fetched. */
  'task-claim': row('#FFF7CC', '#FFE187', '#F0B33A'),
  stamp,
  sign,
  /** Before the bear comes out. */
  night: svg(8, 8, '<rect width="8" height="8" fill="#0F2C30"/>', { slice: '2', scale: 1 }),
  /** The light of the forest, over the scene while that changes. */
  cover: svg(8, 8, '<rect width="8" height="8" fill="#F4FCD8"/>', { slice: '2', scale: 1 }),
  /** Marks a step on the progress bar. */
  step: svg(40, 40, `<g transform="translate(20 18) scale(.46)" opacity=".95">${toes('#fff')}</g>`),
};
