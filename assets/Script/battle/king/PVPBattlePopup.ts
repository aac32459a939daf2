import type { Node, Prefab } from '#engine';
import { openResult } from '../../app/popups/openResult.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PopupResPath } from '../../data/paths.ts';
import { registered } from '../../data/services.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { ignoreMultiClick } from '../../data/tools/decorators.ts';
import { tumi } from '../../net/tumi.ts';
import { TaskName } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { noTicketsLeft } from '../noTicketsLeft.ts';
import { PVPGameManager } from '../PVPGameManager.ts';
import { opponentHead } from '../pictures.ts';
import { PVPTopicCreateManager } from '../questions/PVPTopicCreateManager.ts';
import { rankTag, seen, tapped } from '../reports.ts';
import type { KingBattleAI } from '../robot/KingBattleAI.ts';
import { KingBattleDataConfig } from '../robot/KingBattleDataConfig.ts';
import { CardBattle } from '../table/CardBattle.ts';
import type { KingBattleTopicController } from '../table/KingBattleTopicController.ts';
import { Fireball } from './Fireball.ts';
import { COVERED, type PVPBattleResultPopup, payTicket } from './PVPBattleResultPopup.ts';
import { PVPKing } from './PVPKing.ts';
import { type BattleOutcome, RankView } from './RankView.ts';

const FIREBALL = 'Prefabs/PVP/SpineNode/PVPFireball';
const RANK_VIEW = {
  victory: 'Prefabs/PVP/ResultView/View_victory01',
  defeat: 'Prefabs/PVP/ResultView/View_defeat01',
};
const SCREEN = '王者对战正式对战';
const EXIT_DIALOG = '正式对战返回挽留弹窗';
/** Damage of a fireball while `TestDamage` is on. */
const TEST_DAMAGE = 100;
/** Health that a bar loses in a frame. */
const DRAIN = 0.5;
/** Seconds from the throw to the fireball, and from a thunder to its damage. */
const THROW = 0.8;
const THUNDER = 0.3;
/** Seconds from the start to the first cards, and from a king's fall to the child's rank and to the figures. */
const OPENING = 0.5;
const RANK = 3;
const RESULT = 5;
/** Seconds between two thoughts of the opponent. */
const THOUGHTS = [3.2, 5.5] as const;

/** The king battle: whoever answers first throws a fireball at the other king, until one of them falls. */
export class PVPBattlePopup extends CardBattle {
  /** For the debug panel: two fireballs are enough. */
  static TestDamage = false;

  AIComponent!: KingBattleAI;
  topicControllerComponent!: KingBattleTopicController;
  kings_node!: Node;
  redKing_prefab!: Prefab;
  blueKing_prefab!: Prefab;

  KingAttackValue = 0;
  KingBloodValue = 0;
  /** Health as it is, and as the bars show it yet. */
  AICurBloodValue = 0;
  PlayerCurBloodValue = 0;
  AIShowBloodValue = 0;
  PlayerShowBloodValue = 0;
  /** Right answers, lost rounds, and rounds that the other side won by answering first. */
  AICorrectNum = 0;
  AIErrorNum = 0;
  AIRobbedNum = 0;
  PlayerRobbedNum = 0;
  /** Running seconds. */
  curTime = 0;
  hasTicketsLeft = true;

  protected readonly thunderTime = 0.5;
  protected readonly exitQuestion = '确定要退出王者对战吗？';
  /** Seconds until the opponent is seen thinking. */
  private untilThought = 1;
  private fireball: Prefab | null = null;
  private kings!: { red: PVPKing; blue: PVPKing };

  /** The opponent's king. */
  get RedKing(): PVPKing {
    return this.kings.red;
  }

  /** The child's. */
  get BlueKing(): PVPKing {
    return this.kings.blue;
  }

  get topics(): KingBattleTopicController {
    return this.topicControllerComponent;
  }

  protected get robot(): KingBattleAI {
    return this.AIComponent;
  }

  protected override onLoad(): void {
    super.onLoad();
    CommonTools.Instance.Log_playerLocation('PVPBattlePopup场景onLoad');
    const config = this.getComponent(KingBattleDataConfig)!;
    this.KingAttackValue = PVPBattlePopup.TestDamage ? TEST_DAMAGE : config.KingAttackValue;
    this.KingBloodValue = config.KingBloodValue;
    this.CountDown = config.CountDown;
    this.ThunderAttackValue = config.ThunderAttackValue;
    this.AIComponent.init(this.AIName, config.AICorrectRate, config.AIAnswerSpeed, config.AIRandomValue);
  }

