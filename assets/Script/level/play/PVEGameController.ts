import type { Node } from '#engine';
import { attempt } from '#engine/core/attempt';
import type { ResLoader } from '../../app/assets/ResLoader.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { GradeType } from '../../data/grades.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { questionType } from '../../data/questions/topicTypes.ts';
import { registered } from '../../data/services.ts';
import type { TitleRecord, Travel } from '../../data/Travel.ts';
import { TopicViewBaseGuideFullScreen } from '../../question/frame/guide/TopicViewBaseGuideFullScreen.ts';
import type { Countdown } from '../../question/frame/level/Countdown.ts';
import type { Run } from '../../question/frame/Run.ts';
import type { TopicViewBase } from '../../question/frame/TopicViewBase.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { type Asked, TopicState } from './Asked.ts';
import { answerSounds } from './answerSounds.ts';
import type { Breaks } from './Breaks.ts';
import { levelEndRecord } from './LevelEndRecord.ts';
import { trackAnswer, trackSkip } from './levelReports.ts';
import type { PVETopGameController } from './PVETopGameController.ts';
import { QuestionControllerBase } from './QuestionControllerBase.ts';
import { reportWrongQuestion } from './reportWrongQuestion.ts';

/** No level asks more. */
const MOST = 10;
/** After so many wrong answers a question may be skipped, and goes into the wrong-question book. */
const HARD = 2;
/** Seconds after the last answer in which taps are still meant for it. */
const LAST_TAPS = 1.2;

/** Plays one level after another, each from its countdown to its result. */
export class PVEGameController extends QuestionControllerBase {
  PVETopGameController_component!: PVETopGameController;
  countdown!: Countdown;
  breaks!: Breaks;
  skip_node!: Node;
  BackBtn!: Node;

  curTravelInfo: Travel | undefined;
  /** Gets the result as soon as it is certain, so that it is safe before anything celebrates it. */
  keepResult: (record: LevelEndRecord) => void = () => {};
  /** Called when there is nothing to ask. */
  tellNoQuestions: () => void = () => {};

  private result: LevelEndRecord | null = null;
  private topicCount = 0;

  protected override onLoad(): void {
    super.onLoad();
    Object.assign(globalThis, { pveGameController: this });
  }

  protected override update(dt: number): void {
    super.update(dt);
    if (!this.pauseTime) this.PVETopGameController_component.updateTimeUI(Math.round(this.currentTime));
  }

  protected override onDestroy(): void {
    PVETopicDataManager.Instance.cachedTopicData = [];
    super.onDestroy();
  }

  /** Plays the current level of the child's progress, up to "PVEGameEnd". */
  async init(loader: ResLoader, isFirstInit = false): Promise<void> {
    const { progress } = PVETopicDataManager.Instance;
    const travel = PVETopicDataManager.Instance.getCurTravel();
    if (!progress || !travel) {
      QZLog.error(LOG_TAG.PVEGameController, 'init()->pveModel is null!');
      this.tellNoQuestions();
      return;
    }
    const run = this.beginRun(loader);
    this.curTravelInfo = travel;
    this.result = null;
    this.clearScreen();
    const asked = PVETopicDataManager.Instance.getLevelTopics(travel, progress.order);
    const topics = await run.until(ToastManager.Instance.awaiting(asked));
    this.levelTopic = [...topics];
    this.topicCount = topics.length;
    this.PVETopGameController_component.initTimeUI(progress.curLevelType);
    this.showProgress();
    if (topics[0]) await this.enter(run, topics[0], isFirstInit);
    await this.askAll(run);
    if (this.asked.length) this.showEnd();
    else this.tellNoQuestions();
  }

  /** The child gives the question up. */
  skipTopic(): void {
    const { open } = this;
    if (!open || open.asked.isSolved || open.view.refusesSkip) return;
    const { asked, view } = open;
    void AudioController.Instance.playCommonEffect();
    trackSkip(this.curTravelInfo);
    // With two wrong answers it is in the book already; without any it may have been a slip.
    if (asked.wrongAnswers === 1) reportWrongQuestion([asked.topic]);
    this.clickLock = true;
    this.close(asked, TopicState.Error);
    view.onTapSkip(() => asked.leave());
  }

