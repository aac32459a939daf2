import { Component, type Figure } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import type { Run } from '../../../frame/Run.ts';
import { getRandomTime, LandState, TopicEventKey } from './TopicDefine118.ts';

const { topic118IntoGround, topic118OutGround } = AudioClips.Instance;
/** Seconds from one gopher's coming until it goes again. */
const STAY = 5;
/** Part of its shrug at which a gopher stands still in the wrong-question book. */
const SHRUG = 4 / 55;
const CLICKABLE = [LandState.Ining, LandState.Outing, LandState.Out, LandState.Wrong];

/** A hole, and the gopher in it with its number. */
export class Land118 extends Component {
  spine!: Figure;
  /** It was this one that the child has tapped. */
  hit = false;
  num = 0;
  private _state = LandState.None;
  private run!: Run;
  private rounds = 0;

  /** `skin` is the troop's. */
  init(run: Run, num: number, skin: string): void {
    this.run = run;
    this.num = num;
    this.spine.skin = `${skin}${num}`;
    void this.setState(LandState.Initial);
  }

  get state(): LandState {
    return this._state;
  }

  /** Settles when what the gopher does then is through. */
  async setState(state: LandState): Promise<void> {
    this._state = state;
    if (state === LandState.Initial || state === LandState.Reset) this.spine.play('loop_0');
    else if (state === LandState.Outing) await this.move('in', 'loop', topic118OutGround, LandState.Out);
    else if (state === LandState.Ining) {
      if (await this.move('out', 'loop_0', topic118IntoGround, LandState.In))
        eventCenter.emit(TopicEventKey.GopherHoled);
    } else if (state === LandState.Right) await this.react('right');
    else if (state === LandState.Wrong) {
      await this.react('wrong');
      this.spine.queue('loop');
    }
  }

  /** Comes up soon, and goes down again after a while. */
  async playRound(): Promise<void> {
    const round = ++this.rounds;
    await this.run.wait(getRandomTime());
    if (round !== this.rounds) return;
    void this.setState(LandState.Outing);
    await this.run.wait(STAY);
    if (round === this.rounds) void this.setState(LandState.Ining);
  }

  stopRound(): void {
    this.rounds++;
  }

  preview(answer: number): void {
    if (answer === this.num) this.spine.play('show');
    else this.spine.freeze('right_1', SHRUG * this.spine.duration('right_1'));
  }

  isClickable(): boolean {
    return CLICKABLE.includes(this._state);
  }

  /** False when something else came in between. */
  private async move(way: string, then: string, clip: string, end: LandState): Promise<boolean> {
    void AudioController.Instance.playOneShot(clip);
    const moved = this.run.playFigure(this.spine, way);
    this.spine.queue(then);
    const isThere = await moved;
    if (isThere) this._state = end;
    return isThere;
  }

  /** The others need a moment to see what has happened. */
  private async react(animation: 'right' | 'wrong'): Promise<void> {
    if (!this.hit) await this.run.wait(getRandomTime());
    await this.run.playFigure(this.spine, this.hit ? animation : `${animation}_1`);
  }
}
