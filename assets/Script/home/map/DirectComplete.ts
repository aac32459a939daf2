import { type Button, Component, type Label, type Node } from '#engine';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { HomeEvent, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { ConstLevelPerLayer } from '../../data/levels.ts';
import { DebugScript } from '../../user/debug/DebugScript.ts';
import { isPracticePassed } from '../../user/progress/practiceRules.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { tryEnterLevel } from './levelEntry.ts';

/** In debug mode: passes the level where the child stands. */
export class DirectComplete extends Component {
  debugNode!: Node;
  btnDirectComplete!: Button;
  label!: Label;

  protected override start(): void {
    eventCenter.on(TumiCustomEvent.SwitchDebug, this.updateDebug, this);
    eventCenter.on(HomeEvent.UpdateFocusLevel, this.updateDebug, this);
    this.updateDebug();
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }

  async complete(): Promise<void> {
    const { level, order } = this;
    if (!tryEnterLevel(level)) {
      void ToastManager.Instance.showToast('该关卡未解锁');
      return;
    }
    this.btnDirectComplete.interactable = false;
    const isChallenge = order === ConstLevelPerLayer;
    await DebugScript.completeLevel(isChallenge ? `${level}` : `${level}-${order}`);
    if (isChallenge) UserCenter.Instance.userModel.pveModel?.addCurrentLevel();
    this.btnDirectComplete.interactable = true;
    this.updateDebug();
  }

  private get level(): number {
    return UserCenter.Instance.userModel?.pveModel?.CurrentLevel ?? 1;
  }

  /** The first one after the last that is passed. */
  private get order(): number {
    const record = UserCenter.Instance.userModel.pveModel?.getPlayData(this.level);
    return 1 + ([2, 1].find((order) => isPracticePassed(record, order)) ?? 0);
  }

  private updateDebug(): void {
    this.debugNode.active = DebugScript.isDebug;
    if (!DebugScript.isDebug) return;
    const { level, order } = this;
    const name = order === ConstLevelPerLayer ? `挑战关${level}` : `练习关${level}-${order}`;
    this.label.text = `${name}\n直接完成`;
  }
}
