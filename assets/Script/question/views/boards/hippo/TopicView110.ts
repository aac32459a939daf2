/*
 * Shows two groups in frames and has the child answer with a leaf that carries a sign or a number.
 * updateTopicUI reads the question into asked, lays out boards and frames, and then either freezes
 * a preview or runs open, which plays the entry, lays the leaves and unlocks. Answers come in
 * through release, which locks the view and hands over to miss or feed. miss unlocks after two
 * seconds; feed stays locked and reports at its end, so the next question's open is what unlocks
 * again.
 */
import type { Figure, Label, Node, Prefab, Touch } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import { MathUtils } from '../../../../data/tools/MathUtils.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { isTap } from '../../../frame/drag/isTap.ts';
import { TopicViewBaseGuideFullScreen } from '../../../frame/guide/TopicViewBaseGuideFullScreen.ts';
import { SceneFit } from '../../../frame/level/SceneFit.ts';
import { fromBelow, type Standing } from '../../../frame/pictures/groups.ts';
import { FruitItem110 } from './FruitItem110.ts';
import { Option110 } from './Option110.ts';
import { type QuestionBoard110, QuestionBoardState } from './QuestionBoard110.ts';
import { type Comparison, readComparison, signBetween } from './readComparison.ts';

const SIGNS = ['>', '=', '<'];
const NUMBERS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10'];
const VEGETABLES = ['baicai', 'boluo', 'nangua', 'qiezi', 'xigua'];
/** Height of a frame's inside. */
const FRAME = 530;
/** Of a fruit. */
const SIZE = 76;
/** Where scattered fruit lies: near enough to be counted, and never touching. */
const SPOTS = [
  [-58.753, 178.921],
  [67.692, 155.443],
  [-50.536, 12.037],
  [-11.138, 106.65],
  [74.955, 32.551],
  [12.914, -62.467],
  [-64.327, -106.615],
  [60.776, -127.693],
  [37.975, -216.358],
  [-48.903, -188.215],
].map(([x, y]) => ({ x: x!, y: y! }));
/** Height that they take. */
const SCATTERED = 500;
/** Seconds from the right answer to the next question; the last one of a level ends with a dance. */
const FEAST = { usual: 3, last: 4 };

/** A hippo brings two frames. Who knows which one holds more, or how much one holds, gets them eaten. */
export class TopicView110 extends TopicViewBaseGuideFullScreen {
  optionPfb!: Prefab;
  optionsNode!: Node;
  /** Between the frames, for a sign; below each frame for its number. */
  questionBoard110!: QuestionBoard110;
  questionBoard112_left!: QuestionBoard110;
  questionBoard112_right!: QuestionBoard110;
  fruitItem110!: Prefab;
  masterSp!: Figure;
  frameLeft!: Figure;
  frameRight!: Figure;
  wrong_effect!: Figure;
  right_effect!: Figure;
  /** What lies in the left and the right frame. */
  containers: Node[] = [];
  leftLabel!: Label;
  rightLabel!: Label;
  left119Label!: Label;
  right119Label!: Label;
  /** The sign between two groups whose number is asked. */
  operator!: Label;

  private asked!: Comparison;
  /**
   * The boards of the current question from left to right: one for a sign, two for a number. Saved
   * answers are matched to them by index, so a given number takes up an entry as well.
   */
  private _questionBoardList: QuestionBoard110[] = [];
  private _options: Option110[] = [];
  private _fruitList: FruitItem110[] = [];
  /**
   * Stays false after the first entry, so later questions skip the hippo's arrival.
   */
  private _firstIn = true;
  private _wrong_effect_random = false;

  /** It has yet to come up with what it brings. */
  override initialTopicViewUI(): void {
    this.masterSp.freeze('loop_1', 0);
    for (const dish of this.masterSp.node.children) dish.active = false;
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { nativeTopic, answer, type } = this.config!;
    this.asked = readComparison(type, nativeTopic, answer);
    // Set before anything is built and released at the end of open. A preview never gets there and
    // so takes no touches.
    this.locked = true;
    AudioController.Instance.stopEffect();
    this.operator.node.active = false;
    this.layBoards(answer);
    this.fillFrames();
    if (this.context === 'preview') this.preview();
    else void this.open();
  }

  override adaptUi(): void {
    super.adaptUi();
    // The columns depend on the device, so a new layout places the leaves again. Before the first
    // leaves exist the list is empty and nothing is moved.
    this.placeOptions();
  }

  override getUserAnswer(): string[] {
    return this._questionBoardList.map((board) => board.getString());
  }

  override restoreUserAnswer(answers: string[]): void {
    for (const [i, board] of this._questionBoardList.entries()) board.setAnswerString(answers[i] ?? '');
  }

