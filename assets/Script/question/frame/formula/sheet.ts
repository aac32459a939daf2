import { Label, Layout, type Node, type Prefab } from '#engine';
import { CONTENT_WIDTH } from '../level/fitQuestion.ts';
import type { TopicViewBase } from '../TopicViewBase.ts';
import { STEP } from './FormulaFactoryVertical.ts';

/** Draws what is written as large as the sheet allows, and makes the question as high; `heading` stays free above. */
export function fitSheet(view: TopicViewBase, largest: number, heading = 0): void {
  const container = view.topicContainer!;
  container.getComponent(Layout)!.updateLayout();
  const scale = Math.min(largest, CONTENT_WIDTH / container.width);
  container.scale = scale;
  container.y = (-heading / 2) * scale;
  view.node.height = (container.height + heading) * scale;
}

/** Sets rows of text below each other, flush left but for the first one's `indent`. */
export function setRows(view: TopicViewBase, rows: readonly Node[], indent = 0): void {
  const container = view.topicContainer!;
  for (const row of rows) {
    row.anchorX = 0;
    container.addChild(row);
    row.getComponent(Layout)!.updateLayout();
  }
  const from = (place: number) => (place === 0 ? indent : 0);
  container.width = Math.max(...rows.map(({ width }, i) => from(i) + width));
  rows.forEach((row, i) => {
    row.x = from(i) - container.width / 2;
  });
  fitSheet(view, 1.5);
}

/** Puts a soft strip behind each place of a calculation, from the right, up to `top`, and its name on it. */
export function layStrips(
  places: Node,
  strip: Prefab,
  container: Node,
  top: number,
  names: readonly string[],
): void {
  places.destroyAllChildren();
  places.scale = container.scale;
  places.position = container.position;
  const bottom = -container.height / 2;
  for (const [i, name] of names.entries()) {
    const behind = places.addChild(strip.instantiate());
    behind.height = top - bottom;
    behind.setPosition(container.width / 2 - (i + 0.5) * STEP, (top + bottom) / 2);
    behind.getChildByName('label')!.getComponent(Label)!.text = name;
  }
}
