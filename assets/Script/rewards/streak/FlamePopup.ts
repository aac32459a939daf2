import {
  type Component,
  director,
  type Figure,
  type Label,
  type Node,
  type Sprite,
  tween,
  wait,
} from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { tumi } from '../../net/tumi.ts';
import { Run } from '../../question/frame/Run.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { FlamePopupDayItem } from './FlamePopupDayItem.ts';

/** The home page's menu, as far as the flame flies to it. */
interface HomeMenu extends Component {
  flameImg: Sprite;
  flameNode: Node;
  updateFlame(): void;
}

/** From the left edge, where the guide is as large as it is drawn. */
const GUIDE_X = 270;
/** The icon's flame stands this much lower than the icon's middle. */
const ICON_FOOT = 22;
const ICON_SIZE = 0.3;
/** Seconds. */
const FADE = 0.2;
const FLIGHT = 0.7;
const BUMP = 0.1;

/** The practice streak: the week's flames where the child asked for them, else today's flame being lit. */
export class FlamePopup extends PopupBaseView {
  titleDay!: Label;
  /** Sunday first. */
  dayItems!: FlamePopupDayItem[];
  flameSke!: Figure;
  guideSke!: Figure;
  dayItemsNode!: Node;

  private isClicked = true;
  private _onClickable = false;
  private run!: Run;

  init(isClicked: boolean): void {
    this.isClicked = isClicked;
  }

  /** The ground was tapped. */
  onClick(): void {
    if (this._onClickable) this.close();
  }

  protected override onLoad(): void {
    super.onLoad();
    this.isReleaseSelf = false;
    this.run = new Run(this.node);
    this.guideSke.node.active = false;
  }

  protected override start(): void {
    void this._popup();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  private async _popup(): Promise<void> {
    try {
      // The backend may not have heard of today yet.
      const days = String(Math.max(this.flameModel.getValidDays(), this.isClicked ? 0 : 1));
      tumi.sensors.trackEvent('$AppViewScreen', {
        $screen_name: '火苗页面',
        $element_name: this.isClicked ? '点击icon后' : '完成练习后',
        custom_state: days,
      });
      this.titleDay.text = `${days}天`;
      this.dayItemsNode.active = this.isClicked;
      await (this.isClicked ? this.handleActive() : this.handleAuto());
    } catch (error) {
      tell(error);
      // Whatever went wrong, nobody is kept here.
      this.close();
    }
  }

  private async handleActive(): Promise<void> {
    // In the morning its week is over: the menu shows the new day.
    eventCenter.on('NewDay', () => this.close(), this);
    const today = new Date().getDay();
    const week = this.flameModel.getRecent7DayRecords().slice(-today - 1);
    for (const [day, item] of this.dayItems.entries()) item.init(week[day]);
    const isLit = this.flameModel.hasTodayRecord();
    if (isLit) void this.run.sound(AudioClips.Instance.flameBurn);
    this.flameSke.play(isLit ? 'fire_normal' : 'extinct_normal');
    if (!LocalDataManager.Instance.getSingleValue(PLAYERPVEDATA.FlameGuide))
      await this.playGuide(isLit).catch(tell);
    this._onClickable = true;
  }

  /** The first time the bean tells what the flame is. */
  private async playGuide(isLit: boolean): Promise<void> {
    LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.FlameGuide, '1');
    const { node } = this.guideSke;
    node.worldPosition = { x: GUIDE_X * node.worldScale.x, y: node.worldPosition.y };
    const { flameHaveRecord, flameNoRecord } = AudioClips.Instance;
    const voice = isLit ? flameHaveRecord : flameNoRecord;
    await this.run.until(this.resLoader.load(voice));
    void this.run.sound(voice);
    node.active = true;
    await this.run.playFigure(this.guideSke, isLit ? 'have_record' : 'no_record');
  }

  /** Counts as seen from its first moment, and ends by itself. */
  private async handleAuto(): Promise<void> {
    LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.FlameLastOpenTime, String(Date.now()));
    services.PlayerGuideDataManager.ReportPlayerGuideData();
    await this.playLightFlame();
    await this.run.wait(1);
    await this.showTween();
  }

  private async playLightFlame(): Promise<void> {
    this.flameSke.play('extinct_normal');
    await this.run.wait(1);
    void this.run.sound(AudioClips.Instance.flameIgnite);
    await this.run.playFigure(this.flameSke, 'fire');
    this.flameSke.play('fire_normal');
  }

  /** The flame flies into the menu's icon, whose counter goes up. The popup ends then, whatever becomes of the menu. */
  private async showTween(): Promise<void> {
    const menu = director.scene?.getComponentInChildren<HomeMenu>('PageHomeNewMenu');
    const icon = menu?.flameImg.node;
    if (!menu || !icon?.activeInHierarchy) {
      menu?.updateFlame();
      this.close();
      return;
    }
    // Above the popup's shade until that has gone, then a part of the menu.
    const flame = this.flameSke.node.setParent(director.canvas, true);
    tween(this.node)
      .to(FADE, { opacity: 0 }, 'cubicOut')
      .call(() => {
        this.node.active = false;
        flame.setParent(menu.node, true);
      })
      .start();
    const { x, y } = icon.worldPosition;
    tween(flame)
      .to(FLIGHT, { worldPosition: { x, y: y - ICON_FOOT }, scale: ICON_SIZE }, 'cubicOut')
      .call(() => {
        flame.opacity = 0;
        menu.updateFlame();
        tween(menu.flameNode).to(BUMP, { scale: 1.2 }, 'cubicOut').to(BUMP, { scale: 1 }, 'cubicIn').start();
      })
      .delay(2 * BUMP)
      .call(() => flame.destroy())
      .start();
    await wait(FLIGHT + 2 * BUMP);
    this.close();
  }

  private get flameModel() {
    return UserCenter.Instance.userModel.flameModel;
  }
}

function tell(error: unknown): void {
  QZLog.error(LOG_TAG.FlamePopup, String(error), String((error as { reason?: unknown } | undefined)?.reason));
}
