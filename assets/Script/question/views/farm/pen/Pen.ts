import { Component, director, type Node, type Point, type Prefab, stopTweens, tween } from '#engine';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { questionContext } from '../../../frame/questionContext.ts';
import { Animal103 } from './Animal103.ts';
import { ANIMAL_HEIGHT, type AnimalCfg103, FarmState } from './TopicDefine103.ts';

/** Seconds in which a crowd runs in or out. */
const RUN = 3;

/** Where an animal stands, and how large it is there. */
export interface Stand extends Point {
  cfg: AnimalCfg103;
  scale: number;
}

/** Animals that come running, wait to be counted, and leave when they have been. Its size is their pasture's. */
export abstract class Pen extends Component {
  animalPfb!: Prefab;

  protected cfgs: readonly AnimalCfg103[] = [];
  private _animals: Animal103[] = [];
  /** Where they stand, on a pasture of that size. */
  private stands: readonly Stand[] = [];
  private pasture = { width: 0, height: 0 };
  /** Animals that wait for the next question. */
  private _animalPool: Node[] = [];

  /** Places that the animals find for themselves. */
  protected abstract findStands(): Stand[];

  setState(state: FarmState): void {
    if (state === FarmState.Initial) void this.runIn();
    else if (state === FarmState.Idle) for (const animal of this._animals) animal.playIdle();
    else if (state === FarmState.AnimalOut) void this.runOut();
    else if (state === FarmState.Preview) {
      stopTweens(this.node);
      this.node.x = 0;
      for (const animal of this._animals) animal.preview();
    }
  }

  protected override onLoad(): void {
    this.node.on('size-changed', this.place, this);
  }

  protected override onDestroy(): void {
    for (const node of this._animalPool) node.destroy();
  }

  private async runIn(): Promise<void> {
    this.gather();
    // Who stands further down is nearer.
    this.stands = this.findStands().sort((a, b) => b.y - a.y);
    this.pasture = { width: this.node.width, height: this.node.height };
    this._animals = this.stands.map(({ cfg }) => {
      const node = this.node.addChild(this._animalPool.pop() ?? this.animalPfb.instantiate());
      const animal = node.getComponent(Animal103)!;
      animal.init(cfg);
      animal.playIn();
      return animal;
    });
    this.place();
    const { node } = this;
    stopTweens(node);
    node.worldPosition = { x: director.width + this.halfWidth, y: node.worldPosition.y };
    if (questionContext(this.node) === 'level') this.sound();
    if (
      await tween(node)
        .to(questionContext(this.node) === 'level' ? RUN : 0, { x: 0 }, 'sineOut')
        .play()
    )
      this.setState(FarmState.Idle);
  }

  /** A foldable may be opened or closed among them: each keeps its part of the pasture. */
  private place(): void {
    const { node, pasture, stands } = this;
    const [across, down] = [node.width / pasture.width, node.height / pasture.height];
    for (const [i, animal] of this._animals.entries()) {
      const { x, y, scale } = stands[i]!;
      const half = (scale * ANIMAL_HEIGHT) / 2;
      const size = Math.min(across, down);
      animal.node.setPosition(x * across, (y + half) * down - half * size).scale = scale * size;
    }
  }

  private async runOut(): Promise<void> {
    for (const animal of this._animals) animal.playIn();
    this.sound();
    const { node } = this;
    stopTweens(node);
    const away = { x: -this.halfWidth };
    if (await tween(node).to(RUN, { worldPosition: away }, 'sineIn').play()) this.gather();
  }

  private gather(): void {
    for (const { node } of this._animals) {
      node.removeFromParent();
      this._animalPool.push(node);
    }
    this._animals = [];
  }

  private sound(): void {
    for (const { runAudio } of this.cfgs) void AudioController.Instance.playOneShot(runAudio);
  }

  private get halfWidth(): number {
    return this.node.boxInWorld.width / 2;
  }
}
