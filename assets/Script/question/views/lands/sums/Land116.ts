import { type Figure, type Node, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { inColumn, inOrder } from '../../../frame/pictures/groups.ts';
import type { Run } from '../../../frame/Run.ts';
import type { AnimalCfg113 } from '../herds/TopicDefine113.ts';
import { NumberLand } from './NumberLand.ts';

const { topic113Right, topic113Wrong } = AudioClips.Instance;

/** A number of a sum, as a land with so many animals. That of the blank one comes with the child's answer. */
export class Land116 extends NumberLand {
  dustSpine!: Figure;

  animalCfg!: AnimalCfg113;
  answer = -1;

  /** Up to `most` animals stand on each land of the sum. */
  init(run: Run, num: number, cfg: AnimalCfg113, answer: number, most: number): void {
    Object.assign(this, { run, num, answer });
    const count = this.isBlank() ? answer : num;
    this.gather(most > 5 ? inOrder(count, this.room, most) : inColumn(count, this.room, most));
    this.updateAnimalCfg(cfg);
    this.showPlot();
    this.dustSpine.node.active = false;
  }

  updateAnimalCfg(cfg: AnimalCfg113): void {
    this.animalCfg = cfg;
    this.dress(cfg);
  }

  /** The plot fades in where it went with the last question's animals. */
  async playIn(): Promise<void> {
    for (const part of this.plot) void this.run.play(tween(part).to(0.3, { opacity: 255 }, 'sineOut'));
    if (this.isBlank()) {
      this.playQuestionMarkShake();
      return;
    }
    this.show();
    void AudioController.Instance.playOneShot(this.animalCfg.runAudio);
    await this.all((animal) => animal.playIn(this.run));
  }

  playAttention(): void {
    if (!this.isBlank()) void this.all((animal) => animal.playAttention(this.run));
  }

  playWrong(): void {
    void AudioController.Instance.playOneShot(topic113Wrong);
    void AudioController.Instance.playEffect(this.animalCfg.wrongAudio);
  }

  /** The missing animals are there, of the kind that was brought, and glad. */
  async playRight(cfg: AnimalCfg113): Promise<void> {
    const { run, dustSpine, questionMark } = this;
    this.updateAnimalCfg(cfg);
    void AudioController.Instance.playOneShot(topic113Right);
    void AudioController.Instance.playEffect(cfg.rightAudio);
    questionMark.active = false;
    dustSpine.node.active = true;
    void run.playFigure(dustSpine, 'play').then(() => {
      dustSpine.node.active = false;
    });
    this.show();
    await this.all((animal) => animal.playRight(run));
  }

  async playOut(): Promise<void> {
    for (const part of this.plot) part.opacity = 0;
    void AudioController.Instance.playOneShot(this.animalCfg.runAudio);
    await this.all((animal) => animal.playOut(this.run));
  }

  preview(): void {
    this.questionMark.active = false;
    this.show();
    for (const animal of this._animals) animal.preview();
  }

  private get plot(): readonly Node[] {
    return [this.frame, this.blankFrame, this.questionMark];
  }

  private playQuestionMarkShake(): void {
    const { questionMark } = this;
    const wobble = tween(questionMark).delay(3);
    for (const angle of [-30, 30, -30, 30, -30, 0]) wobble.to(angle ? 1 / 3 : 1 / 6, { angle }, 'sineInOut');
    void this.run.play(wobble.repeatForever());
  }
}
