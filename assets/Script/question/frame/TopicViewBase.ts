import { Component, Figure, Label, type Node, type Prefab, tween } from '#engine';
import { eventCenter } from '../../app/events/eventCenter.ts';
import { EventQuestion } from '../../data/AllEventEnum.ts';
import { questionType, TOPICTYPE } from '../../data/questions/topicTypes.ts';
import { services } from '../../data/services.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { Run } from './Run.ts';
import { isInPlacementTest, isInWrongPreview } from './situation.ts';
import type { AnswerBox, TopicBaseData, TopicRecord } from './topic.ts';
import { showFireworks, showRight, showWrong } from './verdicts.ts';

/** Seconds that an entry or an exit takes. */
const FADE = 0.3;

/**
 * Base of every question screen. A controller calls `initUI`, then for each question `initData`, `bindData` and
 * `updateRender`, which has the view build its screen in `updateTopicUI`; `initAnim` and `destroyAnim` frame it.
 * An answer node has the children "label", "askBackground" (the mark of an empty blank) and "background".
 */
export class TopicViewBase extends Component {
  /** Holds what a question builds; emptied before the next one. */
  topicContainer: Node | null = null;
  skip_node: Node | null = null;
  topicJudge_sp: Figure | null = null;

  nativeString = '';
  topicString = '';
  performTopicString?: string;
  topicSplit: string[] = [];
  performTopicSplit: string[] = [];
  topicAnswer = '';
  topicType: number = TOPICTYPE.across_number;
  element_prefabs: Prefab[] = [];
  delegateFunc_skip: (() => void) | null = null;

  /** In the order in which they are filled. */
  readonly answerNodeArr: Node[] = [];
  curAnswerNodeIndex = 0;
  readonly answerBoxArr: AnswerBox[] = [];
  /** Places of the boxes that have been judged. */
  inputFullArr: number[] = [];
  config: TopicRecord | null = null;

  private question: Run | null = null;

  /** Owns all that goes on in the present question. */
  get run(): Run {
    this.question ??= new Run(this.node);
    return this.question;
  }

  protected override onLoad(): void {}

