import { Component, Figure, Layout, type Node, type Prefab, Sprite, tween } from '#engine';
import { EventQuestion } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { type LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { questionType, TOPICTYPE } from '../../data/questions/topicTypes.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { Blank } from './cells/Blank.ts';
import type { Talk } from './level/Talk.ts';
import { Run } from './Run.ts';
import { type AcrossBaseData, fillCircles, growPictures, layRow } from './rows.ts';
import { showFireworks, showRight, showWrong } from './verdicts.ts';
import type { AnswerBox, AskedBlank, QuestionContext, TopicBaseData } from './viewData.ts';

/** Seconds that an entry or an exit takes. */
const FADE = 0.3;
/** Of a verdict mark beside a row from the middle; beyond it the screen would cut it. */
const FARTHEST_MARK = 344;
const LOW = 620;
/** Up to here all of a question gets smaller where it is too high; equations give way to pictures up to there. */
const SMALLER = 0.85;
const SMALLEST_ROW = 0.66;

/**
 * Base of every question screen. A controller calls `initUI`, then for each question `initData`, `bindData` and
 * `updateRender`, which has the view build its screen in `updateTopicUI`; `initAnim` and `destroyAnim` frame it.
 * An answer node carries a `Blank`.
 */
export class TopicViewBase extends Component {
  /** Holds what a question builds; emptied before the next one. */
  topicContainer: Node | null = null;
  skip_node: Node | null = null;
  topicJudge_sp: Figure | null = null;

  /** Cells of the rows that the view builds; prefabs give them as `{...rowCells}`. */
  originalNumber_prefab: Prefab | null = null;
  originalSymbol_prefab: Prefab | null = null;
  playerNumber_prefab: Prefab | null = null;
  playerSymbol_prefab: Prefab | null = null;

  /** Who shows the questions; `openView` says it. */
  context: QuestionContext = 'level';

  nativeString = '';
  topicString = '';
  performTopicString?: string;
  topicSplit: string[] = [];
  performTopicSplit: string[] = [];
  topicAnswer = '';
  topicType: number = TOPICTYPE.across_number;
  element_prefabs: Prefab[] = [];
  delegateFunc_skip: (() => void) | null = null;

  /** The bean says the task above the question; scenes that tell it themselves switch it off. */
  showsTask = true;
  /** The bean plays in the scene itself: it isn't there a second time to say the task. */
  readonly hasBean: boolean = false;
  /** There the bean stands on its hill, in other scenes on a cloud. */
  hasHill = false;
  /** The bean, which goes along with what happens; and what it wears. */
  bean: Figure | null = null;
  /** Where it says the task. */
  talk: Talk | null = null;
  readonly beanSkin: string = '';
  /** The question stands on a sheet of paper; without it in the open. */
  hasSheet = true;

  /** Of a question in words, which not every child can read: address of what the bean says in place of the task. */
  get story(): string {
    return '';
  }

  /** In the order in which they are filled. */
  readonly answerNodeArr: Node[] = [];
  curAnswerNodeIndex = 0;
  readonly answerBoxArr: AnswerBox[] = [];
  /** Places of the boxes that have been judged. */
  inputFullArr: number[] = [];
  config: Topic | null = null;

  private question: Run | null = null;
  private isMarkPlaced = false;
  private fullHeight = Number.POSITIVE_INFINITY;

  /** In the order of filling, each with what belongs there. */
  get blanks(): AskedBlank[] {
    const blankOf = (node: Node) => node.getComponent(Blank);
    if (this.answerBoxArr.length)
      return this.answerBoxArr.map(({ node, expected }) => ({ blank: blankOf(node)!, answer: expected }));
    const blanks = this.answerNodeArr.map(blankOf).filter((blank) => !!blank);
    const [answer = ''] = this.topicAnswer.split('|');
    const answers = blanks.length > 1 ? answer.split(',') : [answer.replaceAll(',', '')];
    return blanks.map((blank, i) => ({ blank, answer: answers[i] ?? '' }));
  }

  /** Owns all that goes on in the present question. */
  get run(): Run {
    this.question ??= new Run(this.node);
    return this.question;
  }

  /** Height up to which the question needs not be made smaller on this screen. */
  get room(): number {
    return this.fullHeight;
  }

  set room(height: number) {
    if (height === this.fullHeight) return;
    this.fullHeight = height;
    if (this.config) this.arrange();
    this.fitStack();
  }

  /** It fills the screen; otherwise the level's frame places it. */
  get isScene(): boolean {
    return !!questionType(this.topicType)?.scene;
  }

  /** Parts of a question rather stand beside each other than below. */
  protected get isLow(): boolean {
    return this.room < LOW;
  }

  protected override onLoad(): void {}

  protected override start(): void {}

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }

  /** The child hears the task, and needs no reminder for now. */
  onTaskTold(): void {}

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

  bindData(topic: Topic, _cut?: (() => void) | null, skip?: (() => void) | null): void {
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
    this.stopHearing();
    tween(this.node)
      .to(this.context === 'placement' ? 0 : FADE, { opacity: 0 }, 'sineOut')
      .call(() => {
        callback?.();
        this.node.destroy();
      })
      .start();
  }

  /** Builds the question's screen; every view does it its own way. */
  updateTopicUI(): void {}

  updateRender(): void {
    this.endQuestion();
    this.registerEvent();
    this.clearContainer();
    this.updateTopicUI();
    this.arrange();
    this.fitStack();
    if (this.context === 'preview') this.becomePicture();
    else eventCenter.emit(EventQuestion.OnAsked);
  }

  /** Nothing of it goes on, and it has no result any more. */
  private endQuestion(): void {
    this.question?.end();
    this.question = null;
  }

  /** Keys and boxes of the next question are none of its business. */
  private stopHearing(): void {
    eventCenter.targetOff(this);
    for (const box of this.answerBoxArr) box.OffAllEvent();
  }

  /** Boxes hear nothing, and the cards that were offered stand below the question, within its height. */
  private becomePicture(): void {
    this.stopHearing();
    const { node } = this;
    const tray = node.getChildByName('Tray');
    if (!tray?.active || !tray.children.some(({ active }) => active)) return;
    const scale = node.width / tray.width;
    const [above, below] = [node.height / 2, node.height / 2 + tray.height * scale];
    tray.setPosition(0, -below).setScale(scale);
    const ground = tray.getComponent(Sprite);
    if (ground) ground.enabled = false;
    node.height = above + below;
    node.anchorY = below / node.height;
  }

  /** For a picture of a question in whose answer the cards themselves are seen. */
  protected leaveTrayOut(): void {
    const { node } = this;
    const tray = node.getChildByName('Tray');
    if (!tray?.active) return;
    tray.active = false;
    node.height *= 2 * (1 - node.anchorY);
    node.anchorY = 0.5;
  }

  /** Places what the question is made of, anew whenever `room` changes: where it is low, beside each other. */
  protected arrange(): void {}

  /** What a question sets below each other makes up its height. */
  private fitStack(): void {
    const stack = this.node.getChildByName('Stack');
    if (!stack) return;
    const layout = stack.getComponent(Layout)!;
    const rows = stack.getChildByName('Rows');
    if (rows) rows.scale = 1;
    layout.updateLayout();
    const excess = stack.height - this.room / SMALLER;
    if (rows && excess > 0) {
      const least = SMALLEST_ROW / Math.max(SMALLEST_ROW, ...rows.children.map(({ scale }) => scale));
      rows.scale = Math.max(least, 1 - excess / rows.height);
      layout.updateLayout();
    }
    this.node.height = stack.height;
  }

  clearContainer(): void {
    this.answerNodeArr.length = 0;
    this.isMarkPlaced = false;
    this.curAnswerNodeIndex = 0;
    if (this.topicContainer?.isValid) this.topicContainer.destroyAllChildren();
  }

  /** Where questions are only looked at, none is judged. */
  registerEvent(): void {
    eventCenter.off(EventQuestion.OnJudgeAnswer, this.onJudgeAnswerEvent, this);
    if (this.context !== 'preview')
      eventCenter.on(EventQuestion.OnJudgeAnswer, this.onJudgeAnswerEvent, this);
  }

  /** Lays a formula out in a row; its blanks are the next answers. */
  updateTopicUI_acrossBase(data: AcrossBaseData): void {
    const { originalNumber_prefab, originalSymbol_prefab, playerNumber_prefab, playerSymbol_prefab } = this;
    const cells = { originalNumber_prefab, originalSymbol_prefab, playerNumber_prefab, playerSymbol_prefab };
    this.answerNodeArr.push(...layRow({ ...cells, ...data }, this.topicType));
    this.isMarkPlaced ||= !!data.topicJudge_sp;
  }

  /** Puts the numbers of a split or a merge into its circles; with a prefab for the blank, it is the answer. */
  updateTopicUI_circleBase(
    topic: readonly string[],
    circles: Node,
    number: Prefab,
    blank?: Prefab | null,
  ): void {
    const [asked] = fillCircles(topic, circles.children, number, blank);
    if (asked) this.answerNodeArr[0] = asked;
  }

  /** Fills a node with rows of one of `element_prefabs`. */
  createLittleElements(
    targetNode: Node,
    constraintNum: number,
    elementNum: number,
    elementType: number,
  ): Node | null {
    const picture = this.element_prefabs[elementType];
    return picture ? growPictures(this.run, targetNode, constraintNum, elementNum, picture) : null;
  }

  /** Follows `updateRender` for types 5 and 6. */
  updateVerticalUI(): void {}

  /** The delete key, where the view's own boxes take the keys. */
  onDeleteKey(): void {
    this.clearAnswerUI();
  }

  /** Shows all that the child has typed so far. */
  updateAnswerUI(answer: string, index = 0): void {
    try {
      const blank = this.answerNodeArr[index]?.getComponent(Blank);
      if (blank) blank.text = answer;
    } catch (error) {
      UserCenter.UpLoadKeywordLog(error, 'updateAnswerUI');
    }
  }

  /** Fills a box with what the child answered at another time. */
  updateWrongQuestionAnswerUI(answer: string, index: number): void {
    const box = this.answerBoxArr[index];
    box?.setActive(true);
    box?.updateAnswer(answer);
  }

  clearAnswerUI(): void {
    for (const node of this.answerNodeArr) node.getComponent(Blank)?.clear();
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
    // A test doesn't tell what was wrong.
    if (this.context !== 'placement') for (const box of this.answerBoxArr) box.showBorder();
    this.report(this.answerBoxArr.every((box) => box.isCorrect));
  }

  /** Tells the controller how the child answered the whole question. A view that leaves has nothing more to tell. */
  protected report(isRight: boolean): void {
    if (this.run.isOpen) eventCenter.emit(EventQuestion.OnGetTotalResult, isRight);
  }

  /** The answer is right, though its result comes only when the scene has played out: it can't be skipped any more. */
  protected tellSolved(): void {
    if (this.run.isOpen) eventCenter.emit(EventQuestion.OnSolved);
  }

  /** For a question that can't be shown: it is passed over, unscored. */
  refuse(tag: LOG_TAG, text: string, value: unknown): never {
    QZLog.error(tag, text, value);
    throw new Error(text);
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
    void showFireworks(this.run, [...this.answerNodeArr], this.context === 'level').then(
      () => called || callback(),
    );
  }

  topicJudgeAnim(isCorrect: boolean): void {
    const mark = this.topicJudge_sp;
    if (!mark) return;
    mark.node.active = true;
    this.adjustJudgeAni();
    mark.play(isCorrect ? 'right' : 'wrong', { loop: false });
  }

  /** Puts the verdict mark on the upper corner of the answer that it is about, unless a row has it at its end. */
  adjustJudgeAni(): void {
    const mark = this.topicJudge_sp?.node;
    if (!mark?.parent || (this.isMarkPlaced && mark.x <= FARTHEST_MARK)) return;
    const answers = this.answerNodeArr.filter(({ isValid }) => isValid);
    const blanks = answers.map((node) => node.getComponent(Blank));
    const answer = blanks.find((blank) => blank?.verdict === 'wrong') ?? blanks.at(-1);
    const shown = answer?.background.node ?? answers.at(-1);
    if (!shown) return;
    const { x, y, width, height } = shown.boxInWorld;
    mark.position = mark.parent.toLocal(x + width, y + height);
  }

  /** A scene lets its characters finish what they do. */
  get refusesSkip(): boolean {
    return false;
  }

  /** The child gives the question up. `callback` is called when the next one can come. */
  onTapSkip(callback: () => void = () => {}): void {
    if (this.refusesSkip) return;
    this.endQuestion();
    this.showSkipped(callback);
  }

  /** What a scene shows of it. */
  protected showSkipped(callback: () => void): void {
    callback();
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
