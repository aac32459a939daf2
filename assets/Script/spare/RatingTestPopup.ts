import { PopupBaseView } from '../app/popups/PopupBaseView.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { tumi } from '../net/tumi.ts';
import { RatingManagerV2 } from '../placement/RatingManagerV2.ts';

const SCREEN = '定级弹窗';

/** Tells a parent what the placement test is, before it begins. */
export class RatingTestPopup extends PopupBaseView {
  okCallback: (() => void) | null = null;
  closeCallback: (() => void) | null = null;

  setOnTapCallback(okCallback: (() => void) | null, closeCallback: (() => void) | null): void {
    this.okCallback = okCallback;
    this.closeCallback = closeCallback;
  }

  protected override onLoad(): void {
    super.onLoad();
    tumi.sensors.trackEvent('$AppViewScreen', {
      $screen_name: SCREEN,
      $referrer: RatingManagerV2.Instance.getIsFirstRating() ? '首次定级页' : '重新定级页',
    });
  }

  protected override start(): void {
    void AudioController.Instance.playEffect('Audio/Rating/rating_test_start');
  }

  onTapOK(): void {
    this.leave('开始', this.okCallback);
  }

  onTapCloseBtn(): void {
    this.leave('关闭', this.closeCallback);
  }

  private leave(button: string, then: (() => void) | null): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: button });
    this.close();
    then?.();
  }
}
