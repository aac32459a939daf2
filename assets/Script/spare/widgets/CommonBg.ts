import { Align, director } from '#engine';
import { display } from '#engine/display';
import { BaseView } from '../../app/views/BaseView.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';

/** Pixels of height below which a phone's screen counts as low. */
const LOW_SCREEN = 1600;

/** A background whose top and bottom pictures make room on tablets and low screens. */
export class CommonBg extends BaseView {
  protected override onLoad(): void {
    super.onLoad();
    const isLow = (display.canvas?.height ?? director.height) < LOW_SCREEN;
    if (!isLow && !CommonTools.Instance.getIsPad()) return;
    const top = this.GetGameObject('Top')?.getComponent(Align);
    const bottom = this.GetGameObject('Bottom')?.getComponent(Align);
    if (top) top.top = -200;
    if (bottom) bottom.bottom = -400;
    top?.updateAlignment();
    bottom?.updateAlignment();
  }
}
