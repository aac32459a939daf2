import type { ClickEvent, Node, Prefab } from '#engine';
import { openResult } from '../../app/popups/openResult.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PVPGame } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LevelType, PVE_LEVEL_TOPIC_SIZE } from '../../data/levels.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { PopupResPath } from '../../data/paths.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { PVEResultView } from '../../level/result/PVEResultView.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVPTopicCreateManager } from '../questions/PVPTopicCreateManager.ts';
import { CardBattle } from '../table/CardBattle.ts';
import type { BattleQuestionRecord } from '../table/KingBattleTopicController.ts';
import type { PVEBattleLevelTopicController } from '../table/PVEBattleLevelTopicController.ts';
import { saveMonsterBattle, starsFor } from './kingLevel.ts';
import { MonsterBase } from './MonsterBase.ts';
import { MungBeanMonster } from './MungBeanMonster.ts';
import type { TopHead } from './TopHead.ts';

const FOLDER = 'Prefabs/PVP/SpineNode/';
const OPPONENTS = [
  ...[
    'LittleMonsterBlue',
    'LittleMonsterGreen',
    'LittleMonsterPink',
    'LittleMonsterRed',
    'LittleMonsterYellow',
  ],
  'BossMonster',
];
/** The countdown in paces of the level, and of the countdown what an opponent needs. */
const COUNTDOWN = 1.8;
const PACE = 0.9;
/** Seconds that the battle waits for its next opponent; then the first one comes back. */
const PATIENCE = 4;
/** Seconds that the battle stays behind its result. */
const BEHIND = { won: 3, lost: 2 };
const FULL_HEALTH = 100;

/** The monster battle of a knowledge point: the child's bean against five little monsters and a boss. */
export class PVEBattlePopup extends CardBattle {
  PVEBattleTopicController!: PVEBattleLevelTopicController;
  MonsterContainer!: Node;
  BeanMonsterContainer!: Node;
  topHead!: TopHead;

  /** 1 to 6. */
  AICurIndex = 1;
  /** Right answers in a row: now, and the most. */
  comboCurrentCount = 0;
  comboAllCount = 0;
  /** Running seconds. */
  TatolTime = 0;
  /** Of the child, in the levels of this knowledge point. */
  CorrectRate = 0;
  /** Seconds that an opponent needs for an answer. */
  AnswerSpeed = 0;
  CurrentKnowledgePoint = 0;
  PVEBattleTopicCfgList: readonly BattleQuestionRecord[] = [];

  protected readonly thunderTime = 1;
  protected readonly exitQuestion = '确定要退出王者关卡吗？';
  private isSaved = false;
  private creatures: { bean?: MungBeanMonster; monster?: MonsterBase } = {};

  /** The opponent in play. */
  get AIMonster(): MonsterBase {
    return this.creatures.monster!;
  }

  get BeanMonster(): MungBeanMonster {
    return this.creatures.bean!;
  }

  get topics(): PVEBattleLevelTopicController {
    return this.PVEBattleTopicController;
  }

  protected get robot(): MonsterBase | null {
    return this.creatures.monster ?? null;
  }

  @hookCheckPoint
  protected override onLoad(): void {
    super.onLoad();
    CommonTools.Instance.Log_playerLocation('PVEBattlePopup场景onLoad');
    this.CurrentKnowledgePoint = PVPTopicCreateManager.Instance.currentTravel?.knowledgePointId ?? 0;
    eventCenter.on(PVPGame.KingBattle.MonsterIsDead, this.refreshTopHead, this);
  }

  protected override async start(): Promise<void> {
    CommonTools.Instance.Log_playerLocation('PVEBattlePopup场景start');
    const isReady = await this.round.until(this.gameStart());
    if (!isReady) return this.apologize('机器人大作战，获取数据失败，请稍后再试');
    // Behind the question whether to leave, a new question would take the finger from its buttons.
    await this.round.wait(0);
    this.topics.init(this.PVEBattleTopicCfgList);
    this.initRandomAnswer();
    this.resetData();
    void this.rotateCardAnim();
    this.begin();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    CommonTools.Instance.Log_playerLocation('PVEBattlePopup onDestroy');
  }