  /** The hippo's paws lie beside a sign that it brings, or on the frames. */
  private get pose(): string {
    return this.asked.hasNumerals || this.asked.asks !== 'sign' ? '' : '_2';
  }

  private get frames(): Figure[] {
    return [this.frameLeft, this.frameRight];
  }

  private layBoards(answer: string): void {
    const { asks, left, right } = this.asked;
    const { questionBoard110: sign, questionBoard112_left, questionBoard112_right } = this;
    // All three are reset and hidden, also the ones this question doesn't use, so none stays
    // behind from a question of the other kind.
    for (const board of [sign, questionBoard112_left, questionBoard112_right]) board.init(answer);
    this._questionBoardList = asks === 'sign' ? [sign] : [questionBoard112_left, questionBoard112_right];
    if (asks === 'sign') return;
    // If the left number is asked and the right group has 5, the right board shows 5 and the left
    // one stays open.
    const [given, count] = asks === 'left' ? [questionBoard112_right, right] : [questionBoard112_left, left];
    // This state makes isAnswered true, which is how release and initGuide pass over the given
    // number and find the open board.
    given.setState(QuestionBoardState.Complete);
    given.setString(`${count}`);
    given.targetOption.initOptionColor();
    this.operator.text = signBetween(left, right);
  }

  private fillFrames(): void {
    const { left, right, hasFruit, hasNumerals } = this.asked;
    const skin = hasFruit ? 'shui' : Utils.getRandomItemOfArray(VEGETABLES)!;
    for (const frame of this.frames) frame.skin = skin;
    for (const [i, count] of [left, right].entries()) {
      const numeral = [this.leftLabel, this.rightLabel][i]!;
      // Both pairs of labels are written each time, with an empty text where they aren't wanted,
      // since the labels outlive the question.
      numeral.text = hasNumerals ? `${count}` : '';
      [this.left119Label, this.right119Label][i]!.text = hasFruit ? '' : `${count}`;
      this.containers[i]!.destroyAllChildren();
    }
    // Both sides end up in one list, so a bite or a miss reaches all the fruit. Without fruit the
    // list is empty and those loops do nothing.
    this._fruitList = hasFruit ? [left, right].flatMap((count, i) => this.creatFruit(count, i)) : [];
  }

  private creatFruit(count: number, side: number): FruitItem110[] {
    const container = this.containers[side]!;
    // Drawn once for each side, so the fruit within a frame look alike.
    const skin = MathUtils.getRandomNumber(1, 7);
    const { size, places } = this.standing(count);
    // Lifts the group by half of the height it gives up: with 430 of 530 left for fruit it moves
    // up by 50, and with the full height it stays at 0.
    container.y = (FRAME - this.roomForFruit) / 2;
    return places.map((place) => {
      const node = container.addChild(this.fruitItem110.instantiate());
      node.setPosition(place.x, place.y).scale = size / SIZE;
      const fruit = node.getComponent(FruitItem110)!;
      if (fruit.setRandomSkin(skin) && this.context !== 'preview')
        void AudioController.Instance.playEffect(AudioClips.Instance.topic110Fruit);
      return fruit;
    });
  }

  private standing(count: number): Standing {
    const { left, right, isScattered } = this.asked;
    if (isScattered) {
      // Size and height shrink together, the sideways places do not. A room of 430 gives 0.86, so
      // fruit of 76 become about 65; a room of 530 would give more than 1 and is capped.
      const part = Math.min(1, this.roomForFruit / SCATTERED);
      const places = Utils.getRandomItemsOfArray2(SPOTS, count).map(({ x, y }) => ({ x, y: y * part }));
      return { size: SIZE * part, places };
    }
    // The larger of the two counts is passed for both sides, so both groups are laid out with the
    // same upper number.
    return fromBelow(count, { width: 180, height: this.roomForFruit }, Math.max(left, right));
  }

  /** Below it may lie a number. */
  private get roomForFruit(): number {
    const { hasNumerals, asks } = this.asked;
    // Numerals are asked about first: with them the room is 430, whether a sign or a number is
    // wanted.
    return hasNumerals ? 430 : asks === 'sign' ? FRAME : 420;
  }

