import { MonsterBase } from './MonsterBase.ts';

/** The child's bean. It answers through the child, and never dies. */
export class MungBeanMonster extends MonsterBase {
  protected override readonly blow = 'boss_start';

  protected override start(): void {
    this.isIdle();
  }

  override spineEventCallBack(event: string): void {
    if (event === this.blow) this.strike('boss_max_monster');
  }
}
