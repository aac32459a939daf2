import { Component } from '../core/Component.ts';
import { Figure } from './Figure.ts';

/** Lets its node follow a part of a figure: the one named, else the nearest above the node. */
export class Socket extends Component {
  /** The part's name, or a path of names that ends with it. */
  part = '';
  figure: Figure | null = null;

  protected override onLoad(): void {
    for (let node = this.node.parent; node && !this.figure; node = node.parent)
      this.figure = node.getComponent(Figure);
    if (this.figure) this.figure.attach(this.part, this.node);
    else console.error(`no figure above "${this.node.name}" for its socket`);
  }

  protected override onDestroy(): void {
    this.figure?.detach(this.node);
  }
}
