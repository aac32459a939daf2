import { Component, type Label, type Node, tween } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import type { Run } from '../Run.ts';

/** A balloon that counts down while it rises: a second for each number, the last one over most of the way. */
export class Countdown extends Component {
  balloon!: Node;
  label!: Label;
  startPos!: Node;
  endPos!: Node;

  async play(run: Run): Promise<void> {
    void run.sound(AudioClips.Instance.pve_321_go);
    const from = this.startPos.y;
    const way = this.endPos.y - from;
    this.balloon.setPosition(0, from);
    this.balloon.active = true;
    const say = (text: string) => () => {
      this.label.text = text;
    };
    await run.play(
      tween(this.balloon)
        .call(say('3'))
        .to(1, { y: from + way / 5 })
        .call(say('2'))
        .to(1, { y: from + (2 * way) / 5 })
        .call(say('1'))
        .to(1, { y: from + way }),
    );
    this.hide();
  }

  hide(): void {
    this.balloon.active = false;
  }
}
