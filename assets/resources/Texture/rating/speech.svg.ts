import { blur, box, svg } from '../shapes.ts';

const dot = (size: number) =>
  svg(
    size,
    size,
    `<circle cx="${size / 2}" cy="${size / 2 + 3}" r="${size / 2}" fill="#2B6F93" fill-opacity=".16"/><circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="#fff"/>`,
    { bleed: '0 0 4 0' },
  );

/** What the bean says rises out of two dots, one after the other. */
export default {
  'dot-small': dot(22),
  'dot-large': dot(36),
  speech: svg(
    120,
    112,
    `<defs>${blur('soft', 6)}</defs>${box(5, 10, 110, 102, 44, 'fill="#2B6F93" opacity=".2" filter="url(#soft)"')}${box(0, 0, 120, 112, 44, 'fill="#fff"')}`,
    { slice: '50 50 50 50', bleed: '4 14 20 14' },
  ),
};