  /** The hippo comes up once. It brings the frames, then the answers, and the child has its turn. */
  private async open(): Promise<void> {
    const { run, masterSp: hippo, pose } = this;
    void AudioController.Instance.playEffect(AudioClips.Instance.topic110HeMaShow);
    const dishes = [...hippo.node.children];
    // It still holds them up from the last question.
    for (const dish of dishes) dish.active = false;
    for (const frame of this.frames) frame.play('loop', { mix: 0 });
    if (this._firstIn) await run.playFigure(hippo, `loop_1${pose}`);
    this._firstIn = false;
    // Started but not awaited yet, because the dishes have to appear while it runs. The boards
    // come up on the animation's own event.
    const isUp = run.playFigure(hippo, `question_in${pose}`, {
      on: { character_in: () => this.showBoards() },
    });
    // The dishes are shown only after the new animation has had a moment to take over from the old
    // pose.
    await run.wait(0.1);
    for (const dish of dishes) dish.active = true;
    await isUp;
    hippo.play(`loop_2${pose}`);
    // The leaves come before the guide, which looks for the right one among them. Unlocking is
    // last, so a touch during the entry has no effect.
    this.initOptions();
    this.initGuide();
    this.locked = false;
  }

  private showBoards(): void {
    this.operator.node.active = this.asked.asks !== 'sign';
    for (const board of this._questionBoardList) board.showTargetOption();
    void AudioController.Instance.playEffect(AudioClips.Instance.topic110PaoPao);
  }

  private preview(): void {
    // No leaves lie beside the frames.
    this.masterSp.node.parent!.getComponent(SceneFit)!.onPad = {};
    this.masterSp.freeze(`loop_2${this.pose}`, 0);
    for (const frame of this.frames) frame.freeze('loop', 0);
    for (const { fruit } of this._fruitList) fruit.freeze('loop_0', 0);
    this.operator.node.active = this.asked.asks !== 'sign';
    // Only made visible: showTargetOption would start the pop-up at scale 0, which is no use in a
    // still picture.
    for (const { node } of this._questionBoardList) node.active = true;
  }

  /** The leaves stay for all questions that are answered with the same ones. */
  private initOptions(): void {
    const { optionsNode, optionPfb } = this;
    const values = this.asked.asks === 'sign' ? SIGNS : NUMBERS;
    // Leaves are added but never removed. After a number question a sign question finds ten, uses
    // three and switches seven off.
    while (optionsNode.children.length < values.length) this.addOption(optionsNode, optionPfb);
    for (const [i, node] of optionsNode.children.entries()) node.active = i < values.length;
    this._options = values.map((value, i) => {
      const option = optionsNode.children[i]!.getComponentInChildren(Option110)!;
      // Compared before init overwrites the old value. A leaf that keeps its value stays where it
      // is, and one with a new value pops up.
      const isNew = option.num !== value;
      option.init(value);
      option.initOptionColor();
      // Has to follow init, which stops the leaf's tweens and sets its scale back to 1.
      if (isNew) option.comeIn();
      return option;
    });
    this.placeOptions();
  }

  private placeOptions(): void {
    const { length } = this._options;
    const isMany = length > 3;
    const [gap, scale] = isMany ? [5, 0.6] : [90, 1];
    // On tablets they lie beside the frames, which are the larger for it.
    const isPad = CommonTools.Instance.getIsPad();
    // Ten numbers make two columns of five on a tablet and five columns of two elsewhere. Three
    // signs make one column or one row.
    const columns = isPad ? (isMany ? 2 : 1) : Math.min(length, 5);
    const rows = Math.ceil(length / columns);
    for (const [i, option] of this._options.entries()) {
      // The outer node is placed and scaled. Popping up and pressing scale the option's own node,
      // so they don't disturb the layout.
      const node = option.node.parent!;
      node.scale = scale;
      // Counted from the middle: five columns get the factors -2 to 2, and two rows get 0.5 and
      // -0.5, with the first row on top.
      node.setPosition(
        ((i % columns) - (columns - 1) / 2) * (node.width * 0.6 + gap),
        ((rows - 1) / 2 - Math.floor(i / columns)) * (node.height * 0.6 + (isPad ? gap : 10)),
      );
    }
  }

  private addOption(tray: Node, prefab: Prefab): void {
    const node = tray.addChild(prefab.instantiate());
    const option = node.getComponentInChildren(Option110)!;
    // Added once for each leaf. The handlers hold the option and not its value, so a reused leaf
    // answers with what it carries now.
    node.on('touch-start', () => this.press(option), this);
    for (const end of ['touch-end', 'touch-cancel'])
      node.on(end, (touch: Touch) => this.release(option, touch), this);
  }

  private initGuide(): void {
    // With no open board there is no matching leaf either, and the guide is given an undefined
    // target.
    const open = this._questionBoardList.find((board) => !board.isAnswered());
    const option = this._options.find(({ num }) => open?.match(num));
    void this.guide.show([option?.node.parent]);
  }

  private press(option: Option110): void {
    if (this.locked) return;
    this.guide.next();
    option.node.scale = 0.92;
  }

