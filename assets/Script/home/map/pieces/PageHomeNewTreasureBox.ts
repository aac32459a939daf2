import { type Figure, playOnce, type Sprite, wait } from '#engine';
import { openPage } from '../../../app/popups/openPage.ts';
import type { PopupBaseView } from '../../../app/popups/PopupBaseView.ts';
import { PopupManager, UIIndex } from '../../../app/popups/PopupManager.ts';
import { ToastManager } from '../../../app/popups/ToastManager.ts';
import { SceneManager } from '../../../app/scenes/SceneManager.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { BaseView } from '../../../app/views/BaseView.ts';
import { ALLEVENTENUM } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { TreasureChestState } from '../../../data/levels.ts';
import { hookCheckPoint } from '../../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../../data/log/QZLog.ts';
import { PopupResPath, ResourcesPath } from '../../../data/paths.ts';
import type { Travel } from '../../../data/Travel.ts';
import { ignoreMultiClick } from '../../../data/tools/decorators.ts';
import { PVETopicDataManager } from '../../../level/data/PVETopicDataManager.ts';
import { boxState } from '../../../user/progress/treasureBoxes.ts';
import { UserCenter } from '../../../user/UserCenter.ts';
import { refuse } from './refuse.ts';

/** Seconds until the last coin is in the counter: the reward would cover them. */
const FLIGHT = 1.7;

const { Unavailable, Available, Received } = TreasureChestState;

interface RewardPopup extends PopupBaseView {
  updateData(travel: Travel): void;
}

/** The treasure box behind a knowledge point. An earned one waits until it is opened. */
export class PageHomeNewTreasureBox extends BaseView {
  img!: Sprite;
  ske!: Figure;

  /** The last travel of the knowledge point. */
  data: Travel | undefined;
  _state = TreasureChestState.None;

  private isOpening = false;

  updateData(travel: Travel): void {
    this.data = travel;
    this.isOpening = false;
    this.updateUI();
  }

  updateUI(): void {
    const fault = !this.data ? 'data' : !UserCenter.Instance.userModel.pveModel ? 'pveModel' : '';
    if (fault) QZLog.error(LOG_TAG.PageHomeNewTreasureBox, `updateUI()->${fault} is null!`);
    else this.setState(boxState(this.data!));
  }

  setState(state: TreasureChestState): void {
    this._state = state;
    const isWaiting = state === Available;
    this.img.node.active = !isWaiting;
    this.ske.node.active = isWaiting;
    if (isWaiting) this.ske.play('unlock');
    else
      this.img.picture = state === Received ? ResourcesPath.TravelBoxReceive : ResourcesPath.TravelBoxLocked;
  }

  protected override onEnable(): void {
    eventCenter.on(ALLEVENTENUM.StartTreasureBoxAnimation, this.playOpenAnimation, this);
  }

  protected override onDisable(): void {
    eventCenter.targetOff(this);
    // Whoever scrolls away from an opening box gets what is in it at once.
    this.ske.stop();
  }

  /** After the level that filled it. */
  playOpenAnimation(travelIdx: number): void {
    if (travelIdx === this.data?.idx && this._state === Available) void this.open();
  }

  @ignoreMultiClick()
  @hookCheckPoint
  onClick(): void {
    void AudioController.Instance.playCommonEffect();
    if (!this.data) QZLog.error(LOG_TAG.PageHomeNewTreasureBox, 'onClick()->data is illegal!');
    else if (this._state === Unavailable) {
      refuse(this.img.node);
      void ToastManager.Instance.showToast('小朋友，请先完成前面的练习吧！');
    } else if (this._state === Available) void this.open();
    else if (this._state === Received) this.showReport(this.data);
  }

  /** What is in it belongs to the child once the reward is on screen; until then the box stays earned. */
  private async open(): Promise<void> {
    if (this.isOpening) return;
    const travel = this.data!;
    // Another piece of the map may have stood here when it was opened.
    if (boxState(travel) !== Available) return this.updateUI();
    this.isOpening = true;
    const coming = PopupManager.Instance.LoadCache(PopupResPath.OpenBoxPopup);
    const { pveModel } = UserCenter.Instance.userModel;
    if (pveModel?.snapshoot?.travelIdx === travel.idx) pveModel.snapshoot.handleTreasureBox = true;
    eventCenter.emit(ALLEVENTENUM.PlayTreasureBoxOpenAnimation, this.node);
    const landed = wait(FLIGHT);
    await playOnce(this.ske, 'click');
    if (!this.isValid) return;
    // Out of sight it may have become another one.
    if (this.data === travel) this.setState(Received);
    await landed;
    if (await this.comes(coming)) this.showReward(travel);
    else this.keep(travel);
  }

  /** In the queue nobody would tell the child why it waits. */
  private async comes(reward: Promise<unknown>): Promise<boolean> {
    const isLookedAt = () =>
      this.isValid &&
      this.node.activeInHierarchy &&
      !PopupManager.Instance.hasPopup() &&
      !SceneManager.Instance.isLoadingScene();
    const isHere = !!(await ToastManager.Instance.awaiting(reward, isLookedAt));
    if (!isHere && isLookedAt()) void ToastManager.Instance.tellFailure();
    return isHere;
  }

  private showReward(travel: Travel): void {
    if (!this.isValid) return;
    PopupManager.Instance.Popup<RewardPopup>(
      PopupResPath.OpenBoxPopup,
      'OpenBoxPopup',
      (popup) => (popup ? popup.updateData(travel) : this.keep(travel)),
      UIIndex.QUEUE,
      false,
      () => goOnWithoutReport(travel),
    );
  }

  /** The box keeps its coins until they can be shown. */
  private keep(travel: Travel): void {
    if (!this.isValid) return;
    if (this.data === travel) this.updateData(travel);
    goOn(travel);
  }

  private showReport(travel: Travel): void {
    PVETopicDataManager.Instance.checkStudyReport(travel);
    openPage(PopupResPath.StudyReport, 'StudyReport');
  }
}

/** Who closes the study report goes on to the next level; where there is none, the child goes on by itself. */
async function goOnWithoutReport(travel: Travel): Promise<void> {
  const report = await SceneManager.Instance.resLoader.load(PopupResPath.StudyReport);
  if (!report) goOn(travel);
}

function goOn({ idx }: Travel): void {
  const progress = UserCenter.Instance.userModel.pveModel;
  if (progress?.CurrentLevel === idx) progress.addCurrentLevel();
}
