import { after, type Node, tween } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { tumi } from '../../net/tumi.ts';
import type { ADModelEffect } from './ADModel.ts';
import { ADService } from './ADService.ts';
import type { AdEffectNode } from './AdEffectNode.ts';
import { AdType } from './adEntry.ts';

const HOME = '口算主页';
const POPUP = '首页弹窗广告';

/** An ad above the home page: one tap closes it, and only a parent gets further. */
export class AdPopupScript extends PopupBaseView {
  Body!: Node;
  adEffectNode!: AdEffectNode;

  private ad: ADModelEffect | undefined;
  private closed: (() => void) | undefined;

  updateData(ad: ADModelEffect, _updated?: () => void, closed?: () => void): void {
    this.ad = ad;
    this.closed = closed;
    ad.saveAdLocalData();
    const kind = ad.getAdType() === AdType.MINI_PROGRAM ? '小程序' : 'H5';
    const { adId, name } = ad;
    view({ $screen_name: HOME, custom_state: kind });
    view({ $screen_name: HOME, custom_state: adId, $utm_content: name, $element_name: POPUP });
    this.adEffectNode.setData(ad);
  }

  protected override start(): void {
    view({ $screen_name: POPUP, $utm_content: this.ad?.name, $referrer: '首页' });
  }

  protected override onEnable(): void {
    this.Body.scale = 0;
    tween(this.Body).to(0.3, { scale: 1 }, 'elasticOut').start();
  }

  close_btn(): void {
    this.close();
    this.closed?.();
    tap('关闭首页弹窗广告', { custom_state: this.ad?.adId });
  }

  unlock_btn(): void {
    const { ad } = this;
    tap('进入首页弹窗广告', { custom_state: ad?.adId, $utm_content: ad?.name });
    const { parent } = this.node;
    if (ad && parent) ADService.getInstance().handleAdBussiness(parent, ad, undefined, () => this.leave());
  }

  /** It isn't in the way any more, and a little later it is gone. */
  private leave(): void {
    if (!this.isValid) return;
    this.node.active = false;
    after(1, () => this.isValid && this.close());
  }
}

const view = (about: object) => tumi.sensors.trackEvent('$AppViewScreen', { ...about });
const tap = (element: string, about: object) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: HOME, $element_name: element, ...about });
