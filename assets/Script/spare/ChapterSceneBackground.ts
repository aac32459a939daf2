import { Component, type Node, type Prefab, tween } from '#engine';
import { CommonTools } from '../data/tools/CommonTools.ts';

/** The islands of a chapter's picture pop up one after the other. */
export class ChapterSceneBackground extends Component {
  /** One for each place. */
  Skeleton_perfabs: Prefab[] = [];
  islands_posNodes: Node[] = [];

  protected override start(): void {
    let at = 0;
    this.Skeleton_perfabs.forEach((prefab, i) => {
      this.scheduleOnce(() => this.popUp(prefab, this.islands_posNodes[i]!), at);
      at += 0.2 + 0.2 * CommonTools.Instance.MathRandom();
    });
  }

  private popUp(prefab: Prefab, place: Node): void {
    const island = place.addChild(prefab.instantiate());
    island.scale = 0;
    tween(island).to(0.3, { scale: 1 }, 'elasticOut').start();
  }
}
