import { Component, type Node, type Prefab } from '#engine';
import type { Standing } from '../../../frame/pictures/groups.ts';
import type { Run } from '../../../frame/Run.ts';
import { Animal116 } from './Animal116.ts';

/** Of an animal with the air around it, and how far below its middle its feet are. */
const SIZE = 118;
const FEET = 46;

/** The animals of a land or of a card. They stay for the whole level, and are dressed anew for each question. */
export abstract class Herd116<A extends Animal116 = Animal116> extends Component {
  animalPfb!: Prefab;
  animalContainer!: Node;

  protected run!: Run;
  protected _animals: readonly A[] = [];
  private readonly _allAnimals: A[] = [];

  /** Animals with their places, unseen so far. */
  protected gather({ size, places }: Standing): void {
    const all = this._allAnimals;
    while (all.length < places.length)
      all.push(this.animalContainer.addChild(this.animalPfb.instantiate()).getComponent(Animal116) as A);
    for (const { node } of all) node.active = false;
    this._animals = all.slice(0, places.length);
    const scale = size / SIZE;
    for (const [i, animal] of this._animals.entries()) {
      const { x, y } = places[i]!;
      animal.finalPos = { x, y: y - FEET * scale };
      animal.randomPos = animal.finalPos;
      animal.node.position = animal.finalPos;
      animal.node.scale = scale;
    }
  }

  protected dress(kind: { spine: string }): void {
    for (const animal of this._animals) animal.init(kind);
  }

  protected show(): void {
    for (const { node } of this._animals) node.active = true;
  }

  protected all<T>(act: (animal: A) => Promise<T>): Promise<T[]> {
    return Promise.all(this._animals.map(act));
  }
}