  /** The child is praised at once, not when the scene has celebrated. */
  protected override onSolved(): void {
    if (this.open && !this.open.asked.isSolved) this.combo.add(this.run!);
    super.onSolved();
    this.skip_node.active = false;
    if (this.isAtEnd) this.finish();
  }

  protected onJudgeCorrect(asked: Asked, view: TopicViewBase): void {
    void AudioController.Instance.playOneShot(answerSounds(asked.topic.type).answer_correct);
    // Fireworks burst first.
    const delay = questionType(asked.topic.type)?.theme === 'fireworks' ? 0.8 : 0;
    if (!asked.isSolved) this.combo.add(this.run!, delay);
    this.close(asked, TopicState.Correct);
    view.updateSkipUI(false);
    view.topicJudgeAnim(true);
    view.answerCorrect(() => asked.leave());
  }

  protected onJudgeWrong(asked: Asked, view: TopicViewBase): void {
    void AudioController.Instance.playOneShot(answerSounds(asked.topic.type).answer_wrong);
    this.combo.break();
    if (asked.wrongAnswers === HARD) reportWrongQuestion([asked.topic]);
    if (asked.wrongAnswers >= HARD) this.offerSkip();
    view.topicJudgeAnim(false);
    view.answerError(() => this.tryAgain(asked));
  }

  private offerSkip(): void {
    this.frame.hang(this.skip_node);
    this.skip_node.active = true;
  }

  private tryAgain(asked: Asked): void {
    if (asked !== this.open?.asked) return;
    this.deleteCurrentAnswer();
    this.clickLock = false;
  }

  /** A question has its result, and with the last one the level has. */
  private close(asked: Asked, state: TopicState): void {
    asked.state = state;
    this.skip_node.active = false;
    this.showProgress();
    if (this.isAtEnd) this.finish();
  }

  /** The result is safe the moment that the last question is solved, and from then on nobody leaves without it. */
  private finish(): void {
    if (this.result) return;
    this.isPlaying = false;
    this.BackBtn.active = false;
    this.result = levelEndRecord({
      travel: this.curTravelInfo!,
      levelType: PVETopicDataManager.Instance.progress?.curLevelType,
      topicCount: this.topicCount,
      playedCount: this.levelTopic.length,
      asked: this.asked,
      seconds: this.currentTime,
      combo: this.combo.best,
    });
    const { result } = this;
    attempt(this, 'keepResult', () => this.keepResult(result));
    void this.letTapEnd(this.asked.at(-1)!);
  }

  /** A scene may celebrate its last answer for long: who has seen enough of it taps. */
  private async letTapEnd(last: Asked): Promise<void> {
    await this.run!.wait(LAST_TAPS);
    this.node.on('touch-end', () => last.leave(), last);
    await last.left;
    this.node.targetOff(last);
  }

  // ---- the way through a level

  /** Shows what the level is about, or counts down. */
  private async enter(run: Run, first: Topic, isFirstInit: boolean): Promise<void> {
    void AudioController.Instance.playBackgroundMusic(answerSounds(first.type).bgm, true, 0.8);
    this.loadView(first.type).catch(() => {});
    const title = PVETopicDataManager.Instance.getTitleData(this.curTravelInfo?.titleId ?? -1);
    if (title?.target && questionType(first.type)?.scene)
      await this.introduce(run, first.type, title, isFirstInit);
    else await this.countdown.play(run);
  }

  /** The bean tells the goal in front of the scene. Without it the level begins at once. */
  private async introduce(run: Run, type: number, title: TitleRecord, isFirstInit: boolean): Promise<void> {
    try {
      const view = await this.createTopicView(type);
      if (questionType(type)?.tellsTarget)
        void AudioController.Instance.playUrlEffect(title.targetAudio ?? '');
      if (view instanceof TopicViewBaseGuideFullScreen)
        await run.until(view.playTargetAnimation(title.target ?? '', isFirstInit));
    } catch (error) {
      QZLog.error(LOG_TAG.PVEGameController, 'init()->playEntryAnimation()->', String(error));
    }
  }

