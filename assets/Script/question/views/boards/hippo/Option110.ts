import { Component, type Figure, type Label, stopTweens, tween } from '#engine';
import type { Run } from '../../../frame/Run.ts';
import { SHAKE, shake } from '../../../frame/verdicts.ts';

const INK = { ask: '#5fb9e3', given: '#5b3a1e', right: '#55cb3e', wrong: '#fc7373' };

/** A leaf on the water that carries an answer; without its figures, the place for one. */
export class Option110 extends Component {
  txt!: Label;
  coinSp: Figure | null = null;
  /** The rings around the leaf. */
  bgSp: Figure | null = null;

  num = '';

  init(num: string): void {
    this.num = num;
    this.stopAllTween();
    this.txt.text = num;
    this.txt.color = INK.ask;
    this.txt.node.active = true;
  }

  initOptionColor(): void {
    this.txt.color = INK.given;
  }

  /** Pops up. */
  comeIn(): void {
    for (const figure of this.figures) {
      figure.play('in', { loop: false, mix: 0 });
      figure.queue('loop');
    }
    this.node.scale = 0;
    tween(this.node).to(0.4, { scale: 1 }, 'backOut').start();
  }

  playClickAnimation(): void {
    this.coinSp?.play('click', { loop: false });
    this.coinSp?.queue('loop');
  }

  setRightString(): void {
    this.stopAllTween();
    this.txt.color = INK.right;
  }

  /** The answer grows out of its place and back. */
  playRightAnimation(): void {
    this.setRightString();
    tween(this.txt.node)
      .delay(0.2)
      .to(0.2, { scale: 2, opacity: 0 })
      .delay(0.1)
      .to(0.2, { scale: 1, opacity: 255 })
      .start();
  }

  /** Shakes its head, or nods; then the place is free again. */
  async playWrongAnimation(run: Run, axis: 'x' | 'y'): Promise<void> {
    this.txt.color = INK.wrong;
    shake(run, this.txt.node, { axis, rounds: 2 });
    await run.wait(2 * SHAKE);
    this.txt.color = INK.ask;
  }

  playRightOutAnimation(): void {
    this.coinSp?.play('click', { loop: false });
    for (const figure of this.figures) {
      figure.queue('out', { loop: false });
      figure.queue('null');
    }
    tween(this.txt.node)
      .delay(0.5)
      .call(() => {
        this.txt.node.active = false;
      })
      .start();
  }

  /** The answer stands still in its place. */
  stopAllTween(): void {
    stopTweens(this.node);
    stopTweens(this.txt.node);
    this.node.scale = 1;
    Object.assign(this.txt.node, { scale: 1, opacity: 255 });
  }

  private get figures(): Figure[] {
    return [this.bgSp, this.coinSp].filter((figure) => !!figure);
  }
}
