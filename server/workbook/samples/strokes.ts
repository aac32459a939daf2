type Point = readonly [x: number, y: number];

/** At a null the pen turns sharply. */
type Line = readonly (Point | null)[];

/** Characters as children write them, in a box of one by one. */
const strokes: Record<string, readonly Line[]> = {
  '0': [
    [
      [0.55, 0],
      [0.15, 0.15],
      [0, 0.55],
      [0.3, 1],
      [0.8, 0.85],
      [1, 0.45],
      [0.85, 0.1],
      [0.5, 0.02],
    ],
  ],
  '1': [
    [
      [0.5, 0],
      [0.48, 1],
    ],
  ],
  '2': [[[0.05, 0.25], [0.35, 0], [0.85, 0.08], [0.85, 0.38], [0.45, 0.7], [0, 1], null, [1, 0.97]]],
  '3': [
    [
      [0.1, 0.1],
      [0.6, 0],
      [0.8, 0.25],
      [0.4, 0.48],
      [0.85, 0.6],
      [0.85, 0.92],
      [0.3, 1],
      [0, 0.85],
    ],
  ],
  '4': [
    [[0.3, 0], [0.02, 0.62], null, [1, 0.62]],
    [
      [0.7, 0.25],
      [0.65, 1],
    ],
  ],
  '5': [
    [[0.2, 0], [0.15, 0.42], null, [0.55, 0.33], [0.95, 0.6], [0.8, 0.93], [0.4, 1], [0, 0.88]],
    [
      [0.2, 0],
      [0.9, 0.02],
    ],
  ],
  '6': [
    [
      [0.75, 0],
      [0.3, 0.25],
      [0.05, 0.65],
      [0.2, 0.97],
      [0.65, 1],
      [0.9, 0.75],
      [0.65, 0.5],
      [0.25, 0.58],
      [0.08, 0.75],
    ],
  ],
  '7': [[[0, 0.05], [0.9, 0], null, [0.35, 1]]],
  '8': [
    [
      [0.8, 0.15],
      [0.45, 0],
      [0.1, 0.18],
      [0.35, 0.43],
      [0.8, 0.65],
      [0.75, 0.95],
      [0.35, 1],
      [0.05, 0.8],
      [0.3, 0.52],
      [0.75, 0.3],
      [0.8, 0.12],
    ],
  ],
  '9': [
    [[0.85, 0.2], [0.5, 0], [0.1, 0.15], [0.1, 0.42], [0.5, 0.5], [0.85, 0.22], null, [0.82, 0.6], [0.72, 1]],
  ],
  '<': [[[0.95, 0.1], [0.05, 0.5], null, [0.95, 0.9]]],
  '>': [[[0.05, 0.1], [0.95, 0.5], null, [0.05, 0.9]]],
  '=': [
    [
      [0, 0.35],
      [1, 0.33],
    ],
    [
      [0, 0.7],
      [1, 0.7],
    ],
  ],
  '+': [
    [
      [0, 0.5],
      [1, 0.5],
    ],
    [
      [0.5, 0.05],
      [0.5, 0.95],
    ],
  ],
  '-': [
    [
      [0, 0.5],
      [1, 0.48],
    ],
  ],
  '.': [
    [
      [0.45, 0.97],
      [0.55, 1],
    ],
  ],
};

/** The path of a smooth pen through the points. */
function pathOf(line: Line, place: (point: Point) => Point): string {
  const parts: Point[][] = [[]];
  for (const point of line) {
    if (point) parts.at(-1)!.push(place(point));
    else parts.push([parts.at(-1)!.at(-1)!]);
  }
  return parts
    .map((points) => {
      const at = (i: number) => points[Math.min(points.length - 1, Math.max(0, i))]!;
      const curves = points.slice(1).map((end, i) => {
        const [before, from, after] = [at(i - 1), at(i), at(i + 2)];
        const near = (a: Point, b: Point, c: Point) => [a[0] + (c[0] - b[0]) / 6, a[1] + (c[1] - b[1]) / 6];
        return `C${near(from, before, end)} ${near(end, after, from)} ${end}`;
      });
      return `M${points[0]}${curves.join('')}`;
    })
    .join('');
}

/** A text written by hand, its left end and middle at the place; `chance` makes every character a little different. */
export function written(text: string, x: number, middle: number, high: number, chance: () => number): string {
  const about = (amount: number) => (chance() - 0.5) * 2 * amount;
  let left = x;
  return [...text]
    .map((character) => {
      const isSign = /[<>=+-]/.test(character);
      const size = high * (1 + about(0.08)) * (isSign ? 0.7 : 1);
      const wide = size * (character === '1' || character === '.' ? 0.2 : 0.58);
      const [top, lean] = [middle - size / 2 + about(0.6), about(0.12)];
      const from = left;
      left += wide + high * 0.2;
      const place = ([px, py]: Point): Point => [
        from + px * wide + (0.5 - py) * lean * size + about(0.12),
        top + py * size + about(0.12),
      ];
      return strokes[character]!.map((line) => pathOf(line, place)).join('');
    })
    .join('');
}

/** A few strokes through what was written. */
export const crossedOut = (x: number, middle: number, width: number) =>
  `M${x - 2} ${middle - 2}L${x + width + 2} ${middle + 1}M${x - 1} ${middle + 4}L${x + width + 1} ${middle - 5}`;
