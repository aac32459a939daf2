import { inTime, PROMPT } from '../../../../app/inTime.ts';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { LocalDataManager } from '../../../../data/storage/LocalDataManager.ts';
import { ignoreMultiClick } from '../../../../data/tools/decorators.ts';
import { closeWebPage } from '../../../../net/webview/closeWebPage.ts';
import { sound } from '../sounds.ts';
import { LongClimb } from './LongClimb.ts';

/** Seconds of a run. */
const LENGTH = 90;
/** Milliseconds between two looks at the clock. */
const BLINK = 100;
/** Kept by the host app: the child knows the game. */
const KNOWN = 'HasEnterBirdTopic';

/** As high as the bean gets in a minute and a half. */
export class TopicView1107 extends LongClimb {
  protected readonly tag = LOG_TAG.TopicView1107;
  protected readonly words = {
    guide: [],
    ready: '',
    exit: { title: '确认退出吗？', stay: '继续' },
  };
  protected readonly birdsAtHome = 10;
  /** A slip costs time enough. */
  protected override readonly stumbleSpeed = 2;

  private timeRunout = false;
  private hasShowResultView = false;

  protected override get isOver(): boolean {
    return this.hasShowResultView;
  }

  protected get isDecided(): boolean {
    return this.timeRunout;
  }

  override async playTargetAnimation(target: string, isFirstInit?: boolean): Promise<void> {
    await super.playTargetAnimation(target, isFirstInit);
    const wait = this.startMaskNode.active ? 0.5 : 2;
    void this.waitToSpeak(wait).then(() => sound(AudioClips.Instance.topic107_5));
  }

  /** Outside the host app every run is the first. */
  protected async getIsFirstEnter(): Promise<boolean> {
    const asked = LocalDataManager.Instance.getNativeValue(KNOWN);
    const isKnown = await inTime(asked, PROMPT).catch(() => false);
    if (!isKnown) void LocalDataManager.Instance.setNativeValue(KNOWN, 'true');
    return !isKnown;
  }

  @ignoreMultiClick(BLINK)
  override updateTimeUI(elapsedTime: number): void {
    const left = Math.max(0, Math.ceil(LENGTH - elapsedTime));
    this.lblLeftTime.text = `${left}`;
    this.progressBar.progress = left / LENGTH;
    this.timeRunout = left === 0;
    if (!this.timeRunout || this.isClimbing || this.hasShowResultView) return;
    this.hasShowResultView = true;
    void this.tellResult();
  }

  override onTapOption(value: number): void {
    if (!this.timeRunout) super.onTapOption(value);
  }

  protected override playeQuestionEntryAnimation(): void {
    if (!this.timeRunout) super.playeQuestionEntryAnimation();
  }

  protected leaveGame(): Promise<void> {
    return closeWebPage();
  }
}
