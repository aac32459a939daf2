import { Component, type Layout, type Node, type Prefab } from '#engine';

/** A bowl with equal pictures, in rows of five; what is left over stands without a bowl. */
export class TopViewLookPictureDivision1CellContainer extends Component {
  frame!: Node;
  pictures!: Layout;

  bindData(count: number, picture: Prefab, isRemainder = false): void {
    this.frame.active = !isRemainder;
    for (let i = 0; i < count; i++) this.pictures.node.addChild(picture.instantiate());
    this.pictures.updateLayout();
    const { width, height } = this.pictures.node;
    this.node.setSize(width, height);
  }
}
