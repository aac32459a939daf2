import { Node, type Point, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { random } from '../../../data/tools/random.ts';
import { Utils } from '../../../data/tools/Utils.ts';

/** Things beyond this number can neither be told apart nor counted. */
const MOST = 20;
const LARGEST = 150;
/** From one thing to the next, in sizes of a thing: they never touch. */
const STEP = 1.1;
/** From the middle of a few things to the outer ones, at most. */
const TOGETHER = 0.85;
/** And at least, so that the fifth one has room between them. */
const APART = 1.2;
/** Between five things and the next five in one line, in steps. */
const HAND = 0.4;
/** How much larger things must get by it to stand in one line, not as on a die or in lines of five. */
const WORTH = 1.3;
const TURN = 24;
const CLEAR = 100;

interface Area {
  width: number;
  height: number;
}

/** How a group stands: how large its things are, and where. */
export interface Standing {
  size: number;
  places: (Point & { angle?: number })[];
}

const corners = [
  [-1, 1],
  [1, 1],
  [-1, -1],
  [1, -1],
] as const;
/** As on a die, but for three. */
const DIE: readonly (readonly (readonly [number, number])[])[] = [
  [],
  [[0, 0]],
  [corners[0], corners[3]],
  [[0, 1], corners[2], corners[3]],
  corners,
  [...corners, [0, 0]],
];

/**
 * A child sees the number before counting: up to five things stand as on a die, or in one line where the area is long;
 * more in lines of five along the area's longer side, or in a very long one with a gap behind each five. Groups that are compared have the same `most`, and so things of one size.
 */
export function inOrder(count: number, area: Area, most = count): Standing {
  checkCount(count);
  if (most <= 5) return fewInOrder(count, area, most);
  const { width, height } = area;
  const isTall = height > width;
  const [long, short] = isTall ? [height, width] : [width, height];
  const [hands, mostHands] = [Math.ceil(count / 5), Math.ceil(most / 5)];
  const inLines = Math.min(LARGEST * STEP, long / 5, short / mostHands);
  const inOneLine = Math.min(LARGEST * STEP, short, long / (most + HAND * (mostHands - 1)));
  const isOneLine = inOneLine > WORTH * inLines;
  const step = isOneLine ? inOneLine : inLines;
  const places = Array.from({ length: count }, (_, i) => {
    const hand = Math.floor(i / 5) - (hands - 1) / 2;
    const along = (isOneLine ? i - (count - 1) / 2 + HAND * hand : (i % 5) - 2) * step;
    const across = isOneLine ? 0 : hand * step;
    return isTall ? { x: across, y: -along } : { x: along, y: -across };
  });
  return { size: step / STEP, places };
}

function fewInOrder(count: number, area: Area, most: number): Standing {
  const { width, height } = area;
  const isTall = height > width;
  const [long, short] = isTall ? [height, width] : [width, height];
  // The fifth one stands between the others.
  const size = Math.min(LARGEST, short / 2.1, Math.hypot(long, short) / (most < 5 ? 3.6 : 4.2));
  const line = inLine(count, area, most);
  if (line.size > WORTH * size) return line;
  const across = Math.min((short - size) / 2, TOGETHER * size);
  const least = most < 5 ? 0 : Math.sqrt(Math.max(0, (APART * size) ** 2 - across ** 2));
  const along = Math.min((long - size) / 2, Math.max(TOGETHER * size, least));
  const [dx, dy] = isTall ? [across, along] : [along, across];
  return { size, places: DIE[count]!.map(([x, y]) => ({ x: x * dx, y: y * dy })) };
}

/** Around the middle, along the area's longer side. */
function inLine(count: number, { width, height }: Area, most: number): Standing {
  const isTall = height > width;
  const step = Math.min(LARGEST * STEP, Math.min(width, height), Math.max(width, height) / Math.max(1, most));
  const places = Array.from({ length: count }, (_, i) => {
    const along = (i - (count - 1) / 2) * step;
    return isTall ? { x: 0, y: -along } : { x: along, y: 0 };
  });
  return { size: step / STEP, places };
}

/** One above the other from the ground up: more is higher. */
export function inColumn(count: number, { width, height }: Area, most = count): Standing {
  checkCount(count);
  const step = Math.min(LARGEST * STEP, width, height / Math.max(1, most));
  return {
    size: step / STEP,
    places: Array.from({ length: count }, (_, i) => ({ x: 0, y: (i + 0.5) * step - height / 2 })),
  };
}

/** One beside the other. */
export function inRow(count: number, { width, height }: Area, most = count): Standing {
  const { size, places } = inColumn(count, { width: height, height: width }, most);
  const middle = (most - count) / 2;
  return { size, places: places.map(({ y }) => ({ x: y + middle * size * STEP, y: 0 })) };
}

/** In rows from the ground up: of groups that are compared, the larger one reaches higher. */
export function fromBelow(count: number, { width, height }: Area, most = count): Standing {
  checkCount(count);
  const stepOf = (perRow: number) =>
    Math.min(LARGEST * STEP, width / perRow, height / Math.max(1, Math.ceil(most / perRow)));
  const perRow = [2, 3, 4].reduce((best, next) => (stepOf(next) > 1.1 * stepOf(best) ? next : best));
  const step = stepOf(perRow);
  const places = Array.from({ length: count }, (_, i) => ({
    x: ((i % perRow) - (Math.min(count, perRow) - 1) / 2) * step,
    y: (Math.floor(i / perRow) + 0.5 - Math.ceil(most / perRow) / 2) * step,
  }));
  return { size: step / STEP, places };
}

/** Anywhere in the area and a little turned, but apart from each other. */
export function scattered(count: number, { width, height }: Area, most = count): Standing {
  checkCount(count);
  // With fields to spare it looks like chance, as long as the things stay large.
  let fields = 2 * Math.max(1, most);
  while (fields > most && sizeIn(gridOf(fields, width, height)) < CLEAR) fields--;
  const grid = gridOf(fields, width, height);
  const { columns, rows, across, down } = grid;
  const size = sizeIn(grid);
  const stray = (room: number) => (random() - 0.5) * (room - size * STEP);
  const all = Array.from({ length: columns * rows }, (_, i) => i);
  const places = Utils.getRandomItemsOfArray2(all, count).map((field) => ({
    x: ((field % columns) + 0.5) * across - width / 2 + stray(across),
    y: (Math.floor(field / columns) + 0.5) * down - height / 2 + stray(down),
    angle: (random() - 0.5) * TURN,
  }));
  return { size, places };
}

/** So many fields or a few more, as square as can be. */
function gridOf(fields: number, width: number, height: number) {
  const grids = Array.from({ length: fields }, (_, i) => {
    const [columns, rows] = [i + 1, Math.ceil(fields / (i + 1))];
    return { columns, rows, across: width / columns, down: height / rows };
  });
  return grids.reduce((best, next) => (sizeIn(next) > sizeIn(best) ? next : best));
}

/** A thing has room to stray in its field. */
function sizeIn({ across, down }: { across: number; down: number }): number {
  return Math.min(LARGEST, across / (1.3 * STEP), down / (1.3 * STEP));
}

/** Height that a group takes around the middle of its area. */
export function heightOf({ size, places }: Standing): number {
  return size + 2 * Math.max(0, ...places.map(({ y }) => Math.abs(y)));
}

/** Fills a node with copies of a picture, or with several pictures, and gives them. */
export function standPictures(
  node: Node,
  picture: PicturePath | readonly PicturePath[],
  { size, places }: Standing,
): Node[] {
  node.destroyAllChildren();
  return places.map(({ x, y, angle = 0 }, i) => {
    const thing = new Node('Thing').setSize(size, size).setPosition(x, y);
    thing.angle = angle;
    thing.addComponent(Sprite).picture = typeof picture === 'string' ? picture : picture[i]!;
    return node.addChild(thing);
  });
}

function checkCount(count: number): void {
  if (!Number.isInteger(count) || count < 0 || count > MOST) throw new Error(`no group of ${count}`);
}
