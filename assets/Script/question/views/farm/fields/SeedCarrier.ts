import { Component } from '#engine';
import type { VegetableCFG } from './TopicDefine99.ts';
import { BagState100 } from './TopicDefine100.ts';

/** Seeds that the child carries to a field. */
export abstract class SeedCarrier extends Component {
  /** Of its size, while nobody holds it. */
  restScale = 1;

  num = 0;
  vegetableCFG: VegetableCFG | null = null;
  protected _state = BagState100.None;

  init(num: number, cfg: VegetableCFG | null): void {
    this.num = num;
    this.vegetableCFG = cfg;
    this.node.scale = this.restScale;
    this.setState(BagState100.Initial);
  }

  /** What moves it, and gives it its size while it is carried, is up to the scene. */
  setState(state: BagState100): void {
    this._state = state;
  }

  isDumped(): boolean {
    return this._state === BagState100.Dumped;
  }

  isPreviewed(): boolean {
    return this._state === BagState100.Preview;
  }
}
