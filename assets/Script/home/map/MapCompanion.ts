import { Component, type Node, type Point, stopTweens, tween } from '#engine';
import { GuideType } from '../guide/NewbieGuideConst.ts';
import { NewbieGuideViewManager } from '../guide/NewbieGuideManager.ts';
import type { TravelCursor } from './pieces/TravelCursor.ts';

/** Between the middles of a level and of the bean beside it. */
const ASIDE = 148;
/** It stands on the board where a unit begins. */
const ON_BOARD = 98;
const WAY = 0.8;

/** Where the child is on the map. */
export interface Standpoint extends Point {
  /** Where the bean stands: 1 is on the right. */
  side: 1 | -1;
  /** The unit's board stands there too. */
  hasBoard: boolean;
}

/** Goes with the child from level to level. The finger shows the very first one where to tap. */
export class MapCompanion extends Component {
  cursor!: TravelCursor;
  finger!: Node;

  /** Nowhere on this map, or at a level. */
  standAt(at: Standpoint | undefined): void {
    const { node } = this.cursor;
    stopTweens(node);
    node.active = !!at;
    if (at) {
      this.face(at);
      node.position = placeBeside(at);
      this.cursor.playStandby();
    }
    this.point(at);
  }

  /** Hops on to the next level. */
  goTo(at: Standpoint): void {
    const { node } = this.cursor;
    if (!node.active) this.standAt(at);
    this.face(at);
    stopTweens(node);
    tween(node).to(WAY, placeBeside(at), 'sineInOut').start();
    void this.cursor.playArrive();
    this.point(at);
  }

  showFinger(shown: boolean): void {
    this.finger.opacity = shown ? 255 : 0;
  }

  /** The child has found the level by itself, or thanks to the finger. */
  tapped(): void {
    void this.cursor.playActive();
    if (!this.finger.active) return;
    this.finger.active = false;
    NewbieGuideViewManager.Instance.saveNewbieGuide(GuideType.LEVEL_HAND);
  }

  /** The way on is here. */
  call(): void {
    void this.cursor.playArrive();
  }

  private point(at: Standpoint | undefined): void {
    this.finger.active =
      !!at && !NewbieGuideViewManager.Instance.checkNewbieGuideIsFinish(GuideType.LEVEL_HAND);
    if (at) this.finger.setPosition(at.x + 8, at.y - 24);
  }

  private face({ side }: Standpoint): void {
    const { node } = this.cursor;
    node.scaleX = Math.abs(node.scaleX) * -side;
  }
}

const placeBeside = ({ x, y, side, hasBoard }: Standpoint): Point => ({
  x: x + side * ASIDE,
  y: y + (hasBoard ? ON_BOARD : 0),
});
