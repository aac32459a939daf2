import { tween } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';

/** A whole page for parents. It comes in from the right, as a step further into the settings. */
export class ParentPage extends PopupBaseView {
  protected override onLoad(): void {
    super.onLoad();
    const { node } = this;
    const place = node.x;
    node.x += node.width;
    tween(node).to(0.3, { x: place }, 'cubicOut').start();
  }
}
