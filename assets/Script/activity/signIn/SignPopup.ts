/*
 * Shows the days of a sign-in with their coins, and lets the child sign today and collect the
 * award for all days. The state comes from `CompoundADManager`: `updateUI` takes it from there and
 * redraws the cells, the award and the button, so it has to follow each request that may change
 * it. It runs first on what the manager already has, and again once the backend was asked, at the
 * start and on `NewDay`. Both tap handlers share `canTap`, so that signing and collecting don't
 * overlap.
 */
import { type Button, type Label, type Node, type Prefab, Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { paintButton } from '../../app/widgets/paintButton.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { tumi } from '../../net/tumi.ts';
import { watchSession } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { payCoins } from '../../user/widgets/payCoins.ts';
import { CompoundADManager } from '../CompoundADManager.ts';
import { type SignInfo, SignInStatus, type TotalSignInfo } from './SignModel.ts';

const SCREEN = '签到界面';
/** The coins of a day fly from above its cell. */
const ABOVE = 100;
const manager = CompoundADManager.Instance;

/** Coins for each day on which the child comes back, and more for all of them. */
export class SignPopup extends PopupBaseView {
  signInfoListContainerNode!: Node;
  extraDayCount!: Label;
  extraTotalDayCount!: Label;
  extraAwardItem!: Prefab;
  extraAwardNode!: Node;
  /** To be fetched now, and later. */
  extraAwardBgSpriteFrame!: readonly PicturePath[];
  /**
   * Moved by `showDay` to above the cell that is due, so that the day's coins start from there.
   */
  goldAnimStartNode!: Node;
  extraGoldAnimStartNode!: Node;
  goldAnimEndNode!: Node;
  signBtn!: Button;

  private signInfoList: readonly SignInfo[] = [];
  private totalSignInfo: TotalSignInfo | undefined;
  private canTap = true;
  /**
   * Asked right before coins are paid; where it gives false, nothing is paid.
   */
  private readonly lasts = watchSession();

  protected override async start(): Promise<void> {
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '海岛主界面', custom_state: SCREEN });
    manager.saveSignInfoChecked();
    // Draws what the manager already holds, so that the first picture needn't wait for the
    // backend.
    this.updateUI();
    eventCenter.on('NewDay', this.readDays, this);
    await this.readDays();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    // Without this, `NewDay` would go on calling a destroyed popup.
    eventCenter.targetOff(this);
  }

  /** The child may have logged in a moment ago, or yesterday, when another sign-in ran. */
  private async readDays(): Promise<void> {
    await manager.findSignIn();
    this.updateUI();
  }

  updateUI(): void {
    // Callers come here after waiting for the backend, and the popup may have been destroyed by
    // then.
    if (!this.isValid) return;
    this.signInfoList = manager.getSingInfoList() ?? [];
    this.totalSignInfo = manager.getSignExtraInfo();
    // Cells are named from 1 while the list counts from 0: the first entry goes to `SignItem1`.
    for (const [i, day] of this.signInfoList.entries()) this.showDay(day, `SignItem${i + 1}`);
    if (this.totalSignInfo) this.showAward(this.totalSignInfo);
    // A grey button still takes taps; `onTapSign` answers them with a toast.
    paintButton(this.signBtn, manager.hasGettingSign() ? 'green' : 'grey');
    eventCenter.emit('compound_ad_state_changed');
  }

  private showDay({ dayIndex, signInStatus, awardReceived, awardDetail }: SignInfo, name: string): void {
    const cell = this.signInfoListContainerNode.getChildByName(name);
    if (!cell) return;
    cell.active = !!awardDetail?.length;
    const isDue = signInStatus === SignInStatus.NOT_SIGN_IN;
    const text = (part: string, value: string) => {
      cell.getChildByName(`content/${part}`)!.getComponent<Label>('Label')!.text = value;
    };
    text('day', `第${CommonTools.Instance.getNumberWord(String(dayIndex + 1))}天`);
    text('count', `X${awardDetail?.[0]?.count ?? 0}`);
    cell.getChildByName('content/bg_getting')!.active = isDue;
    cell.getChildByName('content/bg_locked')!.active = !isDue;
    cell.getChildByName('gotMask')!.active = awardReceived;
    // The start of the coins moves only for a due day, so it stays where it was once that day is
    // signed.
    if (!isDue) return;
    const { x, y } = cell.worldPosition;
    this.goldAnimStartNode.worldPosition = { x, y: y + ABOVE };
  }

  private showAward(totals: TotalSignInfo): void {
    const { totalAwardAvailable, totalAwardDetail, totalAwardReceived } = totals;
    if (!totalAwardAvailable || !totalAwardDetail) return;
    this.extraDayCount.text = String(totals.userAccumulatedCount);
    this.extraTotalDayCount.text = `签到${totals.rewardCount}天可获得以下奖励`;
    // The entries are built anew at each redraw. The loop runs over a copy, so it skips none if
    // destroying changes the child list.
    for (const entry of [...this.extraAwardNode.children]) entry.destroy();
    for (const { count } of totalAwardDetail) {
      const entry = this.extraAwardNode.addChild(this.extraAwardItem.instantiate());
      entry.getChildByName('count')!.getComponent<Label>('Label')!.text = `X${count}`;
      entry.getChildByName('root/gotmask')!.active = totalAwardReceived;
      const isDue = totals.isAwardGetting();
      const ground = entry.getChildByName('root/bg')!.getComponent(Sprite)!;
      // The first picture is for an award that can be collected now, the second for one that
      // can't.
      ground.picture = this.extraAwardBgSpriteFrame[isDue ? 0 : 1]!;
      const light = entry.getChildByName('root/light')!;
      light.active = isDue;
      if (!isDue) continue;
      tween(light).by(4, { angle: -360 }).repeatForever().start();
      const coin = entry.getChildByName('root/gold')!;
      tween(coin).to(1, { scale: 0.8 }).to(1, { scale: 1 }).repeatForever().start();
    }
  }

  async onTapSign(): Promise<void> {
    if (!this.canTap) return;
    tap('签到按钮');
    if (!manager.hasGettingSign()) {
      void ToastManager.Instance.showToast('您已签到,明天再来');
      return;
    }
    // From here until the list has been read again, further taps do nothing, so one day isn't
    // signed twice.
    this.canTap = false;
    // Kept before signing, since the list read afterwards may no longer give this day as the
    // current one.
    const today = manager.getCurrentSignInfo()!;
    const isAnswered = await ToastManager.Instance.awaiting(manager.sign());
    const pay = () => void this.pay(today.awardDetail![0]!.count, this.goldAnimStartNode);
    if (isAnswered) pay();
    await manager.requestSignInfo();
    // The answer may have got lost: what the backend knows counts.
    const known = manager.getSingInfoList()?.find(({ dayIndex }) => dayIndex === today.dayIndex);
    // Runs only without an answer, so it can't pay on top of the payment above. For day index 2, a
    // list that now shows that day as `SIGNED_IN` pays its coins; one that still shows it as due
    // brings the toast.
    if (!isAnswered && known?.signInStatus === SignInStatus.SIGNED_IN) pay();
    else if (!isAnswered) void ToastManager.Instance.showToast('签到失败，请稍后再试');
    this.updateUI();
    this.canTap = true;
  }

  async onTapExtraAward(): Promise<void> {
    // The same object serves through the whole request, even if a redraw puts another into
    // `totalSignInfo`.
    const totals = this.totalSignInfo;
    if (!this.canTap || !totals?.isAwardGetting()) return;
    this.canTap = false;
    const fail = (reason: unknown) => {
      void ToastManager.Instance.showToast('领取失败，请稍后再试');
      UserCenter.UpLoadKeywordLog(reason, 'receiveTotalAward');
    };
    await manager.receiveTotalAward(() => {
      // From now on `isAwardGetting` gives false for these totals, so they can't be collected
      // again.
      totals.totalAwardReceived = true;
      void this.pay(totals.totalAwardDetail?.[0]?.count ?? 0, this.extraGoldAnimStartNode);
      this.updateUI();
    }, fail);
    // The next seven days may have begun.
    await manager.requestSignInfo();
    this.updateUI();
    this.canTap = true;
  }

  override onTapClose(): void {
    this.close();
    tap('关闭按钮');
  }

  /** Also to a child that has closed the popup meanwhile. */
  private async pay(coins: number, startNode: Node): Promise<void> {
    if (!this.lasts()) return;
    await payCoins(this, { coins, startNode, endNode: this.goldAnimEndNode });
    // Waits for the coins, so that achievements are told of only after the payment is done.
    manager.tellAchievements();
  }
}

const tap = (element: string) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: element });
