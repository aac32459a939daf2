import { type Figure, type Label, type PlayOptions, type ProgressBar, playOnce } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PVPGame } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { KingBattleAI } from '../robot/KingBattleAI.ts';
import type { Weather } from '../table/Weather.ts';

const { AttackedMonster, StartNextRound, MonsterIsDead } = PVPGame.KingBattle;

type Blow = 'ld' | 'ld_max' | 'boss_max_monster';

/** Health that the bar loses in a frame. */
const DRAIN = 0.2;
/** An opponent who is always right would be no fun. */
const BEST_RATE = 0.99;

/**
 * A creature of the monster battle, which is also the opponent. Its animations begin with its `Name`, and it takes the
 * blows whose name contains that: the bean's "boss_max_monster" reaches all but the bean, the monsters' "ld" only the bean.
 */
export class MonsterBase extends KingBattleAI {
  MonsterSkeleton!: Figure;
  weather!: Weather;
  /** The bar and its number, which stand together on a node of their own. */
  redProgress_bar!: ProgressBar;
  redLabel!: Label;
  BloodValue = 10;
  /** What a blow takes. */
  Attack = 10;
  Name = 'monster';
  /** The least part of its answers that are right, and how far one differs from the next. */
  RateOfAccuracy = 0.95;
  AIRandomValue = 0.1;

  protected _CurBloodValue = 0;
  private _ShowBloodValue = 0;
  /** The next hit comes from above: it doesn't end the round. */
  private _isThunder = false;

  /** The event at which a blow lands. */
  protected readonly blow: string = 'bean_start';

  get CurBloodValue(): number {
    return this._CurBloodValue;
  }

  getCurrentBloodValue(): number {
    return this._CurBloodValue;
  }

  protected override onLoad(): void {
    this._CurBloodValue = this._ShowBloodValue = this.BloodValue;
    eventCenter.on(AttackedMonster, this.AttackedCallBack, this);
  }

  override init(aiName: string, correctRate: number, doTopicSpeed: number): void {
    const rate = Math.min(BEST_RATE, Math.max(correctRate, this.RateOfAccuracy));
    super.init(aiName, rate, doTopicSpeed, this.AIRandomValue);
    this.showBar(this.Name.includes('ld'));
    this.redProgress_bar.progress = 1;
    this.redLabel.text = String(this.BloodValue);
  }

  protected override start(): void {
    void this.isCome();
  }

  protected override update(dt: number): void {
    super.update(dt);
    if (this._ShowBloodValue <= this._CurBloodValue) return;
    this._ShowBloodValue = Math.max(0, this._ShowBloodValue - DRAIN);
    this.redProgress_bar.progress = this._ShowBloodValue / this.BloodValue;
    this.redLabel.text = String(Math.round(this._ShowBloodValue));
  }

  // ---- what it does

  isIdle(): void {
    this.MonsterSkeleton.play(`${this.Name}_idle`);
  }

  async isCome(): Promise<void> {
    await this.act('come');
    this.showBar(true);
  }

  /** The blow lands at its moment, and in any case when the attack is through. */
  async attack(): Promise<void> {
    this.sound(this.attackSound);
    let hasLanded = false;
    const land = () => {
      if (!hasLanded) this.spineEventCallBack(this.blow);
      hasLanded = true;
    };
    await this.act('atk', { on: { [this.blow]: land } });
    land();
  }

  taunt(): void {
    if (this.MonsterSkeleton.animation !== `${this.Name}_idle`) return;
    const { battleBoss_taunt, battleTaunt } = AudioClips.Instance;
    this.sound(this.isBoss ? battleBoss_taunt : battleTaunt);
    void this.act('taunt');
  }

  spineEventCallBack(event: string): void {
    if (event === this.blow) this.strike(this.Name.includes('max') ? 'ld_max' : 'ld');
  }

  protected strike(blow: Blow): void {
    eventCenter.emit(AttackedMonster, blow, this.Attack);
  }

  // ---- what is done to it

  AttackedCallBack(attackName: Blow, attackValue: number): void {
    if (this.isDie || !attackName.includes(this.Name)) return;
    if (attackName === 'ld_max') void this.beanBeattackByBoss(attackValue);
    else void this.beattack(attackValue);
  }

  async beattack(value: number): Promise<void> {
    const isThunder = this.takeThunder();
    this._CurBloodValue = Math.max(0, this._CurBloodValue - value);
    if (this._CurBloodValue === 0 && !this.Name.includes('ld')) return this.isDied(isThunder);
    await this.act('hurt');
    this.endHit(isThunder);
  }

  async beanBeattackByBoss(value: number): Promise<void> {
    const isThunder = this.takeThunder();
    this._CurBloodValue = Math.max(0, this._CurBloodValue - value);
    await this.act('hurt_boss');
    this.endHit(isThunder);
  }

  protected async isDied(isThunder: boolean): Promise<void> {
    this.objDie();
    eventCenter.emit(MonsterIsDead);
    const { battleBossIsdead, battleIsdead } = AudioClips.Instance;
    this.sound(this.isBoss ? battleBossIsdead : battleIsdead);
    await playOnce(this.MonsterSkeleton, `${this.Name}_die`);
    this.node.destroy();
    this.endHit(isThunder);
  }

  /** A thunder strikes it; its damage follows at once. */
  showLeiSpine(): void {
    this._isThunder = true;
    this.weather.strike();
  }

  showYunSpine(animation: 'in' | 'luolei'): void {
    if (animation === 'in') this.weather.gather();
    else this.weather.release();
  }

  protected takeThunder(): boolean {
    const isThunder = this._isThunder;
    this._isThunder = false;
    return isThunder;
  }

  protected endHit(isThunder: boolean): void {
    if (!isThunder) eventCenter.emit(StartNextRound);
  }

  /** Plays an animation once, and then it waits. */
  protected act(action: string, options: PlayOptions = {}): Promise<boolean> {
    const ended = playOnce(this.MonsterSkeleton, `${this.Name}_${action}`, options);
    this.MonsterSkeleton.queue(`${this.Name}_idle`);
    return ended;
  }

  protected get isBoss(): boolean {
    return this.Name.includes('boss');
  }

  protected sound(clip: string): void {
    void AudioController.Instance.playOneShot(clip);
  }

  private get attackSound(): string {
    const { battleAttack, battleBossAttack, battleBossStrongerAttack } = AudioClips.Instance;
    if (this.Name.includes('ld')) return '';
    if (!this.isBoss) return battleAttack;
    return this.Name.includes('_max') ? battleBossStrongerAttack : battleBossAttack;
  }

  private showBar(isShown: boolean): void {
    this.redLabel.node.parent!.active = isShown;
  }
}
