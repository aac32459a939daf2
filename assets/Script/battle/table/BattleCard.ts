import { Component, type Figure, type Label, type Node, tween } from '#engine';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import type { Run } from '../../question/frame/Run.ts';

/** Seconds in which a card is turned over. */
const TURN = 1;

/** A card with an answer: a number, a sign or a fraction. Its figure draws all but the text. */
export class BattleCard extends Component {
  sp!: Figure;
  label!: Label;
  /** A fraction, and its numbers above and below the line. */
  FengNode!: Node;
  fenzi!: Label;
  fenmu!: Label;

  private text = '';

  /** The child can read it. */
  get isOpen(): boolean {
    return this.label.node.active || this.FengNode.active;
  }

  /** Lies face down for a moment, then shows its answer. */
  async turn(run: Run, text: string): Promise<void> {
    const { node } = this;
    this.text = text;
    this.hideText();
    node.active = true;
    this.sp.play('in');
    const half = CommonTools.Instance.randomNum(0.2, 0.6);
    await run.play(tween(node).to(half, { scaleX: 0 }));
    this.showText();
    this.sp.play('normal');
    await run.play(tween(node).to(TURN - half, { scaleX: 1 }, 'elasticOut'));
  }

  celebrate(): void {
    this.hideText();
    this.sp.play('correct');
  }

  crack(): void {
    this.sp.play('normal_split');
    this.sp.queue('normal_split_normal');
  }

  smash(): void {
    this.hideText();
    this.sp.play('split_smash');
  }

  private hideText(): void {
    this.label.node.active = false;
    this.FengNode.active = false;
  }

  private showText(): void {
    const [above = '', ...below] = this.text.split('/');
    this.FengNode.active = below.length > 0;
    this.label.node.active = !this.FengNode.active;
    this.label.text = this.text;
    this.fenzi.text = above;
    this.fenmu.text = below.join('/');
  }
}
