import { Component, type Node, type Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

/** Where the heads stand, and the light on the one whose turn it is: the boss's crown needs room. */
const SLOTS = [-170, -102, -34, 34, 102, 170];
const LIGHTS = [-170, -102, -34, 34, 102, 175];
const BOSS = SLOTS.length - 1;

/** The heads of all opponents: who was beaten, who is there, and who is still to come. */
export class TopHead extends Component {
  bar!: Node;
  /** "Head0" to "Head5", each with "Mask_tick" and "B_tick". */
  heads!: readonly Node[];
  /** Over the present head; "Crown" is for the boss. */
  high!: Node;
  face!: Sprite;
  HeadMonsterSpriteFames: readonly PicturePath[] = [];

  /** They come in one after the other. */
  showTopHeadAnim(): void {
    this.high.opacity = 0;
    tween(this.bar).to(0.5, { x: 0 }, 'sineInOut').start();
    this.heads.forEach((head, i) => {
      tween(head)
        .delay(0.2 + i / 10)
        .to(0.5, { x: SLOTS[i]! }, 'sineInOut')
        .call(() => i === 3 && this.MonsterIsComing(0))
        .start();
    });
  }

  MonsterIsComing(i: number): void {
    const { high } = this;
    this.face.picture = this.HeadMonsterSpriteFames[i]!;
    high.getChildByName('Crown')!.active = i === BOSS;
    high.setPosition(LIGHTS[i]!, 0);
    high.opacity = 0;
    high.scale = 0.5;
    tween(high).to(0.3, { opacity: 255, scale: 1 }).start();
  }

  /** Ticks off a beaten opponent. */
  async refreshTopHead(i: number): Promise<void> {
    this.high.opacity = 0;
    const mask = this.heads[i]!.getChildByName('Mask_tick')!;
    mask.active = true;
    mask.opacity = 0;
    await tween(mask).to(0.2, { opacity: 255 }).play();
    this.heads[i]!.getChildByName('B_tick')!.active = true;
    await this.wait(0.5);
    if (i < BOSS) this.MonsterIsComing(i + 1);
  }
}
