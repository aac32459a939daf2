import { Component, type Figure, type Node } from '#engine';
import { Utils } from '../../data/tools/Utils.ts';
import type { Run } from '../../question/frame/Run.ts';

const LENGTH = 2;
/** Seconds until the sound of each: the bird and the soap bubble take their time. */
const SILENCE = [0, 0, 0.5, 1];

/** Little scenes between two questions, in which the child can breathe. */
export class Breaks extends Component {
  /** Veil and ground; there with any of the figures. */
  stage!: Node;
  figures: readonly Figure[] = [];

  /** Plays the break of that number, or any, with its sound. */
  async play(run: Run, number = this.draw()): Promise<void> {
    const figure = this.figures[number];
    if (!figure) return;
    this.stage.active = true;
    for (const other of this.figures) other.node.active = other === figure;
    figure.play('play', { loop: false });
    void run.wait(SILENCE[number] ?? 0).then(() => run.sound(`Audio/PVE/break_${number + 1}`));
    await run.wait(LENGTH);
    this.hide();
  }

  hide(): void {
    this.stage.active = false;
  }

  private draw(): number {
    return this.figures.indexOf(Utils.getRandomItemOfArray(this.figures)!);
  }
}