  /** False when something is missing. */
  @hookCheckPoint
  async gameStart(): Promise<boolean> {
    this.CalculateTheCorrectRateAndAnswerTime();
    const [hasOpened] = await Promise.all([this.startFightSpine(), this.GetPVEBattleTopicData()]);
    if (!hasOpened || !this.PVEBattleTopicCfgList.length || !this.isValid) return false;
    this.topHead.showTopHeadAnim();
    const [hasBean, hasMonster] = await Promise.all([this.CreateMungBeanMonster(), this.CreateMonsterAI(1)]);
    // Neither the others nor the result let the child wait.
    for (const name of OPPONENTS.slice(1)) void this.resLoader.load(FOLDER + name);
    void PopupManager.Instance.LoadCache(PopupResPath.PVEResultView);
    return hasBean && hasMonster;
  }

  async GetPVEBattleTopicData(): Promise<void> {
    const asked = ApiServiceManager.requestPVEBattleTopicData(
      this.CurrentKnowledgePoint,
      PVE_LEVEL_TOPIC_SIZE,
    );
    this.PVEBattleTopicCfgList = (await asked) as BattleQuestionRecord[];
  }

  CalculateTheCorrectRateAndAnswerTime(): void {
    const levels = PVETopicDataManager.Instance.getStudyDataByKnowledgePointId(this.CurrentKnowledgePoint);
    const sum = (field: 'correctQuestionNumber' | 'incorrectQuestionNumber') =>
      levels.reduce((total, level) => total + (Number(level[field]) || 0), 0);
    const right = sum('correctQuestionNumber');
    this.CorrectRate = right / (right + sum('incorrectQuestionNumber')) || 0;
    this.CountDown = Math.ceil(COUNTDOWN * PVPTopicCreateManager.Instance.AIAnswerSpeed);
    this.AnswerSpeed = Math.ceil(PACE * this.CountDown);
  }

  async CreateMungBeanMonster(): Promise<boolean> {
    const prefab = await this.resLoader.load<Prefab>(`${FOLDER}BeanMonster`);
    const bean = this.create(prefab, this.BeanMonsterContainer, 'CreateMungBeanMonster');
    if (bean instanceof MungBeanMonster) this.creatures.bean = bean;
    bean?.init(this.PlayerName, this.CorrectRate, this.AnswerSpeed);
    return !!bean;
  }

  async CreateMonsterAI(index: number): Promise<boolean> {
    const load = (place: number) => this.resLoader.load<Prefab>(FOLDER + OPPONENTS[place - 1]);
    const inTime = index > 1 && (await Promise.race([load(index), this.wait(PATIENCE)]));
    const prefab = inTime || (await load(1));
    const monster = this.create(prefab, this.MonsterContainer, 'CreateMonsterAI');
    if (monster) this.creatures.monster = monster;
    monster?.init(this.AIName, this.CorrectRate, this.AnswerSpeed);
    return !!monster;
  }

  private create(prefab: Prefab | null, container: Node, place: string): MonsterBase | undefined {
    if (!prefab) UserCenter.UpLoadKeywordLog(new Error('no such creature'), place);
    if (!prefab || !container.isValid) return undefined;
    return container.addChild(prefab.instantiate()).getComponent(MonsterBase) ?? undefined;
  }

  refreshTopHead(): void {
    void this.topHead.refreshTopHead(this.AICurIndex - 1);
  }

  // ---- answers

  override AIConfirmAnswer(isCorrect: boolean): void {
    if (isCorrect) void this.decide(() => this.AIAttack());
    else if (++this.AIContinuousErrorCount === 1) this.AIMonster.showYunSpine('in');
    else {
      this.AIMonster.showYunSpine('luolei');
      void this.decide(() => this.thunder(this.AIMonster));
    }
  }

  override PlayerConfirmAnswer(isCorrect: boolean): void {
    if (isCorrect) {
      this.PlayerCorrectNum++;
      this.comboAllCount = Math.max(this.comboAllCount, ++this.comboCurrentCount);
      this.topics.markTopicIsAnswerd();
      void this.decide(() => this.PlayerAttack());
      return;
    }
    this.comboCurrentCount = 0;
    if (++this.PlayerContinuousErrorCount === 1) this.AIMonster.taunt();
    else {
      this.PlayerErrorNum++;
      void this.decide(() => this.AIAttack());
    }
  }

  override bothAttacked(): Promise<void> {
    this.PlayerErrorNum++;
    void this.thunder(this.BeanMonster);
    return this.thunder(this.AIMonster);
  }

