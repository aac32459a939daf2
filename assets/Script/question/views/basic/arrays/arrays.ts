import { Node, Sprite } from '#engine';
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import type { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Of all arrays together, unless their pictures would become too small to count. */
const HIGHEST = 400;
/** Of the pictures' own size. */
const SMALLEST = 1.13;
const LARGEST = 2;
/** Between two arrays; and on both sides of a row, whose strip is a little lower than the row. */
const GAP = 24;
const MARGIN = 16;
const SLIT = 6;

/** Writes an equation as large as the sheet allows. */
export function writeRow(view: TopicViewBase, row: Node, tokens: readonly string[], sizeScale = 1): void {
  row.destroyAllChildren();
  view.updateTopicUI_acrossBase({
    topics: tokens,
    currentTopic_node: row,
    totalWidth: CONTENT_WIDTH,
    sizeScale,
    answerLen: 2,
  });
}

/** One of the little pictures. */
export function randomKind(view: TopicViewBase): number {
  return CommonTools.Instance.randomNum(0, view.element_prefabs.length - 1, true);
}

/** Shows arrays such as "3*4|2*4" above each other, each of one kind, and all in one size so that they compare. */
export function showArrays(view: TopicViewBase, area: Node, sizes = '', kinds = [randomKind(view)]): void {
  area.destroyAllChildren();
  area.height = 0;
  const arrays = sizes.split('|').map((size) => size.split('*').map(Number));
  // Without sizes the equation can still be answered.
  if (!arrays.every(([rows = 0, columns = 0]) => isCount(rows) && isCount(columns))) return;
  const grids = arrays.map(([rows = 0, columns = 0], i) => {
    const array = area.addChild(new Node('Array'));
    return { array, rows, grid: view.createLittleElements(array, rows, rows * columns, kinds[i] ?? 0)! };
  });
  const width = Math.max(...grids.map(({ grid }) => grid.width));
  const height = grids.reduce((sum, { grid }) => sum + grid.height, 0);
  const scale = Math.min(LARGEST, (CONTENT_WIDTH - 2 * MARGIN) / width, Math.max(SMALLEST, HIGHEST / height));
  area.height = height * scale + GAP * (grids.length - 1);
  let top = area.height / 2;
  for (const { array, rows, grid } of grids) {
    array.y = top - (grid.height * scale) / 2;
    top -= grid.height * scale + GAP;
    addStrips(array, rows, width * scale + 2 * MARGIN, (grid.height * scale) / rows);
    grid.scale = scale;
    grid.x = ((grid.width - width) / 2) * scale;
  }
}

function isCount(n: number): boolean {
  return Number.isInteger(n) && n > 0;
}

/** Behind each row, so that a child sees and counts the rows. */
function addStrips(array: Node, rows: number, width: number, step: number): void {
  for (let row = 0; row < rows; row++) {
    const strip = new Node('Strip');
    strip.addComponent(Sprite).picture = 'Texture/art/strip-white';
    strip.setSize(width, step - SLIT).y = ((rows - 1) / 2 - row) * step;
    array.insertChild(strip, 0);
  }
}
