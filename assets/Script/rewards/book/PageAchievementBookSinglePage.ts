import { Component, intersects, type Prefab, type Rect } from '#engine';
import type { ResLoader } from '../../app/assets/ResLoader.ts';
import type { AchievementDataItem } from '../achievements/AchievementDataItem.ts';
import { AchievementBookBadgeListItem } from './AchievementBookBadgeListItem.ts';

/** Has its badges only while it is in sight, or next to what is. */
export class PageAchievementBookSinglePage extends Component {
  pbItem!: Prefab;

  data: AchievementDataItem[] = [];
  resLoader!: ResLoader;
  /** In the world. */
  outerAABB: Rect | null = null;
  selfAABB: Rect | null = null;
  lastFrameIntersect = false;
  dataRendered = false;

  updateData(data: AchievementDataItem[], resLoader: ResLoader): void {
    this.data = data;
    this.resLoader = resLoader;
  }

  setOuterBoundingBox(outerBoundingBox: Rect): void {
    this.outerAABB = outerBoundingBox;
  }

  protected override update(): void {
    if (!this.outerAABB) return;
    this.selfAABB = this.node.boxInWorld;
    const isInSight = intersects(this.selfAABB, this.outerAABB);
    if (isInSight !== this.lastFrameIntersect) this.setActive(isInSight);
    this.lastFrameIntersect = isInSight;
  }

  setActive(isActive: boolean): void {
    if (isActive === this.dataRendered) return;
    this.dataRendered = isActive;
    if (!isActive) for (const cell of [...this.node.children]) cell.destroy();
    else
      for (const order of this.data) {
        const cell = this.node.addChild(this.pbItem.instantiate());
        cell.getComponent(AchievementBookBadgeListItem)!.updateData(order, this.resLoader);
      }
  }
}
