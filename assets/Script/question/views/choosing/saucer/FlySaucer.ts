import { Component, type Figure, type Node, playOnce, stopTweens, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { eventCenter } from '../../../../data/events/eventCenter.ts';

const { ufoIn, ufoOut, ufoRight, ufoTakeIn, ufoWrong } = AudioClips.Instance;

/** The saucer stays over all questions of a run, and leaves by itself when the result is there. */
export class FlySaucer extends Component {
  spine!: Figure;

  protected override onLoad(): void {
    eventCenter.once('onShowResult', this.disappear, this);
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
    this.node.parent?.targetOff(this);
  }

  /** Among other questions it has nothing to do; `name` is that of its own view. */
  stayOnlyWith(name: string): void {
    this.node.parent!.on(
      'child-added',
      (view: Node) => {
        this.node.active = view.name === name;
      },
      this,
    );
  }

  async appear(): Promise<void> {
    play(ufoIn);
    await playOnce(this.spine, 'in');
    this.hover();
  }

  hover(): void {
    this.spine.play('normal', { loop: true });
  }

  takeIn(): void {
    stopTweens(this);
    play(ufoRight);
    const pull = () => {
      play(ufoTakeIn);
      this.spine.play('right', { loop: true });
    };
    tween<FlySaucer>(this, this.node).delay(1).call(pull).start();
  }

  wrong(): void {
    play(ufoWrong);
    this.spine.play('wrong', { loop: true });
  }

  async disappear(): Promise<void> {
    play(ufoOut);
    await playOnce(this.spine, 'out');
    this.node.destroy();
  }
}

function play(clip: string): void {
  void AudioController.Instance.playOneShot(clip);
}
