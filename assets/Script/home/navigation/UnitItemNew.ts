import type { Label } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';

/** Raised with the id of the tapped unit. */
const CHOSEN = 'UnitChoiceRefresh';

/** The page of a unit in the knowledge navigation. */
export class UnitItemNew extends BaseView {
  title!: Label;

  /** Id of its unit. */
  index = 0;
  callBack: ((unitId: number) => void) | null = null;

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(CHOSEN, this.refreshBtn, this);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  updateUI(index: number, unitName: string, callBack: typeof this.callBack): void {
    this.index = index;
    this.title.text = unitName;
    this.callBack = callBack;
  }

  onTap(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    eventCenter.emit(CHOSEN, this.index);
  }

  refreshBtn(unitId: number): void {
    if (unitId === this.index) this.refreshBtn2();
  }

  refreshBtn2(): void {
    this.callBack?.(this.index);
  }
}
