import type { Point, Rect } from '#engine';
import { random } from '../../../../data/tools/random.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { ANIMAL_HEIGHT } from './TopicDefine103.ts';

/** Of a place, what its animal takes at most. */
const FILLED = 0.96;
const MOST_ROWS = 5;
/** Of the animals' own size. */
const LARGEST = 1.4;

/**
 * Places for so many animals on a pasture, each its own: as large as they can be there, and somewhere within it. The
 * points are between the animals' feet.
 */
export function findPlaces(
  count: number,
  { width, height }: Pick<Rect, 'width' | 'height'>,
  widest: number,
): { scale: number; points: Point[] } {
  // One place stays free, so that no two crowds look alike.
  const grids = Array.from({ length: MOST_ROWS }, (_, i) => {
    const rows = i + 1;
    const columns = Math.ceil((count + 1) / rows);
    const [across, down] = [width / columns, height / rows];
    const scale = Math.min(LARGEST, (FILLED * across) / widest, (FILLED * down) / ANIMAL_HEIGHT);
    return { rows, columns, across, down, scale };
  });
  const { rows, columns, across, down, scale } = grids.reduce((best, grid) =>
    grid.scale > best.scale ? grid : best,
  );
  const stray = (room: number, size: number) => (random() - 0.5) * (room - scale * size);
  const points = Array.from({ length: rows * columns }, (_, i) => ({
    x: ((i % columns) - (columns - 1) / 2) * across + stray(across, widest),
    y:
      ((rows - 1) / 2 - Math.floor(i / columns)) * down +
      stray(down, ANIMAL_HEIGHT) -
      (scale * ANIMAL_HEIGHT) / 2,
  }));
  return { scale, points: Utils.getRandomItemsOfArray2(points, count) };
}