  protected override async start(): Promise<void> {
    CommonTools.Instance.Log_playerLocation('PVPBattlePopup场景start');
    seen('王者对战_答题对战页');
    void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.gamepve_bgm_1);
    void this.startFightSpine();
    this.createKing();
    const prepared = Promise.all([
      this.resLoader.load<Prefab>(FIREBALL),
      PVPTopicCreateManager.Instance.load(),
    ]);
    const [[fireball]] = await Promise.all([this.round.until(prepared), this.round.wait(OPENING)]);
    this.fireball = fireball;
    // Behind the question whether to leave, a new question would take the finger from its buttons.
    await this.round.wait(0);
    this.topics.init();
    if (!this.topics.topicAnswer) return this.apologize('王者对战，获取数据失败，请稍后再试');
    this.initRandomAnswer();
    void this.rotateCardAnim();
    this.begin();
    void AudioController.Instance.playOneShot(AudioClips.Instance.game_in);
    this.fetchEnd();
    await this.checkLeftTicket();
  }

  /** The network may have gone when somebody has won. */
  private fetchEnd(): void {
    const views = UserCenter.Instance.isUserLogin() ? Object.values(RANK_VIEW) : [];
    for (const path of [...views, opponentHead()]) void this.resLoader.load(path);
    void PopupManager.Instance.LoadCache(PopupResPath.PVPBattleResultPopup);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    console.log('PVPBattlePopup场景onDestroy');
  }

  createKing(): void {
    const make = (prefab: Prefab) => this.kings_node.addChild(prefab.instantiate()).getComponent(PVPKing)!;
    this.kings = { red: make(this.redKing_prefab), blue: make(this.blueKing_prefab) };
    const { ucId, _isUserJoined } = UserCenter.Instance.userModel;
    if (ucId && _isUserJoined) this.BlueKing.Name_label.text = ucId;
    this.RedKing.Name_label.text = PVPGameManager.Instance.AIName;
    this.AICurBloodValue = this.AIShowBloodValue = this.KingBloodValue;
    this.PlayerCurBloodValue = this.PlayerShowBloodValue = this.KingBloodValue;
    for (const king of [this.RedKing, this.BlueKing])
      king.showHealth(this.KingBloodValue, this.KingBloodValue);
    this.resetData();
  }

  async checkLeftTicket(): Promise<void> {
    this.hasTicketsLeft = (await PVPGameManager.Instance.getLeftTickets()) > 0;
    if (this.hasTicketsLeft || !this.isValid) return;
    this.gamePause('tickets');
    // Behind the question whether to leave it waits for its turn.
    await this.wait(0);
    noTicketsLeft(() => this.close());
  }

  // ---- answers

  override AIConfirmAnswer(isCorrect: boolean): void {
    if (isCorrect) {
      this.AICorrectNum++;
      this.PlayerRobbedNum++;
      void this.decide(() => this.AIAttack());
    } else if (++this.AIContinuousErrorCount === 1) this.RedKing.weather.gather();
    else {
      this.AIErrorNum++;
      this.RedKing.weather.release();
      void this.decide(() => this.AIThunder());
    }
  }

  override PlayerConfirmAnswer(isCorrect: boolean): void {
    if (isCorrect) {
      this.PlayerCorrectNum++;
      this.AIRobbedNum++;
      void this.decide(() => this.PlayerAttack());
    } else if (++this.PlayerContinuousErrorCount > 1) {
      this.PlayerErrorNum++;
      void this.decide(() => this.PlayerThunder());
    }
  }

  override bothAttacked(): Promise<void> {
    this.PlayerErrorNum++;
    this.AIErrorNum++;
    void this.PlayerThunder();
    return this.AIThunder();
  }

  override nextRound(): Promise<void> {
    this.RedKing.weather.clear();
    return super.nextRound();
  }

  // ---- strikes

  AIAttack(): Promise<void> {
    return this.throwFireball(this.RedKing, this.BlueKing, () => this.PlayerAttacked(this.KingAttackValue));
  }

  PlayerAttack(): Promise<void> {
    return this.throwFireball(this.BlueKing, this.RedKing, () => this.AIAttacked(this.KingAttackValue));
  }

  AIThunder(): Promise<void> {
    return this.thunder(this.RedKing, () => this.AIAttacked(this.ThunderAttackValue));
  }

  PlayerThunder(): Promise<void> {
    return this.thunder(this.BlueKing, () => this.PlayerAttacked(this.ThunderAttackValue));
  }

  AIAttacked(value: number): void {
    this.AICurBloodValue -= value;
    this.RedKing.act('beattack');
  }

  PlayerAttacked(value: number): void {
    this.PlayerCurBloodValue -= value;
    this.BlueKing.act('beattack');
  }

  private async throwFireball(attacker: PVPKing, target: PVPKing, hit: () => void): Promise<void> {
    attacker.act('attack');
    await this.round.wait(THROW);
    void AudioController.Instance.playOneShot(AudioClips.Instance.pvpfight_king_fireball, 2);
    await this.fireBallFly(attacker, target);
    hit();
  }

  private async fireBallFly(attacker: PVPKing, target: PVPKing): Promise<void> {
    const ball = this.fireball?.instantiate().getComponent(Fireball);
    if (!ball) return;
    this.kings_node.addChild(ball.node);
    await this.round.until(ball.fly(attacker.staff, target.middle));
  }

  private async thunder(king: PVPKing, hit: () => void): Promise<void> {
    void AudioController.Instance.playOneShot(AudioClips.Instance.pvpfight_king_bigSkill);
    king.weather.strike();
    await this.round.wait(THUNDER);
    hit();
    await this.round.wait(this.thunderTime - THUNDER);
  }

  // ---- health

  protected override countTime(dt: number): void {
    this.curTime += dt;
    this.untilThought -= dt;
    if (this.untilThought > 0) return;
    this.untilThought = CommonTools.Instance.randomNum(...THOUGHTS);
    this.RedKing.ponder();
  }

  protected override update(dt: number): void {
    if (this.gameEnd) return;
    super.update(dt);
    this.AIShowBloodValue = this.drain(this.RedKing, this.AIShowBloodValue, this.AICurBloodValue);
    this.PlayerShowBloodValue = this.drain(
      this.BlueKing,
      this.PlayerShowBloodValue,
      this.PlayerCurBloodValue,
    );
    const winner = this.winner();
    if (winner) this.gameOver(winner);
  }

  private drain(king: PVPKing, shown: number, health: number): number {
    if (shown <= health) return shown;
    king.showHealth(shown - DRAIN, this.KingBloodValue);
    return shown - DRAIN;
  }

  protected override winner(): string | null {
    if (this.AICurBloodValue <= 0) return this.PlayerName;
    return this.PlayerCurBloodValue <= 0 ? this.AIName : null;
  }

  // ---- the end

  /** What was won is safe before anything is shown. */
  override gameOver(winner: string): void {
    if (this.isOver) return;
    seen(SCREEN, { event_duration: this.curTime, custom_state: String(this.PlayerErrorNum) });
    this.end();
    const isWon = winner === this.PlayerName;
    const center = UserCenter.Instance;
    const change = center.finishBattle(isWon, {
      correctNum: this.PlayerCorrectNum,
      incorrectNum: this.PlayerErrorNum,
      timeCost: this.curTime,
    });
    void center.reportFlameRecord();
    if (isWon) ActivityManager.Instance.tryCompleteTask(TaskName.WinKingBattle);

    const { pvpfight_king_broken, game_end_1, game_end_2 } = AudioClips.Instance;
    void AudioController.Instance.playOneShot(pvpfight_king_broken, 2);
    void AudioController.Instance.playOneShot(isWon ? game_end_2 : game_end_1);
    const [champion, loser] = isWon ? [this.BlueKing, this.RedKing] : [this.RedKing, this.BlueKing];
    champion.celebrate();
    loser.fall();
    void this.resultShow(isWon ? 'victory' : 'defeat', change);
  }

  /** When the tower has fallen the child's new rank, then the figures of the battle. */
  async resultShow(result: BattleOutcome, isChangeBigDan: number | null): Promise<void> {
    const custom_state = result === 'victory' ? '通过' : '不通过';
    const isRanked = UserCenter.Instance.isUserLogin();
    const loading = isRanked ? this.resLoader.load<Prefab>(RANK_VIEW[result]) : null;
    const shown = this.wait(RESULT);
    await this.wait(RANK);
    seen('王者对战段位结算', { custom_state });
    const { pvpbadgepage_win, pvpbadgepage_drawfail } = AudioClips.Instance;
    void AudioController.Instance.playOneShot(
      result === 'victory' ? pvpbadgepage_win : pvpbadgepage_drawfail,
    );
    // The figures don't wait for it.
    const prefab = await Promise.race([loading, shown]);
    const view = prefab?.instantiate().getComponent(RankView);
    if (view) this.updateResult_01(isChangeBigDan, view, result);

    await shown;
    seen('王者对战对战数据', { custom_state });
    void openResult<PVPBattleResultPopup>(
      PopupResPath.PVPBattleResultPopup,
      'PVPBattleResultPopup',
      async (popup) => {
        popup?.initUI(
          ...[this.AICorrectNum, this.AIErrorNum, this.AIRobbedNum],
          ...[this.PlayerCorrectNum, this.PlayerErrorNum, this.PlayerRobbedNum],
          result === 'victory',
          this.BlueKing.King_spine.node,
        );
        if (popup) await this.wait(COVERED);
        else payTicket();
        this.close();
      },
    );
  }

  updateResult_01(isChangeBigDan: number | null, view: RankView, result: BattleOutcome): void {
    const { pvpModel } = UserCenter.Instance.userModel;
    tumi.sensors.trackEvent('LearnFinish', {
      lesson_key: rankTag(),
      $element_name: `${rankTag()}${pvpModel.DanLevel}`,
      used_time: this.curTime,
      u_tag: rankTag(),
      right_answer_num: this.PlayerCorrectNum,
      wrong_answer_num: this.PlayerErrorNum,
      grade: String(pvpModel.Grade),
    });
    this.node.addChild(view.node);
    view.show(pvpModel, isChangeBigDan, result);
  }

  // ---- the way out

  @ignoreMultiClick(1000)
  onClickKingBattleBackBtn(): void {
    if (this.isDecided) return;
    tapped(SCREEN, '返回');
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.askToLeave(
      () => seen(EXIT_DIALOG),
      (choice) => {
        tapped(EXIT_DIALOG, choice);
        if (choice === '退出') registered.MainScene?.Instance?.tryShowIndexAd();
      },
    );
  }
}
