import type { ResLoader } from '../../app/assets/ResLoader.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import type { Asked } from '../../level/play/Asked.ts';
import { answerSounds } from '../../level/play/answerSounds.ts';
import { levelEndRecord } from '../../level/play/LevelEndRecord.ts';
import { trackAnswer } from '../../level/play/levelReports.ts';
import { QuestionControllerBase } from '../../level/play/QuestionControllerBase.ts';
import type { Run } from '../../question/frame/Run.ts';
import type { TopicViewBase } from '../../question/frame/TopicViewBase.ts';
import { LongClimb } from '../../question/views/tree/race/LongClimb.ts';
import { UserCenter } from '../../user/UserCenter.ts';

/**
 * Plays climbs up a growing tree, each from its opening to "PVEGameEnd". One view asks all questions and tells by events
 * when the clock runs ("ResumeTime"), stands still, and when the climb has ended ("ShowResultView").
 */
export abstract class BirdGameController extends QuestionControllerBase {
  protected override readonly context = 'game';

  /** Called when there is nothing to ask. */
  tellNoQuestions: () => void = () => {};

  private isOver = true;
  private showEnd = () => {};

  protected abstract drawTopics(loader: ResLoader): Promise<Topic[]>;

  protected override onLoad(): void {
    super.onLoad();
    Object.assign(globalThis, { pveBirdGameController: this });
    eventCenter.on(TumiCustomEvent.PauseTime, this.onPauseTime, this);
    eventCenter.on(TumiCustomEvent.ResumeTime, this.onResumeTime, this);
    eventCenter.on(TumiCustomEvent.ShowResultView, this.onShowResult, this);
  }

  protected override update(dt: number): void {
    super.update(dt);
    const { PVEGameTopic_component: view } = this;
    if (!this.pauseTime && view instanceof LongClimb) view.updateTimeUI(this.currentTime);
  }

  /** `isFirstInit`: the child has just come; else it plays again, and the countdown begins by itself. */
  async init(loader: ResLoader, isFirstInit = false): Promise<void> {
    const run = this.beginRun(loader);
    this.frame.clear();
    this.frame.topBar!.active = true;
    this.isOver = false;
    const travel = PVETopicDataManager.Instance.getCurTravel();
    this.levelTopic = travel ? await run.until(this.drawTopics(loader)) : [];
    if (!travel || !(await this.enter(run, isFirstInit))) {
      this.tellNoQuestions();
      return;
    }
    const ended = new Promise<void>((resolve) => {
      this.showEnd = resolve;
    });
    await run.until(Promise.race([ended, this.askAll(run, travel)]));
    this.gameOver(travel);
  }

  /** Nobody gives up halfway up a tree. */
  skipTopic(): void {}

  /** Cheered at the tap, not when the bean has arrived. */
  protected override onSolved(): void {
    if (this.open && !this.open.asked.isSolved) this.combo.add(this.run!);
    super.onSolved();
  }

  protected onJudgeCorrect(asked: Asked, view: TopicViewBase): void {
    view.answerCorrect(() => asked.leave());
  }

  protected onJudgeWrong(asked: Asked, view: TopicViewBase): void {
    this.combo.break();
    this.onMissed(asked, view);
  }

  protected abstract onMissed(asked: Asked, view: TopicViewBase): void;

  protected passes(record: LevelEndRecord): boolean {
    return record.practicePass;
  }

  // ---- the clock

  /** Before it runs there is nothing to stop. */
  private onPauseTime(): void {
    if (this.isPlaying) this.pause('exit');
  }

  private onResumeTime(): void {
    if (!this.isOver && !this.isPlaying) this.begin();
    this.resume('exit');
  }

  /** The countdown is over. */
  protected begin(): void {
    this.isPlaying = true;
  }

  private onShowResult(): void {
    this.showEnd();
  }

  // ---- the way through a run

  /** False when there is nothing to climb. */
  private async enter(run: Run, isFirstInit: boolean): Promise<boolean> {
    const { currentTopicType } = this;
    if (!currentTopicType) return false;
    void AudioController.Instance.playBackgroundMusic(answerSounds(currentTopicType).bgm, true, 0.8);
    try {
      const view = await this.createTopicView(currentTopicType);
      // The climb brings a way out of its own.
      this.frame.topBar!.active = false;
      if (view instanceof LongClimb) await run.until(view.playTargetAnimation('', isFirstInit));
      return true;
    } catch (error) {
      QZLog.error(LOG_TAG.PVEGameController, 'init()->playEntryAnimation()->', String(error));
      return false;
    }
  }

  private async askAll(run: Run, travel: Travel): Promise<void> {
    for (const topic of this.levelTopic) {
      this.currentTopicIndex = this.levelTopic.indexOf(topic);
      const asked = await this.initTopicView(topic, true);
      await run.until(asked.left);
      trackAnswer(asked, travel);
    }
  }

  private gameOver(travel: Travel): void {
    this.isOver = true;
    this.isPlaying = false;
    AudioController.Instance.stopBackgroundMusic();
    eventCenter.emit('onShowResult');
    const { length } = this.levelTopic;
    const record = levelEndRecord({
      travel,
      levelType: UserCenter.Instance.userModel.pveModel?.curLevelType,
      topicCount: length,
      playedCount: length,
      asked: this.asked,
      seconds: this.currentTime,
      combo: this.combo.best,
    });
    eventCenter.emit(TumiCustomEvent.PVEGameEnd, { ...record, practicePass: this.passes(record) });
  }
}
