import { director, type Label, type Node, type ProgressBar } from '#engine';
import { Dialog, DialogIp } from '../../../../app/popups/Dialog.ts';
import { PopupManager } from '../../../../app/popups/PopupManager.ts';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { PopupResPath } from '../../../../data/paths.ts';
import type { Countdown } from '../../../frame/level/Countdown.ts';
import { Run } from '../../../frame/Run.ts';
import { sound } from '../sounds.ts';
import { TreeClimb } from '../TreeClimb.ts';
import type { GuidePages } from './GuidePages.ts';
import { reportScreen, reportTap, SCREENS } from './reports.ts';

/** Platforms that lie ahead at least. */
const AHEAD = 4;

/** What a long climb says. */
export interface Words {
  /** Voices of the guide's two pages, and of the start page. */
  guide: readonly string[];
  ready: string;
  /** Of the dialog that asks whether to leave. */
  exit: { title: string; stay: string };
}

/**
 * A climb up a tree that grows, as a game of its own: with a story and a guide for whoever comes for the first time, a
 * start page, and a way out. The game's clock is its controller's, and hears by events when to run.
 */
export abstract class LongClimb extends TreeClimb {
  countDown!: Countdown;
  guidePages!: GuidePages;
  startMaskNode!: Node;
  btnStartGame!: Node;
  lblCorrectCount!: Label;
  lblLeftTime!: Label;
  progressBar!: ProgressBar;

  protected readonly mostPlatforms: number = Number.POSITIVE_INFINITY;
  /** The clock has been started. */
  protected isStarted = false;
  protected isPlayingBalloonAnimation = false;

  protected abstract readonly words: Words;
  protected abstract getIsFirstEnter(): Promise<boolean>;
  /** Nothing can change the result any more, which may still have to be shown. */
  protected abstract get isDecided(): boolean;
  protected abstract leaveGame(): void;

  /** Called in each frame while the clock runs, with its seconds. */
  updateTimeUI(_elapsedTime: number): void {}

  // ---- the opening

  override async playTargetAnimation(_target: string, isFirstInit = false): Promise<void> {
    if (await this.getIsFirstEnter()) {
      reportScreen(SCREENS.story);
      await this.playStoryAnimation();
      return;
    }
    this.tree.climber.spine.play('loop_l');
    this.showStartPage(isFirstInit ? this.words.ready : '');
    if (!isFirstInit) void this.startGame();
  }

  protected override async playCharacterLoadAnimation(): Promise<void> {
    await super.playCharacterLoadAnimation();
    this.locked = false;
    reportScreen(SCREENS.guide);
    await this.guidePages.tell(this.questionArea, this.words.guide);
    this.showStartPage(this.words.ready);
  }

  private showStartPage(voice: string): void {
    this.startMaskNode.active = true;
    void AudioController.Instance.playEffect(voice);
    reportScreen(SCREENS.start);
  }

  onTapStartGame(): void {
    reportTap(SCREENS.start, '开始游戏');
    void this.startGame();
  }

  private async startGame(): Promise<void> {
    this.btnStartGame.active = false;
    const dialog = this.startMaskNode.getChildByName('dialog');
    if (dialog) dialog.active = false;
    this.isPlayingBalloonAnimation = true;
    await this.countDown.play(new Run(this.node));
    this.isPlayingBalloonAnimation = false;
    this.isStarted = true;
    eventCenter.emit(TumiCustomEvent.ResumeTime);
    this.startMaskNode.active = false;
    reportScreen(SCREENS.climb);
  }

  onTapAudioButton(): void {
    sound(AudioClips.Instance.topic107_5);
  }

  // ---- the climb

  protected override onCharacterJumpEnd(): void {
    const { tree, mostPlatforms } = this;
    this.lblCorrectCount.text = `${tree.climbed}`;
    const { length } = tree.platforms;
    if (length - this.currentTopicIndex < AHEAD && length < mostPlatforms) tree.insertPlatformGroup();
  }

  override answerCorrect(callback: () => void = () => {}): void {
    if (this.isOver) void this.tellResult();
    else callback();
  }

  /** At the end of the celebration, or when the device is put away: the child may not come back to it. */
  protected async tellResult(): Promise<void> {
    const putAway = new Promise<void>((resolve) => director.events.once('hide', resolve));
    await this.run.until(Promise.race([this.finish(), putAway]));
    eventCenter.emit(TumiCustomEvent.ShowResultView, this.birdsAtHome > 0);
  }

  // ---- the way out

  onTapReturn(): void {
    if (this.isPlayingBalloonAnimation || this.isDecided) return;
    const { title, stay } = this.words.exit;
    PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) => {
      if (!dialog) return this.goOn();
      dialog
        .setIp(DialogIp.MungNormal)
        .setTitle(title)
        .setMessage('还有很多小鸟等待你去拯救哦！')
        .setPositiveButton(stay, () => {
          this.goOn();
          dialog.close();
        })
        .setNegativeButton('退出', () => this.leaveGame());
    });
    eventCenter.emit(TumiCustomEvent.PauseTime);
    reportTap(this.startMaskNode.active ? SCREENS.start : SCREENS.climb, '返回');
  }

  /** A clock that didn't run before stays as it is. */
  private goOn(): void {
    if (this.isStarted) eventCenter.emit(TumiCustomEvent.ResumeTime);
  }
}