  protected override start(): void {}

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }

  initUI(): void {
    const mark = this.node.getChildByName('TopicSpine');
    this.topicJudge_sp = mark?.getComponent(Figure) ?? null;
    this.skip_node = this.node.getChildByName('Button_skip');
    if (mark) mark.active = false;
    this.updateSkipUI(false);
  }

  initData(data: TopicBaseData): void {
    this.nativeString = data.nativeString;
    this.topicString = data.topicString;
    this.performTopicString = data.performTopicString;
    this.topicType = data.topicType;
    this.topicSplit = data.topicSplit;
    this.topicAnswer = data.topicAnswer;
    this.delegateFunc_skip = data.delegateFunc_skip ?? null;
    if (data.element_prefabs) this.element_prefabs = data.element_prefabs;
    if (data.performTopicString)
      this.performTopicSplit = CommonTools.Instance.disposeTopic(data.performTopicString);
  }

  bindData(topic: TopicRecord, _cut?: (() => void) | null, skip?: (() => void) | null): void {
    this.config = topic;
    this.delegateFunc_skip = skip ?? null;
  }

  initAnim(callback?: () => void): void {
    this.node.opacity = 0;
    tween(this.node)
      .to(FADE, { opacity: 255 }, 'sineOut')
      .call(() => callback?.())
      .start();
  }

  /** What the question still had under way ends here. */
  destroyAnim(callback?: () => void): void {
    this.run.end();
    tween(this.node)
      .to(isInPlacementTest() ? 0 : FADE, { opacity: 0 }, 'sineOut')
      .call(() => {
        callback?.();
        this.node.destroy();
      })
      .start();
  }

  /** Builds the question's screen; every view does it its own way. */
  updateTopicUI(): void {}

  updateRender(): void {
    this.question?.end();
    this.question = null;
    this.registerEvent();
    this.clearContainer();
    this.updateTopicUI();
  }

  clearContainer(): void {
    this.answerNodeArr.length = 0;
    this.curAnswerNodeIndex = 0;
    if (this.topicContainer?.isValid) this.topicContainer.destroyAllChildren();
  }

  /** Where questions are only looked at, none is judged. */
  registerEvent(): void {
    eventCenter.off(EventQuestion.OnJudgeAnswer, this.onJudgeAnswerEvent, this);
    if (!isInWrongPreview()) eventCenter.on(EventQuestion.OnJudgeAnswer, this.onJudgeAnswerEvent, this);
  }

  /** Follows `updateRender` for types 5 and 6. */
  updateVerticalUI(): void {}

  /** The delete key of type 51. */
  clearLineAnswerUI(): void {}

  /** Shows all that the child has typed so far. */
  updateAnswerUI(answer: string, index = 0): void {
    try {
      const node = this.answerNodeArr[index];
      if (node?.isValid) showAnswer(node, answer);
    } catch (error) {
      services.UpLoadKeywordLog?.(error, 'updateAnswerUI');
    }
  }

  /** Fills a box with what the child answered at another time. */
  updateWrongQuestionAnswerUI(answer: string, index: number): void {
    const box = this.answerBoxArr[index];
    box?.setActive(true);
    box?.updateAnswer(answer);
  }

  clearAnswerUI(): void {
    for (const node of this.answerNodeArr) if (node.isValid) showAnswer(node, '');
    this.inputFullArr = [];
    for (const box of this.answerBoxArr) box.reset();
  }

  /** A box was judged; once all have been, so is the question. */
  onJudgeAnswerEvent(_answer: string, index: number, _isCorrect: boolean): void {
    if (!this.inputFullArr.includes(index)) this.inputFullArr.push(index);
    if (this.inputFullArr.length === this.answerBoxArr.length) this.judgeTotalResult();
  }

  /** Also when the child presses OK. Boxes that were never filled are wrong; without any full one it is too early. */
  judgeTotalResult(): void {
    if (!this.inputFullArr.length) return;
    for (const box of this.answerBoxArr) box.showBorder();
    this.report(this.answerBoxArr.every((box) => box.isCorrect));
  }

  /** Tells the controller how the child answered the whole question. */
  protected report(isRight: boolean): void {
    eventCenter.emit(EventQuestion.OnGetTotalResult, isRight);
  }

  answerError(callback: () => void = () => {}): void {
    const ink = this.topicType === TOPICTYPE.Topic97 ? '#fc7373' : undefined;
    void showWrong(this.run, this.answerNodeArr, ink).then(callback);
  }

  answerCorrect(callback: () => void = () => {}): void {
    const { run, answerNodeArr, topicType } = this;
    if (!answerNodeArr.length) {
      if (questionType(topicType)?.showsRight) void run.wait(0.8).then(callback);
      else callback();
    } else if (topicType === TOPICTYPE.Topic97) this.answerCorrectTopic97(false, callback);
    else void showRight(run, [...answerNodeArr]).then(callback);
  }

  answerCorrectTopic97(called: boolean, callback: () => void = () => {}): void {
    void showFireworks(this.run, [...this.answerNodeArr]).then(() => called || callback());
  }

  topicJudgeAnim(isCorrect: boolean): void {
    const mark = this.topicJudge_sp;
    if (!mark) return;
    mark.node.active = true;
    mark.play(isCorrect ? 'right' : 'wrong', { loop: false });
  }

  onTapSkip(callback?: () => void): void {
    callback?.();
  }

  /** The view's own skip button. */
  skip_btn(): void {
    if (!this.delegateFunc_skip) {
      console.log('没有找到跳过按钮的委托方法');
      return;
    }
    this.updateSkipUI(false);
    this.delegateFunc_skip();
  }

  updateSkipUI(isShow: boolean): void {
    if (this.skip_node) this.skip_node.active = isShow;
  }

  clearAnswerBox(): void {
    this.answerNodeArr.length = 0;
    this.answerBoxArr.length = 0;
  }

  pushAnswerBox(node: Node): void {
    this.answerNodeArr.push(node);
    const box = node.getComponent('FormulaElementAnswerBox') as unknown as AnswerBox | null;
    if (box) this.answerBoxArr.push(box);
  }
}

/** An empty answer shows the mark of the blank. */
function showAnswer(node: Node, answer: string): void {
  const label = node.getChildByName('label');
  const mark = node.getChildByName('askBackground');
  if (mark) mark.active = !answer;
  if (!label) return;
  label.active = true;
  const text = label.getComponent(Label);
  if (text) text.text = answer;
}
