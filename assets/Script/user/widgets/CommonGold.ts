import { Component, type Label } from '#engine';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { services } from '../../data/services.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { tumi } from '../../net/tumi.ts';

/** The gold of whoever plays now, as counters show it. */
export function goldText(): string {
  return CommonTools.Instance.bigIntShowChinese(services.userModel()?.Gold ?? 0);
}

/** A gold counter that reports taps on it. */
export class CommonGold extends Component {
  labelGold: Label = null!;
  /** The page it sits on: "pagePVP" and "pagePVE" report taps, any other value none. */
  reffer = '';

  updateGold(): void {
    this.labelGold.text = goldText();
  }

  onTapGold(): void {
    if (this.reffer === 'pagePVP')
      tumi.sensors.trackEvent('$AppClick', {
        $screen_name: '王者对战',
        $element_name: '金币',
        custom_state: services.userModel()?.pvpModel.getTrackDanName?.() ?? '',
      });
    else if (this.reffer === 'pagePVE')
      tumi.sensors.trackEvent('$AppClick', { $screen_name: '关卡小地图', $element_name: '金币' });
  }

  protected override onLoad(): void {
    eventCenter.on('UpdateGold', this.updateGold, this);
    this.updateGold();
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }
}
