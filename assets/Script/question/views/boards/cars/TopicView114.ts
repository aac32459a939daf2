import { type Figure, type Node, type Prefab, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import { TOPICTYPE } from '../../../../data/questions/topicTypes.ts';
import { MathUtils } from '../../../../data/tools/MathUtils.ts';
import { random } from '../../../../data/tools/random.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { AnswerCard } from '../../../frame/cells/AnswerCard.ts';
import { Blank } from '../../../frame/cells/Blank.ts';
import { carry } from '../../../frame/drag/carry.ts';
import type { Drag } from '../../../frame/drag/Drag.ts';
import { generous } from '../../../frame/drag/dropRules.ts';
import { TopicViewBaseGuideFullScreen } from '../../../frame/guide/TopicViewBaseGuideFullScreen.ts';
import { layRow } from '../../../frame/rows.ts';
import { shake } from '../../../frame/verdicts.ts';

const SIGNS = ['>', '<', '='];
/** A card is as small as its place while it is carried. */
const CARRIED = 0.6;
/** Beyond the edge of the road, and the seconds from one to the other. */
const AWAY = 760;
const DRIVE = 2;
const WIDEST = 690;
/** Seconds between two hints at the place that is next. */
const HINT = 5;

/** A sum lies on the road. Once its gaps are filled, a car drives over it. */
export class TopicView114 extends TopicViewBaseGuideFullScreen {
  override readonly hasBean = true;

  topicNodes!: Node;
  answerNodes!: Node;
  answerItemPfb!: Prefab;
  gbeanSp!: Figure;
  carSp!: Figure;

  readonly topicItems: Blank[] = [];
  readonly optionItems: AnswerCard[] = [];
  private answers: readonly string[] = [];
  private drag!: Drag;

  /** "3+?=5|1,2,4" with cards to choose from; "8-4?4" for a sign. */
  override updateTopicUI(): void {
    super.updateTopicUI();
    const { nativeTopic, answer, type } = this.config!;
    const [formula = '', cards, ...more] = nativeTopic.split('|');
    const values = type === TOPICTYPE.Topic115 ? SIGNS : (cards?.split(',') ?? []);
    this.answers = answer.split(',');
    const isSolvable = this.answers.every((each) => values.includes(each));
    if (more.length || !isSolvable || formula.split('?').length - 1 !== this.answers.length)
      throw new Error(`TopicView114->config error ${nativeTopic}`);
    this.locked = true;
    AudioController.Instance.stopEffect();
    this.gbeanSp.play('idle');
    this.initTopicItems(tokenize(formula));
    this.initAnswerItems(values);
    if (this.context === 'preview') this.gbeanSp.freeze('joy', 0.5);
    else void this.begin();
  }

  override getUserAnswer(): string[] {
    return [...this.answers];
  }

  override restoreUserAnswer(answers: string[]): void {
    this.answerNodes.active = false;
    for (const [i, blank] of this.topicItems.entries()) {
      if (answers[i] !== this.answers[i]) continue;
      blank.text = answers[i]!;
      blank.verdict = 'right';
    }
  }

  /** At the beginning of a level a car comes and brakes while the bean tells the goal. */
  override async playTargetAnimation(targetName: string, isFirstInit = false): Promise<void> {
    if (isFirstInit) void this.playOpeningSceneAnimation();
    await super.playTargetAnimation(targetName, isFirstInit);
  }

  private async playOpeningSceneAnimation(): Promise<void> {
    const { topic114Brake } = AudioClips.Instance;
    void this.run.wait(0.6).then(() => AudioController.Instance.playOneShot(topic114Brake));
    await this.drive(AWAY, 0, 'quadOut');
    this.carSp.play('stop');
  }

  private initTopicItems(tokens: readonly string[]): void {
    const { topicNodes: row, originalNumber_prefab, originalSymbol_prefab, playerNumber_prefab } = this;
    row.destroyAllChildren();
    const cells = { originalNumber_prefab, originalSymbol_prefab, playerNumber_prefab };
    const place = { currentTopic_node: row, totalWidth: WIDEST, sizeScale: 1, answerLen: 2 };
    const blanks = layRow(
      { ...cells, playerSymbol_prefab: null, ...place, topics: tokens },
      TOPICTYPE.Topic114,
    );
    this.topicItems.splice(0, Infinity, ...blanks.map((node) => node.getComponent(Blank)!));
  }

  private initAnswerItems(values: readonly string[]): void {
    const { answerNodes: tray, run } = this;
    tray.destroyAllChildren();
    this.optionItems.length = 0;
    for (const value of values) {
      const card = tray.addChild(this.answerItemPfb.instantiate()).getComponent(AnswerCard)!;
      card.data = value;
      card.node.scale = 0;
      void run.play(
        tween(card.node)
          .delay(random() / 2)
          .to(0.5, { scale: 1 }, 'backOut'),
      );
      this.optionItems.push(card);
    }
    this.drag = carry(
      this,
      this.optionItems.map(({ node }) => node),
      {
        touchClip: AudioClips.Instance.topic114Chick,
        rule: generous,
        scale: CARRIED,
        hoverScale: CARRIED,
        targets: () => this.open.map(({ node }) => node),
        onDrop: (thing, target) => {
          void this.playAnimation(thing.getComponent(AnswerCard)!, target.getComponent(Blank)!);
          return true;
        },
        onTap: (thing) => void this.send(thing.getComponent(AnswerCard)!),
      },
    );
  }

  private get open(): Blank[] {
    return this.topicItems.filter(({ verdict }) => verdict !== 'right');
  }

  private async begin(): Promise<void> {
    const { run, optionItems, answers } = this;
    // The car of the opening makes room.
    if (this.carSp.animation === 'stop') void this.drive(0, -AWAY, 'quadIn');
    else this.carSp.play('null');
    void AudioController.Instance.playEffect(AudioClips.Instance.topic114Show);
    await run.wait(1);
    await this.guideDrag(optionItems.find(({ data }) => data === answers[0])?.node, this.topicItems[0]!.node);
    this.locked = false;
    run.every(HINT, () => this.tipsAnimation());
  }

  /** The next place swells a little. */
  private tipsAnimation(): void {
    const [next] = this.open;
    if (next && !this.locked)
      void this.run.play(
        tween(next.node).to(0.5, { scale: 1.15 }, 'sineInOut').to(0.5, { scale: 1 }, 'sineInOut'),
      );
  }

  /** A tapped card goes to the first free place. */
  private async send(card: AnswerCard): Promise<void> {
    const [blank] = this.open;
    if (!blank) return;
    this.locked = true;
    await this.drag.send(card.node, blank.node.worldPosition, 0.4);
    await this.playAnimation(card, blank);
  }

  /** The place takes a right card for good; a wrong one comes back. */
  private async playAnimation(card: AnswerCard, blank: Blank): Promise<void> {
    const { run, gbeanSp } = this;
    const { topic114Right, topic114Wrong, topic109Wrong1, topic109Wrong2 } = AudioClips.Instance;
    const isRight = this.answers[this.topicItems.indexOf(blank)] === card.data;
    this.locked = true;
    // What is used up takes no touch.
    card.node.active = !isRight;
    card.node.opacity = 0;
    blank.text = card.data;
    blank.verdict = isRight ? 'right' : 'wrong';
    const clip = isRight ? topic114Right : Utils.getRandomItemOfArray([topic109Wrong1, topic109Wrong2])!;
    void AudioController.Instance.playEffect(clip);
    if (!isRight) void AudioController.Instance.playOneShot(topic114Wrong);
    gbeanSp.play(isRight ? 'joy' : 'droop', { loop: false });
    gbeanSp.queue('idle');
    if (!this.open.length) {
      await this.finish();
      return;
    }
    if (!isRight) shake(run, blank.node);
    await run.wait(0.5);
    this.locked = false;
    if (isRight) return;
    blank.clear();
    card.node.opacity = 255;
    void this.drag.home(card.node);
    this.report(false);
  }

  private async finish(): Promise<void> {
    this.tellSolved();
    await this.run.wait(0.5);
    await this.randomCarSkin();
    if (this.judgeIsLastTopic()) void AudioController.Instance.playEffect(AudioClips.Instance.topic114Go);
    this.report(true);
  }

  /** One of five vehicles takes the sum along. */
  private async randomCarSkin(): Promise<void> {
    const { topic114CourseJkc, topic114CourseTlj, topic114CourseLxc, topic114CourseCzc, topic114CourseJhc } =
      AudioClips.Instance;
    const clips = [
      topic114CourseJkc,
      topic114CourseTlj,
      topic114CourseLxc,
      topic114CourseCzc,
      topic114CourseJhc,
    ];
    const suit = MathUtils.getRandomNumber(1, 6);
    this.carSp.skin = `suit_${suit}`;
    void AudioController.Instance.playEffect(clips[suit - 1]!);
    const cells = [...this.topicNodes.children];
    const sweep = this.run.every(0, () => {
      const { x } = this.carSp.node.worldPosition;
      for (const cell of cells) if (cell.worldPosition.x > x) cell.active = false;
    });
    await this.drive(AWAY, -AWAY, 'linear');
    sweep.stop();
  }

  private async drive(from: number, to: number, ease: 'linear' | 'quadIn' | 'quadOut'): Promise<void> {
    const { carSp: car, run } = this;
    const seconds = (DRIVE * Math.abs(to - from)) / (2 * AWAY);
    car.node.x = from;
    car.play('play', { mix: 0 });
    await run.play(tween(car.node).to(seconds, { x: to }, ease));
  }
}
