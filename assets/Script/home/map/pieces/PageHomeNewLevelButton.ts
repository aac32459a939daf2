import { type Component, type Figure, type Node, type Prefab, playOnce, type Sprite } from '#engine';
import { eventCenter } from '../../../app/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../../app/log/QZLog.ts';
import type { PopupBaseView } from '../../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../../app/popups/PopupManager.ts';
import { SceneManager } from '../../../app/scenes/SceneManager.ts';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { BaseView } from '../../../app/views/BaseView.ts';
import { ALLEVENTENUM } from '../../../data/AllEventEnum.ts';
import { TravelState } from '../../../data/levels.ts';
import { PopupResPath, ResourcesPath } from '../../../data/paths.ts';
import type { Travel } from '../../../data/Travel.ts';
import { ignoreMultiClick } from '../../../data/tools/decorators.ts';
import { PVETopicDataManager } from '../../../level/data/PVETopicDataManager.ts';
import { returnStep } from '../../../user/progress/mapStep.ts';
import type { PVEModel } from '../../../user/progress/PVEModel.ts';
import { UserCenter } from '../../../user/UserCenter.ts';
import { mapReports } from '../mapReports.ts';
import { isAhead } from '../skipAhead.ts';

const FOCUS_SCALE = 1;
const UNFOCUS_SCALE = 0.8;
/** The tip stands so high over the plate. */
const TIP = 96;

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

interface JumpLevelTip extends Component {
  UpdateData(travel: Travel): void;
}

interface SkipAheadPopup extends PopupBaseView {
  UpdateData(travel: Travel): void;
}

/** The plate of a travel on the road: how far the child has come in it, and the way into its next level. */
export class PageHomeNewLevelButton extends BaseView {
  img!: Sprite;
  skeLevel!: Figure;
  /** Glows below the level to play. */
  halo!: Node;

  data: Travel | undefined;
  _state = TravelState.None;
  _isFocused = false;

  private jumpLevelTipNode: Node | null = null;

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
    void this.showJumpLevelTip();
  }

  setState(state: TravelState): void {
    this._state = state;
    this.img.picture = pictures[state];
    this.img.node.active = true;
    this.skeLevel.node.active = false;
    this.halo.active = this._isFocused;
    this.updateScale();
  }

  updateScale(): void {
    const scale = this._isFocused ? FOCUS_SCALE : UNFOCUS_SCALE;
    this.img.node.scale = scale;
    this.skeLevel.node.scale = scale;
  }

  /** Each star that came with the levels flies in, one after the other. */
  async playChange(to: TravelState): Promise<void> {
    const steps = LevelAniName.filter(([state]) => state > this._state && state <= to);
    this.skeLevel.node.active = steps.length > 0;
    this.img.node.active = !steps.length;
    // Several take little more time than one.
    const timeScale = (1 + steps.length) / 2;
    for (const [, animation] of steps) await playOnce(this.skeLevel, animation, { timeScale });
    this.setState(to);
  }

  @ignoreMultiClick(2000)
  onClick(): void {
    const { data: travel, _state } = this;
    if (!travel) return;
    mapReports.tappedLevel(travel, _state);
    void AudioController.Instance.playEffect(AudioClips.Instance.clickMap);
    if (isAhead(travel)) this.offerSkipping(travel);
    else enter(travel);
  }

  /** A bubble over the first level of a later knowledge point, which is open already. */
  private async showJumpLevelTip(): Promise<void> {
    const { data: travel } = this;
    const isShown = !!travel && isAhead(travel);
    if (this.jumpLevelTipNode) this.jumpLevelTipNode.active = isShown;
    if (!isShown) return;
    const prefab = await SceneManager.Instance.resLoader.load<Prefab>(ResourcesPath.JumpTip);
    if (!prefab || !this.isValid || this.data !== travel) return;
    this.jumpLevelTipNode ??= this.node.addChild(prefab.instantiate()).setPosition(0, TIP);
    this.jumpLevelTipNode.getComponent<JumpLevelTip>('JumpLevelTip')?.UpdateData(travel);
  }

  private offerSkipping(travel: Travel): void {
    PopupManager.Instance.Popup<SkipAheadPopup>(PopupResPath.JumpLevelPopup, 'JumpLevelPopup', (popup) => {
      if (popup) popup.UpdateData(travel);
      else enter(travel);
    });
    mapReports.tappedSkipAhead(travel);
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

const enter = (travel: Travel) => eventCenter.emit(ALLEVENTENUM.ClickPageHomeNewLevelButton, travel);
