import type { Figure, Node } from '#engine';
import { attempt } from '#engine/core/attempt';
import type { ResLoader } from '../../app/assets/ResLoader.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { GradeType } from '../../data/grades.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { type Asked, TopicState } from '../../level/play/Asked.ts';
import { levelEndRecord } from '../../level/play/LevelEndRecord.ts';
import type { PVETopGameController } from '../../level/play/PVETopGameController.ts';
import { QuestionControllerBase } from '../../level/play/QuestionControllerBase.ts';
import type { Countdown } from '../../question/frame/level/Countdown.ts';
import type { Run } from '../../question/frame/Run.ts';
import type { TopicViewBase } from '../../question/frame/TopicViewBase.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { type RatingQuestion, RatingTestModel, Result } from './RatingTestModel.ts';

const TOTAL = 10;

declare global {
  /** The placement test that runs now. */
  var ratingTestGameController: RatingTestGameController | null;
}
globalThis.ratingTestGameController = null;

/**
 * Ten questions, each found by how the child did before. There is one try for each, and no verdict: whoever is tested
 * neither wins nor fails.
 */
export class RatingTestGameController extends QuestionControllerBase {
  protected override readonly context = 'placement';

  PVETopGameController_component!: PVETopGameController;
  countdown!: Countdown;
  levelComplete!: Figure;
  skip_node!: Node;
  BackBtn!: Node;
  /** Called as soon as the test has found what it looks for, so that it is safe before anything celebrates it. */
  keepResult: () => void = () => {};
  /** Called when there is nothing to ask. */
  tellNoQuestions: () => void = () => {};

  skipNum = 0;
  private isFound = false;

  private get model(): RatingTestModel {
    return RatingTestModel.Instance;
  }

  protected override onLoad(): void {
    super.onLoad();
    globalThis.ratingTestGameController = this;
  }

  protected override onDestroy(): void {
    super.onDestroy();
    if (globalThis.ratingTestGameController === this) globalThis.ratingTestGameController = null;
  }

  /** Plays the test that the model has been made ready for, up to "PVEGameEnd". */
  async init(loader: ResLoader): Promise<void> {
    const run = this.beginRun(loader);
    this.skipNum = 0;
    this.isFound = false;
    this.levelTopic.length = TOTAL;
    this.clearScreen();
    void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.pve_bgm, true, 0.8);
    const first = this.model.getNextTopic();
    if (first) this.loadView(first.topic.type).catch(() => {});
    this.BackBtn.active = false;
    await this.countdown.play(run);
    this.BackBtn.active = true;
    await this.askAll(run, first);
    if (this.asked.length) await this.showEnd(run);
    else this.tellNoQuestions();
  }

  skipTopic(): void {
    const { open } = this;
    // While a question comes, a tap was meant for the one before.
    if (!open || this.clickLock || open.asked.isSolved || open.view.refusesSkip) return;
    this.skipNum++;
    void AudioController.Instance.playCommonEffect();
    this.clickLock = true;
    open.asked.state = TopicState.Error;
    this.submit(open.asked, Result.Wrong);
    open.asked.leave();
  }

  protected onJudgeCorrect(asked: Asked): void {
    this.submit(asked, Result.Right);
    this.leaveSoon(asked);
  }

  protected onJudgeWrong(asked: Asked): void {
    asked.state = TopicState.Missed;
    this.submit(asked, Result.Wrong);
    this.leaveSoon(asked);
  }

  private submit({ topic, seconds }: Asked, result: Result): void {
    this.skip_node.active = false;
    this.frame.talk.hush();
    this.PVETopGameController_component.updateProgressCells(this.currentTopicIndex + 1, TOTAL);
    this.model.submitAnswer(topic.topicId, result, seconds);
    if (this.isLastTopic()) this.keepFound();
  }

  private keepFound(): void {
    if (this.isFound) return;
    this.isFound = true;
    attempt(this, 'keepResult', () => this.keepResult());
  }

  private leaveSoon(asked: Asked): void {
    void this.run!.wait(1).then(() => asked.leave());
  }

  // ---- the way through the test

  /** Up to ten; fewer when there are no more to ask. */
  private async askAll(run: Run, first: RatingQuestion | undefined): Promise<void> {
    for (let next = first; next; next = this.model.getNextTopic()) {
      const asked = await this.ask(next.topic);
      if (!asked) continue;
      await run.until(asked.left);
      if (this.isLastTopic()) return;
      this.currentTopicIndex++;
    }
    QZLog.error(LOG_TAG.RatingTestGameController, 'gotoNextTopic()->config is undefined!');
  }

  /** None for a question that can't be shown: another one takes its place. */
  private async ask(topic: Topic): Promise<Asked | null> {
    this.levelTopic[this.currentTopicIndex] = topic;
    try {
      const asked = await this.initTopicView(topic);
      this.isPlaying = true;
      if (!asked.state && this.isTaskNew) void this.frame.talk.repeat();
      this.frame.hang(this.skip_node);
      this.skip_node.active = !asked.state;
      this.PVETopGameController_component.updateQuestionInfo(topic);
      return asked;
    } catch (error) {
      QZLog.error(LOG_TAG.RatingTestGameController, `question ${topic.topicId}`, String(error));
      return null;
    }
  }

  /** The words change with the question; the bar comes with the first one. */
  protected override updateTopicView(view: TopicViewBase, topic: Topic): void {
    super.updateTopicView(view, topic);
    if (!this.isPlaying) this.PVETopGameController_component.comeIn();
    const title = PVETopicDataManager.Instance.getTitleData(topic.titleId);
    this.frame.talk.say(title?.name ?? '', title?.audio);
  }

  /** It is heard then: the first one by all, others by who can't read them. */
  private get isTaskNew(): boolean {
    const [now, before] = this.asked.slice(-2).reverse();
    const reads = this.model.gradeType !== GradeType.preSchool;
    return !before || (!reads && before.topic.titleId !== now?.topic.titleId);
  }

  protected override get typesAhead(): readonly number[] {
    return this.isLastTopic() ? [] : this.model.typesAhead;
  }

  private async showEnd(run: Run): Promise<void> {
    this.isPlaying = false;
    this.BackBtn.active = false;
    this.keepFound();
    void run.sound(AudioClips.Instance.pve_complete);
    AudioController.Instance.stopBackgroundMusic();
    this.leaveView();
    this.frame.clear();
    this.levelComplete.node.active = true;
    await run.playFigure(this.levelComplete, 'animation');
    this.levelComplete.play('animation2');
    eventCenter.emit(TumiCustomEvent.PVEGameEnd, this.result);
  }

  private get result() {
    const record = levelEndRecord({
      travel: PVETopicDataManager.Instance.getCurTravel()!,
      levelType: UserCenter.Instance.userModel.pveModel?.curLevelType,
      topicCount: TOTAL,
      playedCount: TOTAL,
      asked: this.asked,
      seconds: this.currentTime,
      combo: 0,
    });
    const chapterName = this.asked[0]?.topic.chapterName ?? record.chapterName;
    return { ...record, chapterName, skipNum: this.skipNum };
  }

  private clearScreen(): void {
    const top = this.PVETopGameController_component;
    top.initTimeUI(undefined);
    top.updateProgressCells(0, TOTAL);
    this.frame.clear();
    for (const hidden of [top.node, this.skip_node, this.levelComplete.node]) hidden.active = false;
    this.countdown.hide();
  }
}
