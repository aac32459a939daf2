import { Component, type Figure, type Node, type Point, type Prefab } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { random } from '../../../../data/tools/random.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { showEnd } from '../../../frame/pictures/crowd.ts';
import type { Run } from '../../../frame/Run.ts';
import { Animal113 } from './Animal113.ts';
import { AlignMode, type AnimalCfg113 } from './TopicDefine113.ts';

const { topic113Right, topic113Wrong } = AudioClips.Instance;
const ROWS = 10;
/** Width on which a herd arrives before it lines up. */
const SPREAD = 150;

/** A pasture, and the herd that comes to be counted. */
export class Land113 extends Component {
  animalPfb!: Prefab;
  landSpine!: Figure;
  /** Its height is that of ten animals in a column. */
  animalContainer!: Node;
  clickNode!: Node;
  /** Places for herds that don't line up. */
  spots: readonly Point[] = [];

  num = 0;
  animalCfg!: AnimalCfg113;
  private run!: Run;
  private _animals: Animal113[] = [];

  /** The animals wait off the screen; `size` is theirs. */
  init(run: Run, num: number, animalCfg: AnimalCfg113, alignMode: AlignMode, size = 1): void {
    Object.assign(this, { run, num, animalCfg });
    this.reset();
    this._animals = Array.from({ length: num }, () => {
      const node = this.animalContainer.addChild(this.animalPfb.instantiate());
      node.setPosition(9999, 0).scale = size;
      const animal = node.getComponent(Animal113)!;
      animal.init(animalCfg);
      return animal;
    });
    this.initAnimalPosition(alignMode);
  }

  async playIn(): Promise<void> {
    void AudioController.Instance.playOneShot(this.animalCfg.runAudio);
    await this.all((animal) => animal.playIn(this.run));
    this.landSpine.play('in');
  }

  /** False when the child was quicker. */
  async playAttention(): Promise<boolean> {
    return (await this.all((animal) => animal.playAttention(this.run))).every(Boolean);
  }

  async playRight(): Promise<void> {
    void AudioController.Instance.playOneShot(topic113Right);
    void AudioController.Instance.playEffect(this.animalCfg.rightAudio);
    for (const animal of this._animals) void animal.playRight(this.run);
    await this.run.playFigure(this.landSpine, 'right');
  }

  async playWrong(): Promise<void> {
    void AudioController.Instance.playOneShot(topic113Wrong);
    for (const animal of this._animals) void animal.playWrong(this.run);
    const shaken = this.run.playFigure(this.landSpine, 'wrong');
    this.landSpine.queue('loop');
    await shaken;
  }

  async playOut(): Promise<void> {
    void AudioController.Instance.playOneShot(this.animalCfg.runAudio);
    await this.run.playFigure(this.landSpine, 'out');
    await this.all((animal) => animal.playOut(this.run));
    this.recycleAnimals();
  }

  preview(answer: number): void {
    for (const animal of this._animals) animal.preview();
    showEnd(this.landSpine, answer === this.num ? 'right' : 'in');
  }

  reset(): void {
    showEnd(this.landSpine, 'out');
    this.recycleAnimals();
  }

  recycleAnimals(): void {
    for (const { node } of this._animals) node.destroy();
    this._animals = [];
  }

  /** Behind the introduction nothing stands there yet. */
  protected override onLoad(): void {
    this.reset();
  }

  private initAnimalPosition(alignMode: AlignMode): void {
    if (alignMode === AlignMode.Random) {
      const spots = Utils.getRandomItemsOfArray2(this.spots, this.num).sort((a, b) => b.y - a.y);
      for (const [i, animal] of this._animals.entries()) {
        animal.finalPos = spots[i] ?? { x: 0, y: 0 };
        animal.randomPos = animal.finalPos;
      }
      return;
    }
    const row = this.animalContainer.height / ROWS;
    for (const [i, animal] of this._animals.entries()) {
      const y = row * (ROWS / 2 - i);
      animal.finalPos = { x: 0, y };
      animal.randomPos = { x: (random() - 0.5) * SPREAD, y };
    }
  }

  private all<T>(act: (animal: Animal113) => Promise<T>): Promise<T[]> {
    return Promise.all(this._animals.map(act));
  }
}
