/*
 * Draws a bean with a face, arms, feet and two leaves, and two centred lines of text below it. The
 * figure is put together once when the module loads, from paths around the point 0,0 that are made
 * smaller by SCALE; bean() then only moves it into beanBox and adds the words.
 */
import { type Box, type Drawing, disc, moved, QUIET, shape, together, words } from './paper/drawing.ts';
import { HEIGHT, MARGIN, WIDTH } from './paper/sizes.ts';

const INK = '#6f8f5c';
const SCALE = 0.34;

/** Where the bean stands, with its words. */
export const beanBox: Box = { x: WIDTH - MARGIN - 104, y: HEIGHT - 174, width: 104, height: 124 };

const body = 'M0 -97C61 -97 86 -42 83 12C79 66 45 101 0 101C-45 101 -79 66 -83 12C-86 -42 -61 -97 0 -97Z';
const leaves = [
  'M2 -116C-10 -134 -42 -140 -60 -116C-44 -98 -12 -100 2 -116Z',
  'M2 -116C8 -138 38 -152 64 -134C56 -108 22 -100 2 -116Z',
];
/**
 * One path for both feet: side turns the sign of each x, so -1 starts at -40 and 1 at 40.
 */
const feet = [-1, 1].map(
  (side) =>
    `M${side * 40} 96L${side * 20} 98Q${side * 18} 106 ${side * 19} 112Q${side * 20} 116 ${side * 26} 116H${side * 52}Q${side * 63} 116 ${side * 59} 107Q${side * 54} 98 ${side * 44} 100Z`,
);
const arms = ['M-79 24Q-102 30 -103 52', 'M79 27Q104 18 108 -8'];
/**
 * Two half arcs make an ellipse 32 wide around x: for -28 it runs from -44 to -12.
 */
const eyes = [-28, 28].map((x) => `M${x - 16} -4a16 20 0 1 0 32 0a16 20 0 1 0 -32 0Z`);
/**
 * Both lie six to the right of the middle of their eye, so the light comes from one side; they
 * aren't mirrored.
 */
const glints = [-22, 34].map((x) => disc(x, -12, 6.5));
const cheeks = [-52, 52].map((x) => `M${x - 12} 24a12 8 0 1 0 24 0a12 8 0 1 0 -24 0Z`);

/**
 * What look brings comes last and so replaces the usual thickness.
 */
const drawn = (path: string, look: object) => shape(0, 0, path, { scale: SCALE, thick: 3.4, ...look });
const outline = (path: string) => drawn(path, { stroke: INK, fill: '#ffffff' });
/**
 * A white line upon a wider dark one leaves a rim of 3.25 on both sides: 17 wide has 10.5 of
 * white.
 */
const tube = (path: string, thick: number) => [
  drawn(path, { stroke: INK, thick }),
  drawn(path, { stroke: '#ffffff', thick: thick - 6.5 }),
];

/**
 * Later parts cover earlier ones. The white body hides the inner ends of arms, feet and stem, and
 * the glints must follow the eyes.
 */
const figure = together(0, 0, [
  ...feet.map(outline),
  ...arms.flatMap((arm) => tube(arm, 17)),
  ...tube('M-1 -92Q-5 -104 2 -117', 11),
  ...leaves.map(outline),
  outline(body),
  drawn(eyes.join(''), { fill: INK }),
  drawn(glints.join(''), { fill: '#ffffff' }),
  drawn(cheeks.join(''), { stroke: '#b9cbac', thick: 2.4 }),
  drawn('M-20 29Q0 47 20 29', { stroke: INK, thick: 5 }),
]);

/** In outline: it costs no ink, and who has finished may colour it. */
export function bean(): Drawing {
  const middle = beanBox.x + beanBox.width / 2;
  const lines = ['做完检查一遍，', '再给小绿豆涂颜色！'].map((text, i) => {
    const line = words(text, 8.5, QUIET);
    return moved(line, middle - line.width / 2, beanBox.y + 102 + i * 11);
  });
  // The leaves reach at most 152 × 0.34, about 52, above the middle and the feet about 39 below
  // it. So the figure starts at the top of the box and ends near 91, above the words at 102.
  return together(0, 0, [moved(figure, middle, beanBox.y + 52), ...lines]);
}
