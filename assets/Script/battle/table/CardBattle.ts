import {
  Align,
  type ClickEvent,
  Figure,
  type Label,
  Layout,
  type Node,
  type Prefab,
  playOnce,
  standStill,
  tween,
} from '#engine';
import { beginGame } from '../../app/playing.ts';
import { Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { tellAndLeave } from '../../app/popups/tellAndLeave.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PVPGame } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { PopupResPath } from '../../data/paths.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { isNetworkAsked } from '../../net/transport/networkCapture.ts';
import { Run } from '../../question/frame/Run.ts';
import type { KingBattleAI } from '../robot/KingBattleAI.ts';
import { BattleCard } from './BattleCard.ts';
import type { KingBattleTopicController } from './KingBattleTopicController.ts';

/** Why a round stands still. */
type Pause = 'start' | 'deal' | 'answer' | 'strike' | 'tickets' | 'network';

const START = 'Prefabs/PVP/SpineNode/StartFight';
/** Distance between the cards, by their number. */
const SPACING: Readonly<Record<number, number>> = { 3: 60, 4: 20 };
/** A strike whose end is never told is over after so many seconds. */
const LONGEST_STRIKE = 5;

/**
 * Two sides, one question after the other, and an answer on each card. Who is right first strikes the other; who misses
 * twice is struck. What the strikes are, and when it is over, is up to the battle.
 */
export abstract class CardBattle extends PopupBaseView {
  /** Keeps taps from the cards. */
  Mask_node!: Node;
  card_nodes!: readonly Node[];
  countDown_label_list!: readonly Label[];
  /** The row of cards. */
  AnswerChoose!: Node;

  readonly AIName = 'AI';
  readonly PlayerName = 'Player';
  /** Seconds for a question, and those that are left. */
  CountDown = 10;
  curCountDown = 0;
  ThunderAttackValue = 10;
  /** The battle hasn't begun, or is over. */
  gameEnd = true;
  /** Misses in this round. */
  AIContinuousErrorCount = 0;
  PlayerContinuousErrorCount = 0;
  /** By card. */
  answers: string[] = [];
  playerAnswerIdx = 0;
  PlayerCorrectNum = 0;
  PlayerErrorNum = 0;

  /** Somebody has won: nothing counts any more. */
  protected isOver = false;
  /** Owns all that is under way for the present question; it ends with the round. */
  protected round!: Run;
  private readonly pauses = new Set<Pause>(['start']);
  /** The child's card is being judged. */
  private isJudging = false;
  /** Where the row of cards lies. */
  private rowY: number | undefined;

  abstract readonly topics: KingBattleTopicController;
  protected abstract get robot(): KingBattleAI | null;
  /** Seconds from a thunder to the next round. */
  protected abstract readonly thunderTime: number;
  protected abstract readonly exitQuestion: string;

  abstract AIConfirmAnswer(isCorrect: boolean): void;
  abstract PlayerConfirmAnswer(isCorrect: boolean): void;
  /** Time is up: thunder on both. */
  abstract bothAttacked(): void;
  /** Nobody can fight on: names the winner. */
  protected abstract winner(): string | null;
  abstract gameOver(winner: string): void;

  /** The clock stands still. */
  get pause(): boolean {
    return this.pauses.size > 0;
  }

  /** Somebody has won, though the last blow may still have to be shown. */
  protected get isDecided(): boolean {
    return this.isOver || (!this.gameEnd && !!this.winner());
  }

  get clickLock(): boolean {
    return this.pause || this.isJudging;
  }

  protected override onLoad(): void {
    super.onLoad();
    beginGame(this);
    this.round = new Run(this.node);
    eventCenter.on(PVPGame.KingBattle.ConfirmAnswer, this.onAnswer, this);
    eventCenter.on('NetworkQuestion', this.standBehindQuestion, this);
    this.standBehindQuestion(isNetworkAsked());
  }

  private standBehindQuestion(isOpen: boolean): void {
    if (isOpen) this.gamePause('network');
    else this.gameResume('network');
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  private onAnswer(name: string, isCorrect: boolean): void {
    if (this.gameEnd) return;
    if (name === this.AIName) this.AIConfirmAnswer(isCorrect);
    if (name !== this.PlayerName) return;
    this.isJudging = false;
    // The other side was right while a wrong card was shaking its head.
    if (!this.pauses.has('strike')) this.PlayerConfirmAnswer(isCorrect);
  }

  /** Opens the battle; false when there is nothing to open it with. */
  async startFightSpine(): Promise<boolean> {
    const prefab = await this.resLoader.load<Prefab>(START);
    if (!prefab) return false;
    const banner = this.node.addChild(prefab.instantiate());
    void playOnce(banner.getComponentInChildren(Figure), 'animation').then(() => banner.destroy());
    return true;
  }

  // ---- cards

  /** Lays out the answers of the present question in a new order. */
  initRandomAnswer(): void {
    const { topicAnswer, wrongAnswers } = this.topics;
    this.answers = [topicAnswer, ...wrongAnswers.split(',')].slice(0, this.card_nodes.length);
    const layout = this.AnswerChoose.getComponent(Layout)!;
    layout.spacingX = SPACING[this.answers.length] ?? layout.spacingX;
    this.randomSortArray(this.answers);
  }

  randomSortArray(list: string[]): void {
    for (let i = list.length - 1; i >= 0; i--) {
      const j = Math.floor(CommonTools.Instance.MathRandom() * (i + 1));
      [list[i], list[j]] = [list[j]!, list[i]!];
    }
  }

  /** Turns the cards over, each at a moment of its own; after a second all lie there. */
  async rotateCardAnim(): Promise<void> {
    for (const node of this.card_nodes) node.active = false;
    const turning = this.answers.map((answer, i) => this.card(i).turn(this.round, answer));
    this.AnswerChoose.getComponent(Layout)!.updateLayout();
    this.AnswerChoose.getComponent(Align)?.updateAlignment();
    this.topics.topicShow();
    await Promise.all(turning);
  }

  /** The row drops out of sight, and comes back with the next answers. */
  async cardShowAnim(next: () => void): Promise<void> {
    const { round, AnswerChoose: row } = this;
    this.rowY ??= row.y;
    const y = this.rowY;
    const depth = CommonTools.Instance.randomNum(300, 600);
    await round.play(tween(row).to(0.3, { y: y - depth }, 'sineIn'));
    next();
    void round.play(tween(row).to(0.7, { y }, 'sineOut'));
    await this.rotateCardAnim();
  }

  playCardsAnimation(how: 'crack' | 'smash'): void {
    for (const i of this.answers.keys())
      void this.round.wait(CommonTools.Instance.MathRandom() * 0.2).then(() => this.card(i)[how]());
  }

  protected card(i: number): BattleCard {
    return this.card_nodes[i]!.getComponent(BattleCard)!;
  }

  @hookCheckPoint
  cardClick(_event: ClickEvent, idx: string): void {
    const card = this.card(Number(idx));
    if (this.clickLock || this.gameEnd || !card.isOpen) return;
    const { clickNumber, pve_answer_right, pve_answer_wrong } = AudioClips.Instance;
    void AudioController.Instance.playEffect(clickNumber);
    console.log('触发了卡片点击事件·······', idx);
    this.isJudging = true;
    this.playerAnswerIdx = Number(idx);
    const isRight = this.topics.chooseAnswer(this.answers[this.playerAnswerIdx]!);
    const isLast = this.PlayerContinuousErrorCount > 0;
    if (isRight || isLast) this.gamePause('answer');
    void AudioController.Instance.playOneShot(isRight ? pve_answer_right : pve_answer_wrong);
    if (isRight) card.celebrate();
    else this.playCardsAnimation(isLast ? 'smash' : 'crack');
  }

  // ---- rounds

  /** Both sides may answer from now on. */
  protected begin(): void {
    this.gameEnd = false;
    this.gameResume('start');
    this.robot?.AIActive();
  }

  /** Who answered last has decided the round: their strike is carried out, and the next question comes. */
  protected async decide(strike: () => Promise<unknown>): Promise<void> {
    this.gamePause('strike');
    const { round } = this;
    // A battle that was left hears the next one's strikes, and decides nothing any more.
    await round.until(Promise.race([strike(), round.wait(LONGEST_STRIKE)]));
    await this.nextRound();
  }

  async nextRound(): Promise<void> {
    if (this.gameEnd) return;
    const winner = this.winner();
    if (winner) return this.gameOver(winner);
    this.round.end();
    this.round = new Run(this.node);
    this.gamePause('deal');
    this.resetData();
    this.robot?.updateCurData();
    this.topics.topicHide(() => {});
    await this.cardShowAnim(() => {
      this.topics.gotoNextTopic();
      this.initRandomAnswer();
    });
    this.isJudging = false;
    this.gameResume('answer', 'strike', 'deal');
  }

  resetData(): void {
    this.curCountDown = this.CountDown;
    this.AIContinuousErrorCount = 0;
    this.PlayerContinuousErrorCount = 0;
    this.showCountDown();
  }

  @hookCheckPoint
  gamePause(reason: Pause): void {
    this.pauses.add(reason);
    this.followPauses();
  }

  @hookCheckPoint
  gameResume(...reasons: Pause[]): void {
    for (const reason of reasons) this.pauses.delete(reason);
    this.followPauses();
  }

  private followPauses(): void {
    this.Mask_node.active = this.pause || this.isOver;
    if (this.robot) this.robot.isActive = !this.pause && !this.gameEnd;
  }

  protected override update(dt: number): void {
    if (this.gameEnd || this.pause) return;
    this.curCountDown = Math.max(0, this.curCountDown - dt);
    this.countTime(dt);
    this.showCountDown();
    if (this.curCountDown > 0) return;
    void this.decide(() => {
      this.bothAttacked();
      return this.round.wait(this.thunderTime);
    });
  }

  /** Adds to the battle's running time. */
  protected abstract countTime(dt: number): void;

  private showCountDown(): void {
    const text = `${Math.ceil(this.curCountDown)}S`;
    for (const label of this.countDown_label_list) if (label.text !== text) label.text = text;
  }

  /** Stops everything for good. */
  protected end(): void {
    this.isOver = true;
    this.gameEnd = true;
    if (this.robot) this.robot.gameEnd = true;
    this.followPauses();
  }

  /** For a battle that can't begin. Behind the question whether to leave it waits for its turn. */
  protected async apologize(message: string): Promise<void> {
    await this.wait(0);
    tellAndLeave(message, () => this.isValid && this.close(), { title: '提示' });
  }

  /** All stands still behind the question whether to leave, and then goes on where it was. */
  protected askToLeave(onShow: () => void, onChoice: (text: string) => void): void {
    if (this.isDecided) return;
    PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) => {
      // The battle may have ended while the dialog was fetched.
      if (!dialog || this.isDecided || !this.isValid) return dialog?.close();
      standStill(this.node, true);
      onShow();
      const answer = (text: string, then: () => void) => () => {
        onChoice(text);
        dialog.close();
        then();
      };
      dialog
        .setIp(DialogIp.MungNormal)
        .setTitle('提示')
        .setMessage(this.exitQuestion)
        .setNegativeButton(
          '退出',
          answer('退出', () => this.close()),
        )
        .setPositiveButton(
          '继续游戏',
          answer('继续游戏', () => standStill(this.node, false)),
        );
    });
  }
}
