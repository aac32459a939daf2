import type { Random } from '#curriculum/random';
import { Button, director, type Node, type Point } from '#engine';
import type { PlayedLevel } from './PlayedLevel.ts';

/** Taps anywhere, drags what can't be dragged, wants out and comes back, and puts the phone away. */
export class ClumsyChild {
  private readonly habits: readonly (() => Promise<void>)[];

  constructor(
    private readonly level: Pick<PlayedLevel, 'stage' | 'canAnswer' | 'answer'>,
    private readonly random: Random,
  ) {
    const { stage } = level;
    this.habits = [
      () => stage.tap(this.place()),
      () => stage.tap(this.button() ?? this.place()),
      () => this.tapTwice(this.button() ?? this.place()),
      () => stage.drag(this.place(), this.place()),
      () => stage.advance(this.random.next()),
      () => this.putAway(),
      () => this.answer(),
      () => this.answer(),
    ];
  }

  act(): Promise<void> {
    return this.random.pick(this.habits)();
  }

  private place(): Point {
    return { x: this.random.next() * director.width, y: this.random.next() * director.height };
  }

  private button(): Node | undefined {
    const buttons = director.world
      .getComponentsInChildren(Button)
      .filter(({ node }) => node.activeInHierarchy);
    return buttons.length ? this.random.pick(buttons).node : undefined;
  }

  private async tapTwice(target: Node | Point): Promise<void> {
    const at = 'worldPosition' in target ? target.worldPosition : target;
    await this.level.stage.tap(at);
    await this.level.stage.tap(at);
  }

  private async putAway(): Promise<void> {
    director.hide('page');
    await this.level.stage.advance(0.1);
    director.show('page');
  }

  private async answer(): Promise<void> {
    if (this.level.canAnswer) await this.level.answer(this.random.next() < 0.7);
  }
}
