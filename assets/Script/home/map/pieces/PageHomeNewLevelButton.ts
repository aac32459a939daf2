import { type Figure, type Node, playOnce, type Sprite } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { BaseView } from '../../../app/views/BaseView.ts';
import { ALLEVENTENUM } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { TravelState } from '../../../data/levels.ts';
import { LOG_TAG, QZLog } from '../../../data/log/QZLog.ts';
import { ResourcesPath } from '../../../data/paths.ts';
import type { Travel } from '../../../data/Travel.ts';
import { ignoreMultiClick } from '../../../data/tools/decorators.ts';
import { PVETopicDataManager } from '../../../level/data/PVETopicDataManager.ts';
import { returnStep } from '../../../user/progress/mapStep.ts';
import type { PVEModel } from '../../../user/progress/PVEModel.ts';
import { UserCenter } from '../../../user/UserCenter.ts';
import type { JumpLevelTip } from '../../skip/JumpLevelTip.ts';
import { mapReports } from '../mapReports.ts';
import { isAhead } from '../skipAhead.ts';
import { refuse } from './refuse.ts';

const FOCUS_SCALE = 1;
const UNFOCUS_SCALE = 0.8;

const { Locked, Unlocked, Stage1, Stage2, Stage3 } = TravelState;

const pictures = {
  [TravelState.None]: '',
  [Locked]: ResourcesPath.TravelBtnLocked,
  [TravelState.LockedClickable]: ResourcesPath.TravelBtnLocked,
  [Unlocked]: ResourcesPath.TravelBtnUnlocked,
  [Stage1]: ResourcesPath.TravelBtn13,
  [Stage2]: ResourcesPath.TravelBtn23,
  [Stage3]: ResourcesPath.TravelBtnComplete,
} as const;

/** How the look of each state comes from the one before it. */
const LevelAniName = [
  [Unlocked, 'unlock'],
  [Stage1, 'unlock_0_1'],
  [Stage2, 'unlock_1_2'],
  [Stage3, 'unlock_2_3'],
] as const;

/** The plate of a travel on the road: how far the child has come in it, and the way into its next level. */
export class PageHomeNewLevelButton extends BaseView {
  img!: Sprite;
  skeLevel!: Figure;
  /** Glows below the level to play. */
  halo!: Node;
  /** Above a knowledge point to which the child may go ahead. */
  tip!: JumpLevelTip;

  data: Travel | undefined;
  _state = TravelState.None;
  _isFocused = false;

  updateData(travel: Travel): void {
    this.data = travel;
    this.updateUI();
  }

  /** The child has gone on: a level that was locked until now unlocks before its eyes. */
  refresh(): void {
    const before = this._state;
    this.updateUI();
    if (before !== Locked || this._state !== Unlocked) return;
    this._state = before;
    void this.playChange(Unlocked);
  }

  updateUI(): void {
    const progress = UserCenter.Instance.userModel.pveModel;
    if (!this.data || !progress) {
      const fault = this.data ? 'setData() pveModel is null!' : 'setData()->travel is illegal!';
      QZLog.error(LOG_TAG.PageHomeNewLevelButton, fault);
      return;
    }
    this._isFocused = this.data.idx === progress.CurrentLevel;
    this.setState(stateShown(progress, this.data));
  }

  setState(state: TravelState): void {
    this._state = state;
    this.img.picture = pictures[state];
    this.img.node.active = true;
    this.skeLevel.node.active = false;
    this.halo.active = this._isFocused;
    const { data } = this;
    this.tip.UpdateData(data && state === Unlocked && isAhead(data) ? data : null);
    this.updateScale();
  }

  updateScale(): void {
    const scale = this._isFocused ? FOCUS_SCALE : UNFOCUS_SCALE;
    this.img.node.scale = scale;
    this.skeLevel.node.scale = scale;
  }

  /** Nobody waits for what has left the view. */
  protected override onDisable(): void {
    this.skeLevel.stop();
  }

  /** Each star that came with the levels flies in, one after the other. */
  async playChange(to: TravelState): Promise<void> {
    const { data } = this;
    const steps = LevelAniName.filter(([state]) => state > this._state && state <= to);
    this.skeLevel.node.active = steps.length > 0;
    this.img.node.active = !steps.length;
    // Several take little more time than one.
    const timeScale = (1 + steps.length) / 2;
    for (const [, animation] of steps)
      if (this.node.activeInHierarchy) await playOnce(this.skeLevel, animation, { timeScale });
    if (this.isValid && this.data === data) this.setState(to);
  }

  @ignoreMultiClick(2000)
  onClick(): void {
    const { data: travel, _state } = this;
    if (!travel) return;
    mapReports.tappedLevel(travel, _state);
    void AudioController.Instance.playEffect(AudioClips.Instance.clickMap);
    // Its last star is on the way, and then the child goes on.
    const isEnding = UserCenter.Instance.userModel.pveModel?.isPlayedLevel(travel.idx) && _state !== Stage3;
    if (isEnding) return;
    const { lacksProgress } = UserCenter.Instance;
    if (_state === Locked && !lacksProgress) refuse(this.img.node);
    if (this.tip.data && !lacksProgress) this.tip.ask();
    else eventCenter.emit(ALLEVENTENUM.ClickPageHomeNewLevelButton, travel);
  }
}

/** What a level has changed is told first: until then the map is as the child left it. */
function stateShown(progress: PVEModel, travel: Travel): TravelState {
  const state = progress.getTravelState(travel);
  const change = returnStep(PVETopicDataManager.Instance, progress);
  if (change?.idx === travel.idx) return change.from;
  const unlocksNow = change?.next === travel.idx && change.from !== Stage3 && travel.knowledgePointOrder > 1;
  return unlocksNow && state === Unlocked ? Locked : state;
}
