import { director, type Label, type Node } from '#engine';
import type { ResLoader } from '../app/assets/ResLoader.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { hookCheckPoint } from '../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../data/log/QZLog.ts';
import type { Topic } from '../data/questions/Topic.ts';
import { questionType } from '../data/questions/topicTypes.ts';
import { type Asked, TopicState } from '../level/play/Asked.ts';
import { answerSounds } from '../level/play/answerSounds.ts';
import type { Breaks } from '../level/play/Breaks.ts';
import { aboutTopic } from '../level/play/PVETopGameController.ts';
import { QuestionControllerBase } from '../level/play/QuestionControllerBase.ts';
import { reportWrongQuestion } from '../level/play/reportWrongQuestion.ts';
import { givenAnswer } from '../question/frame/givenAnswer.ts';
import type { Run } from '../question/frame/Run.ts';
import type { TopicViewBase } from '../question/frame/TopicViewBase.ts';
import { WrongQuestionSetDataManager } from './WrongQuestionSetDataManager.ts';

/** Questions between two breaks. */
const BREAK = 10;

/**
 * Asks the questions of the wrong-question book until each has been solved: those that are missed or passed over come
 * again at the end. Says "updateTitleUI", with the question and whether it is solved, on the director.
 */
export class WrongQuestionSetController extends QuestionControllerBase {
  protected override readonly context = 'practice';

  breaks!: Breaks;
  skip_node!: Node;
  /** For developers. */
  info!: Label;

  protected override onLoad(): void {
    super.onLoad();
    Object.assign(globalThis, { wrongQuestionSetController: this });
  }

  /** Resolves when there is nothing left to ask; the last question stays in sight until `hide`. */
  async init(loader: ResLoader, topics: readonly Topic[]): Promise<void> {
    const run = this.beginRun(loader);
    this.levelTopic = [...topics];
    this.isPlaying = true;
    this.frame.clear();
    this.breaks.hide();
    this.skip_node.active = false;
    await this.askAll(run);
  }

  hide(): void {
    this.frame.node.active = false;
    this.node.active = false;
  }

  /** The next question can have the same scene. */
  override isSameTopicTypeAsNext(): boolean {
    const next = this.levelTopic[this.currentTopicIndex + 1];
    return !!next && sharesScene(this.currentTopicType, next.type);
  }

  skipTopic(): void {
    const { open } = this;
    if (!open || open.asked.isSolved || open.view.refusesSkip) return;
    const { asked, view } = open;
    void AudioController.Instance.playCommonEffect();
    this.clickLock = true;
    this.close(asked, TopicState.Error);
    view.onTapSkip(() => asked.leave());
  }

  protected onJudgeCorrect(asked: Asked, view: TopicViewBase): void {
    void AudioController.Instance.playOneShot(answerSounds(asked.topic.type).answer_correct);
    this.combo.add(this.run!);
    this.eliminateWrongQuestion(asked.topic, view);
    this.close(asked, TopicState.Correct);
    view.topicJudgeAnim(true);
    view.answerCorrect(() => asked.leave());
  }

  /** There is one try: the question comes again later. */
  protected onJudgeWrong(asked: Asked, view: TopicViewBase): void {
    void AudioController.Instance.playOneShot(answerSounds(asked.topic.type).answer_wrong);
    this.combo.break();
    this.close(asked, TopicState.Missed);
    view.topicJudgeAnim(false);
    view.answerError(() => asked.leave());
    director.events.emit('updateTitleUI', asked.topic, false);
  }

  @hookCheckPoint
  private eliminateWrongQuestion(topic: Topic, view: TopicViewBase): void {
    WrongQuestionSetDataManager.Instance.eliminate(topic, givenAnswer(view).join(','));
  }

  private close(asked: Asked, state: TopicState): void {
    const { topic } = asked;
    asked.state = state;
    this.skip_node.active = false;
    if (state === TopicState.Correct) return;
    // Scenes stay for the next question, so it must be known before they show how this one went.
    this.levelTopic.push(topic);
    if (topic.wrongQuestionServerId) reportWrongQuestion([topic], true);
  }

  private async askAll(run: Run): Promise<void> {
    let stays = false;
    while (this.currentTopic) {
      const asked = await this.ask(this.currentTopic, stays);
      if (asked) await run.until(asked.left);
      const isSolved = asked?.state === TopicState.Correct;
      if (asked) director.events.emit('updateTitleUI', asked.topic, isSolved);
      stays = !!asked && this.isSameTopicTypeAsNext();
      const done = ++this.currentTopicIndex;
      if (isSolved && this.currentTopic && done > BREAK && done % BREAK === 1)
        await this.breaks.play(run, Math.floor(done / BREAK) % this.breaks.figures.length);
    }
  }

  /** None for a question that can't be shown: it stays in the book. */
  private async ask(topic: Topic, stays: boolean): Promise<Asked | null> {
    try {
      const asked = await this.initTopicView(topic, stays);
      this.frame.hang(this.skip_node);
      this.skip_node.active = !asked.state;
      this.info.text = aboutTopic(topic);
      return asked;
    } catch (error) {
      const reason = String((error as { reason?: unknown } | undefined)?.reason);
      QZLog.error(LOG_TAG.WrongQuestionSetController, 'gotoNextTopic()->', String(error), reason);
      return null;
    }
  }
}

/** A tree is climbed by one question in the practice. */
function sharesScene(type: number, next: number): boolean {
  const [one, other] = [questionType(type), questionType(next)];
  if (!one?.scene || !other?.scene) return false;
  return type === next ? one.theme !== 'tree' : !!one.family && one.family === other.family;
}
