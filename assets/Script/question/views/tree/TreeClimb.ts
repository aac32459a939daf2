import {
  type EaseName,
  type Figure,
  Label,
  Layout,
  type Node,
  type Prefab,
  playOnce,
  stopTweens,
  tween,
} from '#engine';
import { mixer } from '#engine/audio/index';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { type LOG_TAG, QZLog } from '../../../data/log/QZLog.ts';
import { Utils } from '../../../data/tools/Utils.ts';
import { Blank } from '../../frame/cells/Blank.ts';
import { TopicViewBaseGuideFullScreen } from '../../frame/guide/TopicViewBaseGuideFullScreen.ts';
import { shake } from '../../frame/verdicts.ts';
import { wrongTopic } from '../../frame/wrongTopic.ts';
import { Option107 } from './Option107.ts';
import { optionNumbers } from './optionNumbers.ts';
import { sound } from './sounds.ts';
import type { Tree } from './Tree.ts';

/** Widest formula. */
const WIDTH = 620;
/** The plate comes from and leaves to this distance, in so many seconds. */
const AWAY = 1000;
const SLIDE = 0.6;
/** Seconds until each option pops in. */
const DELAYS: Readonly<Record<number, readonly number[]>> = { 2: [0, 0.25], 3: [0.25, 0, 0.5] };

/**
 * A formula with one blank, and answers to tap. A right one takes the bean a platform up the tree, to a bird that waits
 * there. The view stays for all questions of a run, and shows at their end how it went.
 */
export abstract class TreeClimb extends TopicViewBaseGuideFullScreen {
  override showsTask = false;

  tree!: Tree;
  questionArea!: Node;
  questionBg!: Node;
  optionContainer!: Node;
  pbOption!: Prefab;
  spStory!: Figure;
  maskNode!: Node;
  previewPfb!: Prefab;

  /** Questions of the run, and how many of them are done. */
  totalCount = 10;
  currentTopicIndex = 0;
  readonly options: Option107[] = [];

  /** From a right answer until it counts. */
  protected isClimbing = false;
  protected readonly stumbleSpeed: number = 1;

  protected abstract readonly tag: LOG_TAG;

  /** How many birds are home when all questions are done; 0 when too few are saved. */
  protected abstract readonly birdsAtHome: number;

  protected get isOver(): boolean {
    return this.currentTopicIndex >= this.totalCount;
  }

  textOf(value: number | string): string {
    return `${value}`;
  }

  // ---- the question

  override updateTopicUI(): void {
    super.updateTopicUI();
    if (Number.isNaN(this.answer)) throw wrongTopic(this.tag, this.nativeString, this.topicAnswer);
    const topics = this.topicSplit.includes('?') ? this.topicSplit : [...this.topicSplit, '?'];
    const currentTopic_node = this.topicContainer!;
    this.updateTopicUI_acrossBase({
      topics,
      currentTopic_node,
      totalWidth: WIDTH,
      sizeScale: 1.12,
      answerLen: 2,
    });
    void this.generateOptions();
    this.playeQuestionEntryAnimation();
  }

  /** Settles when all can be tapped. */
  protected async generateOptions(): Promise<void> {
    const values = Utils.shuffleArray(this.optionValues());
    this.optionContainer.destroyAllChildren();
    this.options.length = 0;
    for (const value of values) {
      const option = this.optionContainer.addChild(this.optionPrefab.instantiate()).getComponent(Option107)!;
      option.updateData(value, this);
      this.options.push(option);
    }
    this.optionContainer.getComponent(Layout)!.updateLayout();
    const delays = DELAYS[values.length]!;
    await this.run.until(
      Promise.all(this.options.map((option, i) => option.playOptionEnterAnimation(delays[i]!))),
    );
  }

  protected optionValues(): number[] {
    const numbers = optionNumbers(this.answer);
    if (numbers[0] === numbers[1])
      QZLog.error(this.tag, 'generate option number array error', this.nativeString);
    return numbers;
  }

  protected get optionPrefab(): Prefab {
    return this.pbOption;
  }

  protected get answer(): number {
    return Number.parseInt(this.topicAnswer, 10);
  }

  protected playeQuestionEntryAnimation(): void {
    this.slidePlate(AWAY, 0, 'backOut');
  }

  protected playQuestionExitAnimation(): void {
    this.slidePlate(this.questionBg.x, AWAY, 'backIn');
  }

  private slidePlate(from: number, x: number, ease: EaseName): void {
    const { questionBg } = this;
    stopTweens(questionBg);
    questionBg.x = from;
    void this.run.play(tween(questionBg).to(SLIDE, { x }, ease));
  }

