import { playOnce } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import type { BossBloodProgress } from './BossBloodProgress.ts';
import { MonsterBase } from './MonsterBase.ts';

/** Health of each of its lives, and that which it has lost when it grows strong. */
const LIFE = 10;
const GROWS_STRONG = 20;

/** The last opponent. Beaten twice, it grows strong. */
export class BossMonster extends MonsterBase {
  /** Its lives, in the order in which they empty. */
  BossBloodList: readonly BossBloodProgress[] = [];

  override async beattack(value: number): Promise<void> {
    const isThunder = this.takeThunder();
    this.BossBloodList[Math.floor((this.BloodValue - this._CurBloodValue) / LIFE)]?.updateBloodValue(value);
    this._CurBloodValue = Math.max(0, this._CurBloodValue - value);
    if (this._CurBloodValue === 0) return this.isDied(isThunder);
    if (this._CurBloodValue === this.BloodValue - GROWS_STRONG) await this.beChangeOfShapeAndStronger();
    else {
      const { battleBossBeattack, battleBossStrongerBeattack } = AudioClips.Instance;
      const isWeak = this._CurBloodValue < this.BloodValue / 2;
      this.sound(isWeak ? battleBossStrongerBeattack : battleBossBeattack);
      await this.act('hurt');
    }
    this.endHit(isThunder);
  }

  /** From now on all that it does is that of the strong one, even if something cuts the change off. */
  async beChangeOfShapeAndStronger(): Promise<void> {
    this.sound(AudioClips.Instance.battleBossBecomeStronger);
    const isThrough = await playOnce(this.MonsterSkeleton, `${this.Name}_strong`);
    this.Name += '_max';
    if (isThrough) this.isIdle();
  }

  powerStorage(): void {
    void this.act('loop');
  }
}
