import { Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

interface Cell {
  /** Of the picture, and from one to the next. */
  size: number;
  step: number;
}

const FOOD: Cell = { size: 78, step: 80 };

/** Shows a number as a triangle of equal pictures: food on plates, and what customers think of. */
export class TriangleLayoutFactory {
  /** Rows from below: the lowest is the longest, each further one has one fewer, and the top what is left. */
  static calculateTriangleLayoutSize(amount: number): number[] {
    let longest = 1;
    while ((longest * (longest + 1)) / 2 < amount) longest++;
    const rows: number[] = [];
    for (let left = amount, row = longest; left > 0; left -= row, row--) rows.push(Math.min(left, row));
    return rows;
  }

  static createTriangleLayout(
    picture: PicturePath,
    amount: number,
    { size, step }: Cell,
    anchor: 'bottom' | 'center' = 'bottom',
  ): Node {
    const triangle = new Node('Triangle');
    const rows = TriangleLayoutFactory.calculateTriangleLayoutSize(amount);
    const down = anchor === 'center' ? ((rows.length - 1) * step) / 2 : 0;
    for (const [i, count] of rows.entries())
      for (let k = 0; k < count; k++) {
        const cell = triangle.addChild(new Node('Cell'));
        cell.setSize(size, size).setPosition((k - (count - 1) / 2) * step, i * step - down);
        cell.addComponent(Sprite).picture = picture;
      }
    return triangle;
  }

  /** Food as it stands on a plate. */
  static createTriangleIcons(amount: number, food: PicturePath): Node {
    const triangle = TriangleLayoutFactory.createTriangleLayout(food, amount, FOOD).setPosition(0, 10);
    // Four in a row would hang over the plate.
    if (amount > 6) triangle.scale = 0.9;
    return triangle;
  }
}
