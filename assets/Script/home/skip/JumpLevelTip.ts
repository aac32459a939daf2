import { Component, stopTweens, tween } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PopupResPath } from '../../data/paths.ts';
import type { Travel } from '../../data/Travel.ts';
import { ignoreMultiClick } from '../../data/tools/decorators.ts';
import { mapReports } from '../map/mapReports.ts';
import type { JumpLevelPopup } from './JumpLevelPopup.ts';

/** The bubble above a later knowledge point: the child may go there at once. */
export class JumpLevelTip extends Component {
  data: Travel | null = null;

  /** Without a travel there is nothing to go ahead to. */
  UpdateData(data: Travel | null): void {
    this.data = data;
    this.node.active = !!data;
  }

  protected override onEnable(): void {
    stopTweens(this.node);
    tween(this.node)
      .set({ scale: 0.96 })
      .to(0.9, { scale: 1.04 }, 'sineInOut')
      .to(0.9, { scale: 0.96 }, 'sineInOut')
      .repeatForever()
      .start();
  }

  @ignoreMultiClick(1000)
  onClickBtn(): void {
    void AudioController.Instance.playCommonEffect();
    this.ask();
  }

  ask(): void {
    const { data } = this;
    if (!data) return;
    mapReports.tappedSkipAhead(data);
    PopupManager.Instance.Popup<JumpLevelPopup>(PopupResPath.JumpLevelPopup, 'JumpLevelPopup', (popup) =>
      popup?.UpdateData(data),
    );
  }
}