  /** A leaf is tapped, or pressed and let go over the place for its answer; it stays on the water itself. */
  private release(option: Option110, touch: Touch): void {
    // Done before the lock is checked, so a leaf that was pressed never stays small when its touch
    // ends without counting.
    option.node.scale = 1;
    if (this.locked || !['lifted', 'outside'].includes(touch.ending ?? '')) return;
    const board = this._questionBoardList.find((each) => !each.isAnswered());
    if (!board || !(isTap(touch) || board.node.containsWorldPoint(touch.x, touch.y))) return;
    // Locked before either branch begins, so a second leaf can't answer during the animations.
    this.locked = true;
    AudioController.Instance.stopEffect();
    option.playClickAnimation();
    if (board.match(option.num)) void this.feed(board, option);
    else void this.miss(board, option);
  }

  /** The hippo snaps at the air; then the child may try again. */
  private async miss(board: QuestionBoard110, { num }: Option110): Promise<void> {
    const { run, masterSp: hippo, pose, wrong_effect: splash } = this;
    this.report(false);
    void AudioController.Instance.playEffect(AudioClips.Instance.topic110Wrong);
    for (const frame of this.frames) {
      frame.play('wrong', { loop: false });
      frame.queue('loop');
    }
    for (const fruit of this._fruitList) fruit.playWrong();
    // Runs on the animation's event and changes the flag each time, so the two splashes take
    // turns, beginning with play_2.
    const squirt = () => {
      splash.play(this._wrong_effect_random ? 'play_1' : 'play_2', { loop: false });
      splash.queue('null');
      this._wrong_effect_random = !this._wrong_effect_random;
    };
    hippo.play(`wrong${pose}`, { loop: false, on: { wrong: squirt } });
    hippo.queue(`loop_2${pose}`);
    board.setString(num);
    // Not awaited: the wrong answer shakes in the board and gives way to the question mark, while
    // the two seconds until unlocking run on their own.
    void board.targetOption.playWrongAnimation(run, pose ? 'y' : 'x').then(() => board.setString('?'));
    await run.wait(2);
    this.locked = false;
  }

  /** The hippo turns to the frame with more, or to both, and eats everything. */
  private async feed(board: QuestionBoard110, { num }: Option110): Promise<void> {
    const { run, masterSp: hippo } = this;
    const isLast = this.judgeIsLastTopic();
    this.tellSolved();
    void AudioController.Instance.playEffect(AudioClips.Instance.topic110Right);
    // From here on the board matches nothing more, but keeps its frame, which only a given number
    // lacks.
    board.setState(QuestionBoardState.Answered);
    board.setString(num);
    board.targetOption.playRightAnimation();
    for (const fruit of this._fruitList) fruit.playRight();
    if (isLast) for (const each of this._options) each.playRightOutAnimation();
    // The answer's animation takes 0.2 + 0.2 + 0.1 + 0.2 = 0.7 seconds, so it has ended before the
    // boards are hidden.
    await run.wait(0.8);

    for (const each of this._questionBoardList) each.hideTargetOption();
    this.operator.node.active = false;
    for (const label of [this.leftLabel, this.rightLabel]) label.text = '';
    // The fruit disappear when the bite reaches its eat event, not when it starts.
    hippo.play(this.biteFor(num, board), { loop: false, on: { eat: () => this.swallow() } });
    hippo.queue(isLast ? 'win' : `loop_2${this.pose}`);
    for (const frame of this.frames) {
      frame.play('right', { loop: false });
      frame.queue('out', { loop: false });
    }
    // The 0.8 seconds already waited are taken off, so the report comes 3 seconds after the right
    // answer, or 4 after the last one.
    await run.wait((isLast ? FEAST.last : FEAST.usual) - 0.8);
    this.report(true);
  }

  private biteFor(value: string, board: QuestionBoard110): string {
    const { asks, left, right } = this.asked;
    // A number is never the equals sign, so for number questions the two counts decide: 4 and 4
    // make the hippo eat from both.
    if (value === '=' || (asks !== 'sign' && left === right)) return 'right_equal';
    return value === '<' || board === this.questionBoard112_right ? 'right_less' : 'right_greater';
  }

  private swallow(): void {
    const { topic110ShipEat1, topic110ShipEat2, topic110ShipEat3 } = AudioClips.Instance;
    // Without mixing the fruit are gone at once. The counts written on the frames go with them,
    // while the numerals were already cleared in feed.
    for (const fruit of this._fruitList) fruit.playNull();
    for (const label of [this.left119Label, this.right119Label]) label.text = '';
    for (const frame of this.frames) frame.play('null', { mix: 0 });
    this.right_effect.play('play', { loop: false });
    this.right_effect.queue('null');
    const bite = Utils.getRandomItemOfArray([topic110ShipEat1, topic110ShipEat2, topic110ShipEat3])!;
    void AudioController.Instance.playEffect(bite);
  }
}
