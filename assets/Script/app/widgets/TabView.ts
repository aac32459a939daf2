import { Align, type Button, Component, type Node, type Picture, type Sprite } from '#engine';
import { frameOf } from '#engine/widgets/picture';
import { AudioClips } from '../sound/AudioClips.ts';
import { AudioController } from '../sound/AudioController.ts';

/** Tabs: the i-th entry of each list belongs to tab i. Raises "switch" with the new index on its node. */
export class TabView extends Component {
  tabButtons: (Button | null)[] = [];
  spriteTabImages: (Sprite | null)[] = [];
  tabContents: (Node | null)[] = [];
  spriteFrameSelected: Picture[] = [];
  spriteFrameUnselected: Picture[] = [];

  /** -1 until the first switch. */
  currentIndex = -1;
  /** Asked at every tap, also on the selected tab; false keeps the tab as it is. */
  excuteBeforeSwitch: (index: number) => boolean = () => true;

  switchToIndex(index: number): void {
    AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (!this.excuteBeforeSwitch(index) || index === this.currentIndex) return;
    this.currentIndex = index;
    this.switchTabImage(index);
    this.switchContentVisible(index);
    this.node.emit('switch', index);
  }

  switchTabImage(index: number): void {
    this.spriteTabImages.forEach((sprite, i) => {
      const selected = this.spriteFrameSelected[i];
      const unselected = this.spriteFrameUnselected[i];
      if (!sprite || !selected || !unselected) return;
      sprite.spriteFrame = frameOf(i === index ? selected : unselected);
      sprite.getComponent(Align)?.updateAlignment();
    });
  }

  switchContentVisible(index: number): void {
    this.tabContents.forEach((content, i) => {
      if (content) content.active = i === index;
    });
  }

  hideTabButton(index: number): void {
    const button = this.tabButtons[index];
    if (button) button.node.active = false;
  }

  protected override onLoad(): void {
    this.tabButtons.forEach((button, i) => {
      button?.node.on('click', () => this.switchToIndex(i), this);
    });
  }
}
