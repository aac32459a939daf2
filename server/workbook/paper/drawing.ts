/** Everything is in points; y counts from the top down. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Words {
  x: number;
  /** The line that the characters stand on. */
  y: number;
  text: string;
  size: number;
  /** Chinese is written in one font, digits and signs in the other. */
  font: 'words' | 'digits';
  colour: string;
  anchor: 'start' | 'middle' | 'end';
}

export interface Shape {
  x: number;
  y: number;
  scale: number;
  /** As in SVG. */
  path: string;
  fill?: string;
  stroke?: string;
  thick?: number;
  dash?: number;
}

export type Mark = Words | Shape;

/** A frame for an answer. */
export interface Blank extends Box {
  /** Each right answer; beside other blanks, those at the same place belong together. */
  answers: readonly string[];
}

/** A piece of paper with what is printed on it, put together from smaller ones. */
export interface Drawing {
  width: number;
  height: number;
  marks?: readonly Mark[];
  blanks?: readonly Blank[];
  parts?: readonly Part[];
}

interface Part {
  x: number;
  y: number;
  drawing: Drawing;
}

export const INK = '#3b332c';
export const QUIET = '#8b8378';
export const LINE = '#b8c4cc';
export const PALE = '#c9d3d9';

export const moved = (drawing: Drawing, x: number, y: number): Drawing => ({
  width: drawing.width,
  height: drawing.height,
  parts: [{ x, y, drawing }],
});

/** Lays drawings on each other. */
export const together = (width: number, height: number, drawings: readonly Drawing[]): Drawing => ({
  width,
  height,
  parts: drawings.map((drawing) => ({ x: 0, y: 0, drawing })),
});

/** From left to right, their middles on one line. */
export function beside(drawings: readonly Drawing[], gap = 0): Drawing {
  const height = Math.max(0, ...drawings.map((one) => one.height));
  let x = 0;
  const parts = drawings.map((drawing) => {
    const part = { x, y: (height - drawing.height) / 2, drawing };
    x += drawing.width + gap;
    return part;
  });
  return { width: Math.max(0, x - gap), height, parts };
}

/** From top to bottom, on the left or in the middle. */
export function below(drawings: readonly Drawing[], gap = 0, align: 'left' | 'middle' = 'left'): Drawing {
  const width = Math.max(0, ...drawings.map((one) => one.width));
  let y = 0;
  const parts = drawings.map((drawing) => {
    const part = { x: align === 'left' ? 0 : (width - drawing.width) / 2, y, drawing };
    y += drawing.height + gap;
    return part;
  });
  return { width, height: Math.max(0, y - gap), parts };
}

/** In so many rows, as even as can be. */
export function inRows(drawings: readonly Drawing[], rows: number, gap: number, align?: 'left' | 'middle') {
  const each = Math.ceil(drawings.length / rows);
  const lines = Array.from({ length: Math.ceil(drawings.length / each) }, (_, i) =>
    beside(drawings.slice(i * each, (i + 1) * each), gap),
  );
  return below(lines, gap, align);
}

export const space = (width: number, height = 0): Drawing => ({ width, height });

/** All marks, or all blanks, each in its place on the whole. */
export function allOf<K extends 'marks' | 'blanks'>(kind: K, drawing: Drawing, x = 0, y = 0) {
  type One = NonNullable<Drawing[K]>[number];
  const own = (drawing[kind] ?? []) as readonly One[];
  const found = own.map((one) => ({ ...one, x: one.x + x, y: one.y + y }));
  for (const part of drawing.parts ?? []) found.push(...allOf(kind, part.drawing, x + part.x, y + part.y));
  return found;
}

/** The path of a circle. */
export const disc = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

export const shape = (
  width: number,
  height: number,
  path: string,
  look: Partial<Omit<Shape, 'path'>> = { stroke: INK },
): Drawing => ({
  width,
  height,
  marks: [{ x: 0, y: 0, scale: 1, thick: 1, path, ...look }],
});

/** How far the pen moves on, as a part of the size. */
const CHINESE = 0.92;
const roomOf = (character: string) => (character === '.' ? 0.28 : character === ' ' ? 0.3 : 0.62);

/** Chinese with its numbers in their own font, each digit in a room of its own: ones stand below ones. */
export function words(text: string, size: number, colour = INK): Drawing {
  const marks: Words[] = [];
  let x = 0;
  for (const run of text.match(/[\u2e80-\uffff…]+|[^\u2e80-\uffff…]/g) ?? []) {
    const isChinese = run > '\u2e80' || run.startsWith('…');
    const room = isChinese ? run.length * CHINESE : roomOf(run);
    marks.push({
      x: (isChinese ? x : x + room / 2) * size,
      y: size * 0.86,
      text: run,
      size,
      font: isChinese ? 'words' : 'digits',
      colour,
      anchor: isChinese ? 'start' : 'middle',
    });
    x += room;
  }
  return { width: x * size, height: size * 1.05, marks };
}
