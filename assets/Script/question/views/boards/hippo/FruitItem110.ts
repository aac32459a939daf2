import { Component, type Figure } from '#engine';
import { random } from '../../../../data/tools/random.ts';

/** One fruit in a frame. */
export class FruitItem110 extends Component {
  fruit!: Figure;

  /** Some lie still, some roll a little; true for the latter. */
  setRandomSkin(skinNum: number): boolean {
    const rolls = random() >= 0.5;
    this.fruit.skin = `suit_${skinNum}`;
    this.fruit.play(rolls ? 'loop_1' : 'loop_0');
    return rolls;
  }

  playWrong(): void {
    this.fruit.play('wrong', { loop: false });
    this.fruit.queue('loop_0');
  }

  playRight(): void {
    this.fruit.play('right');
  }

  playNull(): void {
    this.fruit.play('null', { mix: 0 });
  }
}
