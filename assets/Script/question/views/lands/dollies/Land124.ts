import { AudioController } from '../../../../app/sound/AudioController.ts';
import { inOrder } from '../../../frame/pictures/groups.ts';
import type { Run } from '../../../frame/Run.ts';
import { NumberLand } from '../sums/NumberLand.ts';
import type { Animal124 } from './Animal124.ts';
import { type AnimalCfg124, DOLLY, MAX_ANIMAL } from './TopicDefine124.ts';

/** Dollies are longer than animals. */
const DOLLY_EDGE = 36;

/** A number, its parts or their sum, as a land with animals or with dollies for them. */
export class Land124 extends NumberLand<Animal124> {
  /** Of the screen, from which its animals come: -1 is the left one. */
  side: -1 | 1 = 1;

  animalCfg!: AnimalCfg124;
  private _isDolly = false;
  private count = 0;
  /** Of animals on any of the three lands. */
  private most = 0;

  /** `question` is a number, or "?" where the child puts dollies. */
  init(run: Run, question: string, isDolly: boolean, animalCfg: AnimalCfg124, most: number): void {
    Object.assign(this, { run, animalCfg, most, num: Number(question), _isDolly: isDolly });
    this.showPlot();
    this.stand(this.isBlank() ? 0 : this.num);
  }

  isDolly(): boolean {
    return this._isDolly;
  }

  isFull(): boolean {
    return this.count >= MAX_ANIMAL;
  }

  getAnimalNumber(): number {
    return this.count;
  }

  getAnimals(): readonly Animal124[] {
    return this._animals;
  }

  async playIn(): Promise<void> {
    if (this.isBlank()) return;
    void AudioController.Instance.playOneShot(this.animalCfg.runAudio);
    this.show();
    await this.all((animal) => animal.playIn(this.run));
  }

  addAnimal(): void {
    this.stand(this.count + 1);
    this.show();
    this.questionMark.active = false;
    this._animals.at(-1)!.jumpIn();
  }

  async playWrong(): Promise<void> {
    await this.all((animal) => animal.playWrong(this.run));
    if (this.isBlank()) this.clear();
  }

  clear(): void {
    this.stand(0);
    this.questionMark.active = true;
  }

  preview(answer: string | undefined): void {
    this.questionMark.active = false;
    if (answer !== undefined) this.stand(Math.min(MAX_ANIMAL, Number(answer) || 0));
    this.show();
    for (const animal of this._animals) animal.preview();
  }

  private stand(count: number): void {
    this.count = count;
    const { width, height } = this.room;
    const area = { width: width - (this._isDolly ? DOLLY_EDGE : 0), height };
    this.gather(inOrder(count, area, Math.max(count, this.most)));
    this.dress(this._isDolly ? DOLLY : this.animalCfg);
    for (const animal of this._animals) Object.assign(animal, { isDolly: this._isDolly, side: this.side });
  }
}
