import { Component, director, Layout, type Node } from '#engine';

/** Heights of the list with four rows, and with three where there is less room. */
const LIST = [640, 506];
const MARGIN = 26;

/** Blocks below each other, in the middle of the screen and as large as it lets them be. */
export class PosterColumn extends Component {
  list!: Node;
  /** Distance from the screen's top, where the blocks are not to stand in the middle. */
  top: number | undefined;

  protected override onLoad(): void {
    this.node.parent!.on('size-changed', this.arrange, this);
  }

  protected override onDestroy(): void {
    this.node.parent?.targetOff(this);
  }

  /** To be called whenever a block has come or gone. */
  arrange(): void {
    const { node, list } = this;
    const room = director.height - 2 * MARGIN;
    for (const height of LIST) {
      list.height = height;
      node.getComponent(Layout)!.updateLayout();
      if (node.height <= room) break;
    }
    node.scale = Math.min(1, room / node.height);
    const height = node.height * node.scale;
    const top = Math.min(this.top ?? (director.height - height) / 2, director.height - MARGIN - height);
    node.y = director.height / 2 - top;
  }
}
