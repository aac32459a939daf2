import { Component, Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { questionContext } from '../../../frame/questionContext.ts';

export enum HintBoard91State {
  None = 0,
  Normal = 1,
  Wrong = 2,
  Right = 3,
}

const DOT = 44;
const PICTURES: Partial<Record<HintBoard91State, PicturePath>> = {
  [HintBoard91State.Right]: 'Texture/jars/dot-right',
  [HintBoard91State.Wrong]: 'Texture/jars/dot-wrong',
};

/** Dots on a drawer's front: so much belongs into it. */
export class HintBoard91 extends Component {
  num = 0;

  /** In rows of five where the drawer is narrow. */
  init(num: number, width: number): void {
    this.num = num;
    const perRow = width < 5 * DOT * 2 ? 5 : 10;
    const rows = Math.ceil(num / perRow);
    const across = Math.min(perRow, num);
    const step = Math.min(DOT * 1.1, (width - 36) / across, 70 / rows);
    this.node.setSize(across * step + 22, rows * step + 12);
    this.node.destroyAllChildren();
    for (let i = 0; i < num; i++) {
      const row = Math.floor(i / perRow);
      const inRow = Math.min(perRow, num - row * perRow);
      const dot = this.node.addChild(new Node('Dot')).setSize(step * 0.9, step * 0.9);
      dot.setPosition(((i % perRow) - (inRow - 1) / 2) * step, ((rows - 1) / 2 - row) * step + 2);
      dot.addComponent(Sprite);
    }
    this.setState(HintBoard91State.Normal);
  }

  /** A test doesn't tell what was right. */
  setState(state: HintBoard91State): void {
    const shown = questionContext(this.node) === 'placement' ? HintBoard91State.Normal : state;
    for (const dot of this.node.children)
      dot.getComponent(Sprite)!.picture = PICTURES[shown] ?? 'Texture/jars/dot-normal';
  }
}
