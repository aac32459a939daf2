import readCode, { type Quad } from 'qr/decode.js';
import type { Box } from '../paper/drawing.ts';
import { printed } from '../paper/sizes.ts';

export type Point = Pick<Box, 'x' | 'y'>;

/** Upright, with four bytes a pixel. */
export interface Photo {
  data: Uint8ClampedArray;
  width: number;
  height: number;
}

/** A point of the paper and its place on the photo. */
type Pair = [paper: Point, photo: Point];

/** Where a point of the paper is on the photo. */
type View = (point: Point) => Point;

/**
 * Good photos put the code's corners this near to where they are, as a part of its side; those on which something else
 * was taken for a mark, no nearer than a fifth more.
 */
const NEAR = 0.055;

/** The sheet's code and how the paper lies on the photo; no view when one of the paper's corners can't be seen. */
export function findPage(photo: Photo) {
  const code = findCode(photo);
  if (!code) return undefined;
  const { x, y, size } = printed.code;
  const { topLeft, bottomRight, bottomLeft } = printed.marks;
  const [topLeftCorner, topRightCorner, bottomRightCorner, bottomLeftCorner] = code.corners;
  const codeTop: Pair = [{ x: x + size, y }, topRightCorner];
  const codeLeft: Pair = [{ x, y }, topLeftCorner];
  const codeBottom: Pair = [{ x, y: y + size }, bottomLeftCorner];
  const codeEnd: Pair = [{ x: x + size, y: y + size }, bottomRightCorner];
  // The code is small: half a pixel there is many at the paper's other end. So the view goes through the marks,
  // each looked for where those found before say, the less certain the place, the further around it.
  const first = findMark(photo, straightView(codeLeft, codeTop, codeBottom), topLeft, 70);
  const second = first && findMark(photo, straightView(first, codeTop, codeEnd), bottomRight, 130);
  const third = second && findMark(photo, viewThrough(first, codeTop, second, codeBottom), bottomLeft, 30);
  const view = third && viewThrough(first, codeTop, second, third);
  const side = distance(topLeftCorner, topRightCorner);
  const isRight =
    view && [codeLeft, codeBottom, codeEnd].every(([paper, at]) => distance(view(paper), at) < NEAR * side);
  return { code: code.text, view: isRight ? view : undefined };
}

function findCode(photo: Photo): { text: string; corners: Quad } | undefined {
  let corners: Quad | undefined;
  try {
    const text = readCode(photo, {
      pointsOnDetect: ({ bounds }) => {
        corners = bounds;
      },
    });
    return corners && { text, corners };
  } catch {
    // There is none, or none that can be read.
    return undefined;
  }
}

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** The view if the camera looked straight down: the fourth corner then follows from three. */
function straightView(a: Pair, corner: Pair, b: Pair) {
  const across = (i: 0 | 1) => ({ x: a[i].x + b[i].x - corner[i].x, y: a[i].y + b[i].y - corner[i].y });
  return viewThrough(a, corner, b, [across(0), across(1)]);
}

/** The camera's view of flat paper, from four points: eight equations for its eight numbers. */
function viewThrough(...corners: Pair[]): View {
  const rows = corners.flatMap(([p, q]) => [
    [p.x, p.y, 1, 0, 0, 0, -p.x * q.x, -p.y * q.x, q.x],
    [0, 0, 0, p.x, p.y, 1, -p.x * q.y, -p.y * q.y, q.y],
  ]);
  for (let i = 0; i < 8; i++) {
    const largest = rows.slice(i).reduce((a, b) => (Math.abs(b[i]!) > Math.abs(a[i]!) ? b : a));
    rows.splice(rows.indexOf(largest), 1);
    rows.splice(i, 0, largest);
    for (const row of rows) {
      if (row === largest) continue;
      const share = row[i]! / largest[i]!;
      for (let j = i; j < 9; j++) row[j]! -= share * largest[j]!;
    }
  }
  const [a, b, c, d, e, f, g, h] = rows.map((row, i) => row[8]! / row[i]!) as [...number[]] & { length: 8 };
  return ({ x, y }) => {
    const depth = g! * x + h! * y + 1;
    return { x: (a! * x + b! * y + c!) / depth, y: (d! * x + e! * y + f!) / depth };
  };
}

