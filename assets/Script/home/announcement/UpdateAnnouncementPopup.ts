import type { ClickEvent, Layout, Node, Prefab } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { hideAnnouncement } from '../../user/home/announcement.ts';
import { UpdateAnnouncementItem } from './UpdateAnnouncementItem.ts';

/** Around the list: the title above, the button below. */
const FRAME = 200;

/** Tells what is new, on a panel as high as the list. */
export class UpdateAnnouncementPopup extends PopupBaseView {
  ItemPrefab!: Prefab;
  bg!: Node;
  list!: Layout;

  private lines: readonly string[] = [];

  refreshData(announteConentList: readonly string[]): void {
    this.lines = announteConentList;
  }

  protected override start(): void {
    this.lines.forEach((line, i) => {
      const item = this.list.node.addChild(this.ItemPrefab.instantiate());
      item.getComponent(UpdateAnnouncementItem)!.initData(i + 1, line);
    });
    this.scheduleOnce(() => this.adaptiveBgSize());
  }

  private adaptiveBgSize(): void {
    this.list.updateLayout();
    this.bg.height = FRAME + this.list.node.height + FRAME;
  }

  override onBtnClicked({ target }: ClickEvent, _data: string): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (target.name !== 'CloseBtn' && target.name !== 'GoBtn') return;
    this.close();
    hideAnnouncement();
  }
}
