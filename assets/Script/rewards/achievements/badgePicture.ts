import type { Label, Sprite, SpriteFrame } from '#engine';
import { type ResLoader, ResType } from '../../app/assets/ResLoader.ts';
import { type AchievementDataItem, AchievementType, isReached, keyOf } from './AchievementDataItem.ts';
import { AchievementDataManager } from './AchievementDataManager.ts';

interface BadgeView {
  spriteBadge: Sprite;
  /** The number on a badge; plain achievements have none. */
  labelRank: Label;
  resLoader: ResLoader;
}

/** The packaged row of an order: its texts and its picture. */
export const rowOf = (order: AchievementDataItem): AchievementDataItem | undefined =>
  AchievementDataManager.Instance.localAchievementMap.get(keyOf(order));

/** Shows an order's picture, grey until it is reached. Resolves when it has come; false when it can't be loaded. */
export function showBadge(
  view: BadgeView,
  order: AchievementDataItem,
  isWon = isReached(order),
): Promise<boolean> {
  const { spriteBadge, labelRank, resLoader } = view;
  labelRank.text = order.groupOrder;
  labelRank.node.active = false;
  spriteBadge.grayscale = !isWon;
  const path = `Texture/achievementBadge/${rowOf(order)?.nameIcon || order.groupName}/spriteFrame`;
  return new Promise((resolve) => {
    resLoader.loadRes(path, ResType.SpriteFrame, (error, picture: SpriteFrame | null) => {
      // What was released meanwhile has nobody to tell.
      if (!spriteBadge.isValid) return;
      if (picture) {
        spriteBadge.spriteFrame = picture;
        labelRank.node.active = order.type === AchievementType.Badge;
      } else console.warn('徽章图片加载失败', path, error);
      resolve(!!picture);
    });
  });
}
