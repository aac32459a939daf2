import { blur, fade, svg } from '../shapes.ts';

const WIDTH = 250;
const HEIGHT = 230;

/** Things on the meadow: emoji, left edge, lower edge, size. */
type Thing = [emoji: string, x: number, bottom: number, size: number];

function scene(things: Thing[], ground = ''): string {
  const shadows = things.map(
    ([, x, bottom, size]) =>
      `<ellipse cx="${x + size / 2}" cy="${bottom - size * 0.05}" rx="${size * 0.42}" ry="${size * 0.08}" fill="#2C5C2A" opacity=".3" filter="url(#soft)"/>`,
  );
  const pictures = things.map(
    ([name, x, bottom, size]) => `<emoji name="${name}" x="${x}" y="${bottom - size}" size="${size}"/>`,
  );
  return svg(
    WIDTH,
    HEIGHT,
    `<defs>${fade('grass', '#C4EE88', '#96D866')}${fade('water', '#8FDCF8', '#5BBCE9')}${blur('soft', 3)}</defs>
     <ellipse cx="125" cy="184" rx="122" ry="42" fill="#6FB748" opacity=".55"/><ellipse cx="125" cy="178" rx="122" ry="42" fill="url(#grass)"/>
     ${ground}${shadows.join('')}${pictures.join('')}`,
  );
}

const pond =
  '<ellipse cx="130" cy="182" rx="96" ry="29" fill="#F6E3B1"/><ellipse cx="130" cy="180" rx="88" ry="25" fill="url(#water)"/><path d="M66 172 Q92 162 122 163" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".6"/>';

export default {
  'decoration-1': scene([
    ['deciduous-tree', 6, 168, 112],
    ['house', 74, 186, 150],
    ['tulip', 30, 200, 40],
    ['sunflower', 204, 204, 42],
  ]),
  'decoration-2': scene(
    [
      ['evergreen-tree', 4, 160, 108],
      ['deciduous-tree', 168, 156, 78],
      ['duck', 84, 194, 84],
      ['front-facing-baby-chick', 170, 204, 42],
    ],
    pond,
  ),
  'decoration-3': scene([
    ['deciduous-tree', 118, 168, 122],
    ['rabbit', 34, 198, 94],
    ['mushroom', 140, 208, 46],
    ['tulip', 12, 196, 36],
  ]),
  'decoration-4': scene([
    ['deciduous-tree', 0, 160, 96],
    ['circus-tent', 76, 186, 152],
    ['elephant', 20, 206, 82],
    ['balloon', 206, 120, 48],
  ]),
  'decoration-5': scene([
    ['ferris-wheel', 60, 184, 164],
    ['balloon', 20, 150, 62],
    ['popcorn', 24, 206, 46],
    ['blossom', 206, 202, 36],
  ]),
  'decoration-6': scene([
    ['deciduous-tree', 0, 170, 118],
    ['ewe', 90, 200, 92],
    ['cow', 154, 176, 88],
    ['blossom', 50, 208, 36],
  ]),
  'decoration-7': scene([
    ['castle', 44, 188, 166],
    ['evergreen-tree', 4, 178, 76],
    ['evergreen-tree', 186, 184, 66],
    ['rose', 106, 212, 38],
  ]),
  'decoration-8': scene([
    ['sunflower', 16, 180, 108],
    ['sunflower', 92, 164, 92],
    ['honey-pot', 156, 196, 80],
    ['honeybee', 176, 92, 52],
    ['hedgehog', 74, 210, 66],
  ]),
};
