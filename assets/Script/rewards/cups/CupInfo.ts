/*
 * Shows a single cup in a popup: its name, the day it was won and its picture, grey and without
 * light until it is won. Nothing here fetches data; whoever opens the popup passes the cup through
 * init, and without one the prefab's contents stay.
 */
import type { Label, Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import type { Cup } from '../../net/api/learning.ts';
import { tumi } from '../../net/tumi.ts';
import { cupPicture, isWon } from './cups.ts';

const SCREEN = '奖杯详情页面';

/** A cup by itself, and when it was won. */
export class CupInfo extends PopupBaseView {
  title!: Label;
  date!: Label;
  sprCup!: Sprite;
  /** By grade. */
  sfCups!: PicturePath[];
  light!: Node;

  protected override start(): void {
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN });
  }

  init(cup: Cup | undefined): void {
    if (!cup) return;
    this.title.text = cup.knowledgePointName;
    // The time part is cut off at the space: '2027-05-18 10:20:30' is shown as 2027-05-18.
    this.date.text = isWon(cup) ? `获得时间：${(cup.finishTime ?? '').split(' ')[0]}` : '';
    this.sprCup.picture = cupPicture(cup, this.sfCups);
    this.sprCup.grayscale = !isWon(cup);
    this.light.active = isWon(cup);
  }

  override onTapClose(): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: '点击页面中任意一点' });
    this.close();
  }
}
