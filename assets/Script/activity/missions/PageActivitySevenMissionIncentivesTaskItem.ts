import { type Button, type Label, type Node, type Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { paintButton } from '../../app/widgets/paintButton.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { IClientTaskState, TaskName } from '../../user/activities/ActivityConfig.ts';
import { logIn } from '../../user/login/logIn.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { ClientTaskInfo } from './missionRules.ts';
import { PAGE, reportTap } from './report.ts';
import { taskPlaces } from './taskPlaces.ts';

/** The page around the tasks, as they know it. */
export interface MissionPage {
  readonly isValid: boolean;
  /** The child does something. */
  onUserOparate(): void;
  /** Voices take each other's place. */
  say(clip: string): Promise<void>;
  updateView(): void;
  close(): void;
}

const clips = AudioClips.Instance;
const DIM = 128;
const DIM_GROUND = 153;

/** One task: what it is, the way there, and its stamp. */
export class PageActivitySevenMissionIncentivesTaskItem extends PopupBaseView {
  sprBg!: Sprite;
  /** For a guest, who has to log in for it. */
  sprBgClaim!: Sprite;
  /** To do, and done. */
  sfBg!: readonly PicturePath[];
  sprTaskIcon!: Sprite;
  /** By the task's number, from 1. */
  sfTaskIcon!: readonly PicturePath[];
  lblTaskName!: Label;
  btnGoToComplete!: Button;
  btnClaim!: Button;
  btnLocked!: Button;
  sprCompleted!: Sprite;

  data!: ClientTaskInfo;
  owner: MissionPage | undefined;

  updateData(data: ClientTaskInfo, owner: MissionPage | undefined): void {
    this.data = data;
    this.owner = owner;
    const { config, state, shouldPlayCompleteAnimation } = data;
    const isDone = !!config.finishTime;
    const isLocked = state === IClientTaskState.Locked;
    const isGuest = !UserCenter.Instance.isUserLogin();
    this.lblTaskName.text = config.name;
    this.sprTaskIcon.picture = this.sfTaskIcon[config.taskNumbering - 1]!;
    this.sprBg.picture = this.sfBg[isDone ? 1 : 0]!;
    show(this.btnLocked.node, isLocked);
    show(this.btnGoToComplete.node, !isDone);
    paintButton(this.btnGoToComplete, isLocked ? 'grey' : 'green');
    show(this.sprCompleted.node, isDone && !isGuest);
    for (const { node } of [this.btnClaim, this.sprBgClaim]) show(node, isDone && isGuest);
    show(this.sprBg.node, !(isDone && isGuest));
    for (const { node } of [this.sprTaskIcon, this.lblTaskName]) node.opacity = isLocked ? DIM : 255;
    this.sprBg.node.opacity = isLocked ? DIM_GROUND : 255;
    const { popup } = taskPlaces[config.name] ?? {};
    if (popup) void PopupManager.Instance.LoadCache(popup);
    if (isGuest && isDone && config.name === TaskName.PracticeOneLevel) this.callForLogin();
    if (!isGuest && shouldPlayCompleteAnimation) this.playCompleteAnimation();
  }

  playCompleteAnimation(): void {
    Object.assign(this.sprCompleted.node, { scale: 3, opacity: 0 });
    tween(this.sprCompleted.node).to(0.6, { scale: 1, opacity: 255 }, 'quartOut').start();
  }

  private callForLogin(): void {
    tween(this.node)
      .to(0.4, { scale: 1.06 }, 'sineIn')
      .to(0.6, { scale: 1 }, 'sineOut')
      .repeatForever()
      .start();
    void this.owner?.say(clips.activity_26);
  }

  onTapGoToComplete(): void {
    this.owner?.onUserOparate();
    if (UserCenter.Instance.isUserLogin()) this.goToComplete();
    else void this.registerGuestLoginCallback();
    click();
  }

  goToComplete(): void {
    const { name } = this.data.config;
    taskPlaces[name]?.go?.();
    this.owner?.close();
    this.report('去完成');
  }

  onTapCliam(): void {
    this.owner?.onUserOparate();
    if (UserCenter.Instance.isUserLogin()) QZLog.error(LOG_TAG.Activity, '已登陆用户点到了领取按钮');
    else void this.registerGuestLoginCallback();
    this.report('引导登录的任务栏');
    click();
  }

  onTapLock(): void {
    this.owner?.onUserOparate();
    void this.owner?.say(clips.activity_27);
  }

  onTapBg(): void {
    this.owner?.onUserOparate();
    const { config, state } = this.data;
    const voice = state === IClientTaskState.Locked ? clips.activity_27 : taskPlaces[config.name]?.voice;
    if (voice && !config.finishTime) void this.owner?.say(voice);
    this.report('任务栏');
  }

  /** Who logs in here sees what the account has, once it is there. */
  async registerGuestLoginCallback(): Promise<void> {
    const { owner } = this;
    if (owner && (await logIn()))
      eventCenter.once(TumiCustomEvent.OnUserNecessaryDataPrepared, owner.updateView, owner);
  }

  private report(element: string): void {
    reportTap(PAGE, element, { lesson_key: this.data.config.name });
  }
}

const click = () => void AudioController.Instance.playOneShot(clips.commonEffect);

function show(node: Node, isShown: boolean): void {
  node.active = isShown;
}
