/*
 * Runs one field from bare plots to harvest. init creates the plots and leaves the field waiting;
 * the Answered state makes them grow and ends in GrowUp, which harvest requires. Whoever sows or
 * previews must set vegetableCFG before changing the state, because the plots take it from the
 * field. During the harvest a timer compares the harvester's position with the plots.
 */
import { Component, director, Layout, type Node, type Prefab, tween } from '#engine';
import type { Harvester99 } from './Harvester99.ts';
import {
  HARVEST_TIME,
  HARVESTER_WIDTH,
  LandState99,
  type VegetableCFG,
  VegetableState99,
  VegetableType,
} from './TopicDefine99.ts';
import { Vegetable99 } from './Vegetable99.ts';

/** Between the plots' and the bed's edge; the field can be hit a little beyond it. */
const RIM = 22;
const REACH = 16;

/** A field asks for as many seeds as it has plots. */
export class Land99 extends Component {
  vegetablePfb!: Prefab;
  container!: Node;
  bed!: Node;
  /** Shines while seeds are held over the field. */
  highlight!: Node;
  harvester!: Harvester99;

  /**
   * Matches no real count until init has run.
   */
  answer = -2;
  vegetableCFG: VegetableCFG | null = null;
  private _vegetables: Vegetable99[] = [];
  private _state = LandState99.None;

  init(num: number): void {
    this.answer = num;
    const { container, bed } = this;
    for (let i = 0; i < num; i++) {
      const plot = container.addChild(this.vegetablePfb.instantiate()).getComponent(Vegetable99)!;
      void plot.setState(VegetableState99.Land);
      this._vegetables.push(plot);
    }
    // The layout must run before its size is read, as the sizes below build on it: a container of
    // 200 by 100 gives a bed of 244 by 144, a node of 276 by 176 and a harvester at y = 16 - 72 =
    // -56.
    container.getComponent(Layout)?.updateLayout();
    bed.setSize(container.width + 2 * RIM, container.height + 2 * RIM);
    this.highlight.setSize(bed.width + 20, bed.height + 20);
    this.node.setSize(bed.width + 2 * REACH, bed.height + 2 * REACH);
    this.harvester.node.y = 16 - bed.height / 2;
    void this.setState(LandState99.Initial);
  }

  match(num: number): boolean {
    return num === this.answer;
  }

  /** Settles when the field has grown, where that is what it is to do. */
  async setState(state: LandState99): Promise<void> {
    // Stored before anything is awaited, so isFree is false as soon as seeds are accepted, while
    // the plots still grow.
    this._state = state;
    if (state === LandState99.Answered) await this.vegetableGrow();
    else if (state === LandState99.Preview) this.preview();
  }

  /** Waits for seeds. */
  isFree(): boolean {
    return this._state === LandState99.Initial;
  }

  isAnswered(): boolean {
    return this._state === LandState99.Answered;
  }

  isGrowUp(): boolean {
    return this._state === LandState99.GrowUp;
  }

  setHighlight(isOn: boolean): void {
    this.highlight.active = isOn;
  }

  /** One plot after another. */
  async vegetableGrow(): Promise<void> {
    const growing = this._vegetables.map(async (plot, i) => {
      // The first plot starts at once, the fourth after 0.3 seconds.
      if (i) await this.wait(0.1 * i);
      plot.vegetableCFG = this.vegetableCFG;
      await plot.setState(VegetableState99.Seeded);
    });
    await Promise.all(growing);
    // Set after the slowest plot has finished; until then harvest returns without doing anything.
    this._state = LandState99.GrowUp;
  }

  preview(): void {
    for (const plot of this._vegetables) {
      plot.vegetableCFG = this.vegetableCFG;
      void plot.setState(VegetableState99.Preview);
    }
  }

  /** The harvester drives over the whole screen. */
  harvest(): void {
    if (!this.isGrowUp()) return;
    const { harvester } = this;
    harvester.playHarvest(this.vegetableCFG?.vegetableType ?? VegetableType.None);
    // Starts at the right edge of the screen at its own height; the tween ends one harvester's
    // width beyond the left edge.
    harvester.node.worldPosition = { x: director.width, y: harvester.node.worldPosition.y };
    // Must be unscheduled when the drive ends, or it would go on checking a stopped harvester.
    this.schedule(this.checkHarvest, 0.1);
    tween(harvester.node)
      .to(HARVEST_TIME, { worldPosition: { x: -HARVESTER_WIDTH } })
      .call(() => {
        this.unschedule(this.checkHarvest);
        harvester.stop();
      })
      .start();
  }

  /**
   * An arrow function in a field keeps this bound, and gives schedule and unschedule the same
   * reference.
   */
  readonly checkHarvest = (): void => {
    const { harvester } = this;
    const { x } = harvester.node.worldPosition;
    // Plots already harvested are left out, so a plot isn't cut again while the harvester is still
    // over it.
    const reached = this._vegetables.filter((plot) => !plot.isHarvested() && plot.contains(x));
    for (const plot of reached) void plot.setState(VegetableState99.Harvested);
    // The first cut loads the cart; the flag keeps later plots from setting the skin again.
    if (reached.length && !harvester.hitVegetable) harvester.playHarvestFruitful();
  };
}
