import { Component, Label, Layout, type Node, type Prefab, tween } from '#engine';
import type { Run } from '../Run.ts';
import { Blank } from './Blank.ts';

/** Beyond the edge of the screen, on tablets too, where a scene is smaller. */
const AWAY = 920;
/** Seconds of the way in or out. */
const WAY = 0.6;
/** What stays free of the sheet beside and above the row. */
const EDGE = { x: 66, y: 24 };
const CELL = 136;
const DIGIT = 56;

/** What a scene asks, on a sheet that comes in from the left and leaves to the right. */
export class FormulaSheet extends Component {
  row!: Node;
  pbNumber!: Prefab;
  pbSign!: Prefab;
  pbAnswerbox!: Prefab;
  /** Where it stands, and how wide it can be. */
  private home = 0;
  private widest = 0;

  /** Numbers, signs and "?" for the blanks, of which the first is next. They have room for so many digits. */
  lay(tokens: readonly string[], digits = 2): Blank[] {
    const { row, node, widest } = this;
    node.opacity = 255;
    row.destroyAllChildren();
    const blanks: Blank[] = [];
    for (const token of tokens) {
      const prefab = token === '?' ? this.pbAnswerbox : /\d/.test(token) ? this.pbNumber : this.pbSign;
      const cell = row.addChild(prefab.instantiate());
      const label = cell.getComponent(Label);
      if (label) label.text = token;
      else blanks.push(cell.getComponent(Blank)!);
      if (!label) cell.width = CELL + Math.max(0, digits - 2) * DIGIT;
    }
    for (const blank of blanks.slice(1)) blank.focused = false;
    row.getComponent(Layout)!.updateLayout();
    row.scale = Math.min(1, (widest - EDGE.x) / row.width, (node.height - EDGE.y) / CELL);
    return blanks;
  }

  /** Makes the sheet as wide as what it asks, above a place of the scene as far as the screen allows. */
  standAbove(x: number, farthest: number): void {
    const { node, row } = this;
    node.width = row.width * row.scale + EDGE.x;
    this.home = Math.max(-farthest + node.width / 2, Math.min(farthest - node.width / 2, x));
    node.x = this.home;
  }

  async comeIn(run: Run): Promise<void> {
    this.node.x = this.home - AWAY;
    await run.play(tween(this.node).to(WAY, { x: this.home }, 'quartOut'));
  }

  async leave(run: Run): Promise<void> {
    await run.play(tween(this.node).to(WAY, { x: this.home + AWAY }, 'backIn'));
  }

  protected override onLoad(): void {
    this.home = this.node.x;
    this.widest = this.node.width;
    // Behind a level's introduction there is nothing on it yet.
    this.node.opacity = 0;
  }
}