  // ---- answers

  onTapOption(value: number): void {
    if (this.locked) return;
    this.locked = true;
    this.onUserOparate();
    const blank = this.answerNodeArr[0]!;
    const isRight = value === this.answer;
    Object.assign(blank.getComponent(Blank)!, {
      text: this.textOf(value),
      verdict: isRight ? 'right' : 'wrong',
    });
    if (isRight) void this.climb();
    else {
      shake(this.run, blank);
      this.report(false);
    }
  }

  private async climb(): Promise<void> {
    const { run, tree } = this;
    this.isClimbing = true;
    this.tellSolved();
    await run.until(tree.climb());
    this.playQuestionExitAnimation();
    await run.wait(SLIDE);
    this.isClimbing = false;
    this.currentTopicIndex++;
    this.onCharacterJumpEnd();
    this.report(true);
    this.locked = this.isOver;
    if (!this.isOver) tree.wakeNext();
  }

  /** A bird more is saved. */
  protected onCharacterJumpEnd(): void {}

  override answerCorrect(callback: () => void = () => {}): void {
    if (this.isOver) void this.finish().then(callback);
    else callback();
  }

  /** The same question again, with other options. */
  override answerError(callback: () => void = () => {}): void {
    void this.run.until(this.tree.stumble(this.stumbleSpeed)).then(() => {
      if (this.isOver) return;
      this.locked = false;
      this.clearAnswerUI();
      void this.generateOptions();
      callback();
    });
  }

  protected override showSkipped(callback: () => void): void {
    this.currentTopicIndex++;
    this.locked = this.isOver;
    this.answerCorrect(callback);
  }

  /** The tree has the screen for itself, and shows how the climb ended: whether enough birds are saved. */
  protected async finish(): Promise<boolean> {
    const { questionArea, tree, birdsAtHome } = this;
    const sinking = tween(questionArea).by(SLIDE, { y: -questionArea.height }, 'backIn').play();
    void sinking.then(() => {
      questionArea.active = false;
    });
    await (birdsAtHome ? tree.comeHome(this.run, birdsAtHome) : tree.takeHeart());
    return birdsAtHome > 0;
  }

  /** After so many seconds, and when nobody else speaks. */
  protected async waitToSpeak(seconds: number): Promise<void> {
    await this.wait(seconds);
    while (mixer.speaks) await this.wait(0.1);
  }

  // ---- the wrong-question book

  override getUserAnswer(): string[] {
    return [this.topicAnswer];
  }

  /** Only the formula, on a card. */
  override restoreUserAnswer([answer = '']: string[]): void {
    const { node } = this;
    for (const child of node.children) child.active = false;
    const card = node.addChild(this.previewPfb.instantiate());
    const label = card.getChildByName('mask/questionBg/txt')?.getComponent(Label);
    if (label) label.text = this.nativeString.replace('?', answer && this.textOf(answer));
    node.setSize(card.width, card.height);
  }

  // ---- the opening

  /** How the little birds lost their nest. Behind it, the bean comes running. */
  protected async playStoryAnimation(): Promise<void> {
    const { spStory } = this;
    const { topic107_7, topic107_13, topic107_15 } = AudioClips.Instance;
    this.locked = true;
    spStory.node.active = true;
    sound(topic107_13);
    await playOnce(spStory, 'play_1');
    sound(topic107_7, topic107_15);
    await playOnce(spStory, 'play_2');
    await playOnce(spStory, 'play_3');
    void this.playMaskAnimation();
    await playOnce(spStory, 'play_4');
    spStory.node.active = false;
  }

  /** Everything turns white, and becomes the tree. */
  private async playMaskAnimation(): Promise<void> {
    const { maskNode } = this;
    Object.assign(maskNode, { active: true, opacity: 0 });
    await tween(maskNode).to(2, { opacity: 255 }).play();
    void this.playCharacterLoadAnimation();
    await tween(maskNode).to(1, { opacity: 0 }).play();
    maskNode.active = false;
  }

  protected async playCharacterLoadAnimation(): Promise<void> {
    const { spine } = this.tree.climber;
    const arriving = spine.play('load', { loop: false, on: { arrived: () => this.onArrived() } });
    spine.queue('loop_l');
    sound(AudioClips.Instance.topic107_4, AudioClips.Instance.topic107_14);
    await arriving.ended;
  }

  /** The bean stands at the tree, and looks around. */
  protected onArrived(): void {}
}
