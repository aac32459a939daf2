import { Component, Label, Layout, type Node, type Prefab, tween } from '#engine';
import type { Run } from '../Run.ts';
import { Blank } from './Blank.ts';

/** Beyond the edge of the screen. */
const AWAY = 800;
/** Seconds of the way in or out. */
const WAY = 0.6;
/** What stays free of the sheet beside and above the row. */
const EDGE = { x: 66, y: 24 };
const CELL = 136;

/** What a scene asks, on a sheet that comes in from the left and leaves to the right. */
export class FormulaSheet extends Component {
  row!: Node;
  pbNumber!: Prefab;
  pbSign!: Prefab;
  pbAnswerbox!: Prefab;

  /** Numbers, signs and "?" for the blanks, of which the first is next. */
  lay(tokens: readonly string[]): Blank[] {
    const { row, node } = this;
    row.destroyAllChildren();
    const blanks: Blank[] = [];
    for (const token of tokens) {
      const prefab = token === '?' ? this.pbAnswerbox : /\d/.test(token) ? this.pbNumber : this.pbSign;
      const cell = row.addChild(prefab.instantiate());
      const label = cell.getComponent(Label);
      if (label) label.text = token;
      else blanks.push(cell.getComponent(Blank)!);
    }
    for (const blank of blanks.slice(1)) blank.focused = false;
    row.getComponent(Layout)!.updateLayout();
    row.scale = Math.min(1, (node.width - EDGE.x) / row.width, (node.height - EDGE.y) / CELL);
    return blanks;
  }

  async comeIn(run: Run): Promise<void> {
    this.node.x = -AWAY;
    await run.play(tween(this.node).to(WAY, { x: 0 }, 'backOut'));
  }

  async leave(run: Run): Promise<void> {
    await run.play(tween(this.node).to(WAY, { x: AWAY }, 'backIn'));
  }
}
