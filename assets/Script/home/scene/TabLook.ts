import { Component, Label, type Node, stopTweens, tween } from '#engine';
import { TabView } from '../../app/widgets/TabView.ts';

const CHOSEN = '#f0872a';
const OTHER = '#9b8672';

/** The chosen tab stands out: its picture hops and stays larger. Belongs beside a `TabView`. */
export class TabLook extends Component {
  protected override onEnable(): void {
    this.node.on('switch', this.show, this);
  }

  protected override onDisable(): void {
    this.node.off('switch', this.show, this);
  }

  private show(chosen: number): void {
    this.getComponent(TabView)!.tabButtons.forEach((button, i) => {
      if (button) paint(button.node, i === chosen);
    });
  }
}

function paint(tab: Node, isChosen: boolean): void {
  tab.getChildByName('Label')!.getComponent(Label)!.color = isChosen ? CHOSEN : OTHER;
  const icon = tab.getChildByName('Icon')!;
  stopTweens(icon);
  tween(icon)
    .to(0.25, { scale: isChosen ? 1.1 : 0.95 }, 'backOut')
    .start();
}
