import { Component, type Label, type ProgressBar, type Sprite } from '#engine';
import type { ResLoader } from '../../app/assets/ResLoader.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { PopupResPath } from '../../data/paths.ts';
import { type AchievementDataItem, isReached } from '../achievements/AchievementDataItem.ts';
import { rowOf, showBadge } from '../achievements/badgePicture.ts';
import type { AchievementBookShowPopup } from './AchievementBookShowPopup.ts';

/** One badge of the book; a tap shows it in large. */
export class AchievementBookBadgeListItem extends Component {
  spriteBadge!: Sprite;
  labelTitle!: Label;
  labelDescription!: Label;
  labelRank!: Label;
  progressBar!: ProgressBar;

  data: AchievementDataItem | null = null;
  resLoader!: ResLoader;
  isLoading = false;

  updateData(data: AchievementDataItem, resLoader: ResLoader): void {
    this.data = data;
    this.resLoader = resLoader;
    const { name = '', description = '', progressShow }: Partial<AchievementDataItem> = rowOf(data) ?? {};
    this.labelTitle.text = name;
    this.labelTitle.node.active = !!name;
    this.labelDescription.text = description.replace('引导视频', '\n引导视频');
    this.labelDescription.node.active = !name;
    this.progressBar.node.active = !isReached(data) && Number(progressShow) > 0;
    this.progressBar.progress = data.progress / data.unlockValue;
    void showBadge(this, data);
  }

  onTap(): void {
    if (this.isLoading) return;
    this.isLoading = true;
    // Nobody calls back where another badge has opened first.
    this.scheduleOnce(this.ready, 1);
    PopupManager.Instance.Popup<AchievementBookShowPopup>(
      PopupResPath.AchievementBookShowPopup,
      'AchievementBookShowPopup',
      (popup) => {
        this.ready();
        if (this.data) popup?.init(this.data);
      },
    );
  }

  private readonly ready = (): void => {
    this.isLoading = false;
  };
}
