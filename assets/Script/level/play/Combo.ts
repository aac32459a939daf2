import { Component, type Label, stopTweens, tween } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import type { Run } from '../../question/frame/Run.ts';

/** Sounds of some runs; the others have that of a right answer. */
const SOUNDS: Record<number, keyof AudioClips> = {
  2: 'pve_answer_right_combo_2',
  4: 'pve_answer_right_combo_3',
  6: 'pve_answer_right_combo_5',
  8: 'pve_answer_right_combo_4',
  10: 'pve_answer_right_combo_5',
};

/** Softer than the sound of the right answer, and so many seconds behind it. */
const CHEER = { after: 0.4, volume: 0.6 };

/** Right answers in a row: from the second on they are cheered. */
export class Combo extends Component {
  label!: Label;

  count = 0;
  /** The longest run that was cheered. */
  best = 0;

  reset(): void {
    this.count = 0;
    this.best = 0;
    this.hide();
  }

  break(): void {
    this.count = 0;
    this.hide();
  }

  /** One more; its sign comes after so many seconds. */
  add(run: Run, delay = 0): void {
    this.count++;
    if (this.count < 2) return;
    this.best = Math.max(this.best, this.count);
    const clip = AudioClips.Instance[SOUNDS[this.count] ?? 'pve_answer_right'];
    void run.wait(delay + CHEER.after).then(() => run.sound(clip, CHEER));
    this.label.text = String(this.count);
    this.hide();
    const { node } = this;
    node.active = true;
    const scale = CommonTools.Instance.getIsPad() ? 0.7 : 1;
    tween(node)
      .delay(delay)
      .to(0.3, { scale }, 'elasticOut')
      .to(0.3, { scale: 0 })
      .call(() => this.hide())
      .start();
  }

  private hide(): void {
    stopTweens(this.node);
    this.node.scale = 0;
    this.node.active = false;
  }
}
