import type { ClickEvent } from '#engine';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { readAnswer } from '../../net/host/askHost.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { ParentPage } from './ParentPage.ts';

const LOCK = 2;

/** Has the host send its log files to the maker. */
export class UploadLogPopup extends ParentPage {
  /** A button was tapped a moment ago. */
  private _saftBtn = false;

  override onBtnClicked(event: ClickEvent, customEventData: string): void {
    super.onBtnClicked(event, customEventData);
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (this._saftBtn) return;
    this._saftBtn = true;
    this.scheduleOnce(() => {
      this._saftBtn = false;
    }, LOCK);
    if (event.target.name === 'UploadBtn') CalculateBridge.Instance.upLoadLogToRemote(tellResult);
  }
}

/** Also after the popup has gone. */
function tellResult(reply: string): void {
  const isUploaded = readAnswer(reply)?.message === 'SUCCESS';
  void ToastManager.Instance.showToast(isUploaded ? '日志上传成功' : '日志上传失败,请稍后重试');
}