  // ---- strikes

  PlayerAttack(): Promise<void> {
    return this.blow(this.BeanMonster, this.BeanMonsterContainer);
  }

  AIAttack(): Promise<void> {
    return this.blow(this.AIMonster, this.MonsterContainer);
  }

  /** Over when whoever was hit stands again, has changed, or is gone. The attacker is drawn in front. */
  private blow(attacker: MonsterBase, container: Node): Promise<void> {
    container.siblingIndex = -1;
    const over = new Promise<void>((resolve) => {
      eventCenter.once(PVPGame.KingBattle.StartNextRound, resolve, this.round);
    });
    void attacker.attack();
    return over;
  }

  private thunder(creature: MonsterBase): Promise<void> {
    void AudioController.Instance.playOneShot(AudioClips.Instance.pvpfight_king_bigSkill);
    creature.showLeiSpine();
    void creature.beattack(this.ThunderAttackValue);
    return this.round.wait(this.thunderTime);
  }

  // ---- rounds

  /** The next opponent takes the place of a beaten one. */
  @hookCheckPoint
  override async nextRound(): Promise<void> {
    eventCenter.targetOff(this.round);
    this.AIMonster.weather.clear();
    if (!this.gameEnd && !this.winner() && this.AIMonster.CurBloodValue <= 0) {
      if (!(await this.CreateMonsterAI(this.AICurIndex + 1)))
        return this.apologize('机器人大作战，获取数据失败，请稍后再试');
      this.AICurIndex++;
    }
    await super.nextRound();
  }

  protected override winner(): string | null {
    const [bean, monster] = [this.BeanMonster.CurBloodValue, this.AIMonster.CurBloodValue];
    if (this.topics.judgeIsFinishTopic()) return monster > bean ? this.AIName : this.PlayerName;
    if (this.AICurIndex >= OPPONENTS.length && monster <= 0) return this.PlayerName;
    return bean <= 0 ? this.AIName : null;
  }

  protected override countTime(dt: number): void {
    this.TatolTime += dt;
  }

  protected override update(dt: number): void {
    super.update(dt);
    if (this.isDecided) this.save();
  }

  // ---- the end

  @hookCheckPoint
  override gameOver(winner: string): void {
    if (this.isOver) return;
    this.end();
    const isWon = winner === this.PlayerName;
    const { pvpfight_king_broken, game_end_1, game_end_2 } = AudioClips.Instance;
    void AudioController.Instance.playOneShot(pvpfight_king_broken, 2);
    void AudioController.Instance.playOneShot(isWon ? game_end_2 : game_end_1);
    this.showResult(isWon);
  }

  calculateStarRank(): number {
    return starsFor(this.BeanMonster.CurBloodValue);
  }

  /** Once, when the last blow has landed: whoever is beaten has yet to fall, and the game may be closed meanwhile. */
  private save(): void {
    if (this.isSaved) return;
    this.isSaved = true;
    saveMonsterBattle(this.CurrentKnowledgePoint, {
      correctNum: this.PlayerCorrectNum,
      incorrectNum: this.PlayerErrorNum,
      timeCost: this.TatolTime,
      starNum: this.calculateStarRank(),
    });
    void UserCenter.Instance.reportFlameRecord();
  }

  @hookCheckPoint
  showResult(isWon: boolean): void {
    this.save();
    const stars = this.calculateStarRank();
    const travel = PVPTopicCreateManager.Instance.currentTravel;
    const result = {
      chapterName: travel?.chapterName ?? '',
      correctNumber: this.PlayerCorrectNum,
      useTime: this.TatolTime,
      correctRate: isWon ? this.BeanMonster.CurBloodValue / FULL_HEALTH : 0,
      starNumber: isWon ? stars : 0,
      comboAllCount: this.comboAllCount,
      recommendTime: 0,
      travel,
      bean: this.BeanMonster.node,
    };
    void openResult(PopupResPath.PVEResultView, PVEResultView, (view) => {
      view?.initUI(isWon, result, LevelType.PVEBattle);
      this.scheduleOnce(() => this.close(), !view ? 0 : isWon ? BEHIND.won : BEHIND.lost);
    });
  }

  // ---- the way out

  @hookCheckPoint
  override onBtnClicked(event: ClickEvent): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (event.target.name === 'BackBtn')
      this.askToLeave(
        () => {},
        () => {},
      );
  }
}