/** Light at a point of the photo. Green: the sharpest of a camera's colours, and dark under blue, red and grey pens. */
function lightAt({ data, width, height }: Photo, { x, y }: Point) {
  const [column, row] = [Math.round(x), Math.round(y)];
  return column < 0 || row < 0 || column >= width || row >= height
    ? 0
    : data[(row * width + column) * 4 + 1]!;
}

const circle = (radius: number, points: number) =>
  Array.from({ length: points }, (_, i) => ({
    x: radius * Math.cos((2 * Math.PI * i) / points),
    y: radius * Math.sin((2 * Math.PI * i) / points),
  }));

/** The disc whose brightest point is the furthest below the darkest point around it. */
function findMark(photo: Photo, view: View, mark: Point, reach: number): Pair | undefined {
  const { radius } = printed.marks;
  const light = (at: Point, { x, y }: Point) => lightAt(photo, view({ x: at.x + x, y: at.y + y }));
  const inside = [{ x: 0, y: 0 }, ...circle(radius * 0.6, 5)];
  const around = circle(radius * 1.7, 10);
  let best = { contrast: 40, at: mark };
  for (let y = mark.y - reach; y <= mark.y + reach; y++) {
    for (let x = mark.x - reach; x <= mark.x + reach; x++) {
      let contrast = 255;
      const at = { x, y };
      const ink = Math.max(light(at, inside[0]!), light(at, inside[1]!));
      for (let i = 0; i < around.length && contrast > best.contrast; i++)
        contrast = Math.min(contrast, light(at, around[i]!) - ink);
      if (contrast <= best.contrast) continue;
      contrast += ink - Math.max(ink, ...inside.map((point) => light(at, point)));
      if (contrast > best.contrast) best = { contrast, at };
    }
  }
  if (best.contrast === 40) return undefined;
  // Its middle, to a fraction of a pixel: each point counts by how dark it is.
  const sum = { x: 0, y: 0, ink: 0 };
  const paper = Math.min(...around.map((point) => light(best.at, point)));
  for (let y = -1.6 * radius; y <= 1.6 * radius; y += 0.3) {
    for (let x = -1.6 * radius; x <= 1.6 * radius; x += 0.3) {
      const point = view({ x: best.at.x + x, y: best.at.y + y });
      const ink = Math.max(0, paper - lightAt(photo, point));
      sum.x += point.x * ink;
      sum.y += point.y * ink;
      sum.ink += ink;
    }
  }
  return [mark, { x: sum.x / sum.ink, y: sum.y / sum.ink }];
}

/** A piece of the paper as `columns` x `rows` pixels: ink 1, paper 0. */
export function cut(photo: Photo, view: View, { x, y, width, height }: Box, columns: number, rows: number) {
  const piece = new Float32Array(columns * rows);
  // Four looks for each pixel.
  for (let row = 0.25; row < rows; row += 0.5)
    for (let column = 0.25; column < columns; column += 0.5)
      piece[Math.floor(row) * columns + Math.floor(column)]! +=
        lightAt(photo, view({ x: x + (column / columns) * width, y: y + (row / rows) * height })) / 4;
  const sorted = piece.toSorted();
  const paper = sorted[Math.floor(sorted.length * 0.75)]!;
  const ink = sorted[Math.floor(sorted.length * 0.02)]!;
  // Pale specks on an empty place stay pale.
  const range = Math.max(paper - ink, 0.3 * paper, 1);
  return piece.map((light) => Math.min(1, Math.max(0, (paper - light) / range)));
}

/** The upright box around a piece of the paper on the photo, at the size that the photo had before. */
export function boxOn(view: View, { x, y, width, height }: Box, scale: number): Box {
  const corners = [0, 1].flatMap((i) => [0, 1].map((j) => view({ x: x + i * width, y: y + j * height })));
  const [xs, ys] = [corners.map((corner) => corner.x * scale), corners.map((corner) => corner.y * scale)];
  const [left, top] = [Math.min(...xs), Math.min(...ys)];
  return {
    x: Math.round(left),
    y: Math.round(top),
    width: Math.round(Math.max(...xs) - left),
    height: Math.round(Math.max(...ys) - top),
  };
}