  private async askAll(run: Run): Promise<void> {
    while (this.currentTopic) {
      const asked = await this.ask(this.currentTopic);
      if (!asked) continue;
      await run.until(asked.left);
      trackAnswer(asked, this.curTravelInfo);
      if (this.isAtEnd) return;
      this.currentTopicIndex++;
      if (this.isBreakDue) await this.breaks.play(run);
    }
  }

  /** None for a question that can't be shown: the level goes on without it. */
  private async ask(topic: Topic): Promise<Asked | null> {
    try {
      // A scene is there for the whole level.
      const asked = await this.initTopicView(topic, questionType(topic.type)?.scene);
      if (!this.isPlaying && !this.result) this.begin();
      this.PVETopGameController_component.updateQuestionInfo(topic);
      return asked;
    } catch (error) {
      QZLog.error(LOG_TAG.PVEGameController, `question ${topic.topicId}`, String(error));
      this.levelTopic.splice(this.currentTopicIndex, 1);
      this.showProgress();
      return null;
    }
  }

  /** All that is around the first question comes with it. */
  protected override updateTopicView(view: TopicViewBase, topic: Topic): void {
    super.updateTopicView(view, topic);
    if (this.isPlaying || this.result) return;
    this.PVETopGameController_component.comeIn();
    this.showTitle(this.curTravelInfo?.titleId);
  }

  /** The first question stands: the clock runs. */
  private begin(): void {
    this.isPlaying = true;
    this.playTitleAudio(this.curTravelInfo?.titleId);
    // While the child plays, the map comes, to which it will go back.
    registered.loadMap?.().catch(() => {});
  }

  private showTitle(titleId = -1): boolean {
    const title = PVETopicDataManager.Instance.getTitleData(titleId);
    if (title) this.frame.talk.say(title.name ?? '', title.audio);
    return !!title;
  }

  /** The bean says what to do; a scene of its own has been introduced before. */
  playTitleAudio(titleId: number | undefined): void {
    if (!titleId) return;
    if (!this.showTitle(titleId)) {
      QZLog.error(LOG_TAG.PVEGameController, `获取题干语音数据失败: ${titleId}`);
      return;
    }
    if (!questionType(this.currentTopicType)?.scene) void this.frame.talk.repeat();
  }

  private showEnd(): void {
    this.finish();
    this.asked.at(-1)!.state ??= TopicState.Correct;
    AudioController.Instance.stopBackgroundMusic();
    eventCenter.emit('onShowResult');
    // Nothing goes on behind the result.
    this.PVEGameTopic_component?.run.end();
    const { scene, staysAtEnd } = questionType(this.asked.at(-1)!.topic.type) ?? {};
    if (!scene) this.leaveView();
    if (!staysAtEnd) this.frame.leave();
    eventCenter.emit(TumiCustomEvent.PVEGameEnd, this.result!);
  }

  /** The result has covered the land on which the last question stood. */
  onCovered(): void {
    if (this.result && !questionType(this.asked.at(-1)!.topic.type)?.staysAtEnd) this.leaveView();
  }

  /** The way back is there before anything else is. */
  private clearScreen(): void {
    this.frame.clear();
    this.PVETopGameController_component.node.active = this.skip_node.active = false;
    this.BackBtn.active = true;
    this.countdown.hide();
    this.breaks.hide();
  }

  private showProgress(): void {
    const done = this.asked.filter(({ state }) => state).length;
    this.PVETopGameController_component.updateProgressCells(done, this.levelTopic.length);
  }

  private get isAtEnd(): boolean {
    return this.isLastTopic() || this.currentTopicIndex === MOST - 1;
  }

  private get isBreakDue(): boolean {
    const period = this.curTravelInfo?.gradeType === GradeType.preSchool ? 3 : 5;
    return this.currentTopicIndex % period === 0 && !questionType(this.currentTopicType)?.scene;
  }
}
