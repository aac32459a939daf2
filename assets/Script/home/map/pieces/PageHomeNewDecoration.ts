import type { Sprite } from '#engine';
import { BaseView } from '../../../app/views/BaseView.ts';
import type { Land } from '../road/lands.ts';
import { liven } from './liven.ts';

/** What stands beside the road, with what moves on it. */
export class PageHomeNewDecoration extends BaseView {
  sprDecoration!: Sprite;
  moving!: Sprite;

  data: Land | undefined;
  slotIndex = 0;

  updateData(land: Land, slotIndex: number): void {
    this.data = land;
    this.slotIndex = slotIndex;
    const { picture, moving } = land.landmarks[slotIndex % land.landmarks.length]!;
    this.sprDecoration.picture = picture;
    this.moving.node.active = !!moving;
    if (!moving) return;
    this.moving.picture = moving.picture;
    liven(this.moving.node, moving);
  }
}
