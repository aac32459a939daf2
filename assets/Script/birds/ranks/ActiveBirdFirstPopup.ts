import { rescueScore } from '#curriculum/packaged/rescue';
import type { ClickEvent, Label, Node } from '#engine';
import { awaitHere } from '../../app/popups/awaitHere.ts';
import { Dialog } from '../../app/popups/Dialog.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { HomeEvent, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import TimeUtil from '../../data/tools/TimeUtil.ts';
import { returnToMap } from '../../level/scene/returnToMap.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { tumi } from '../../net/tumi.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { entryFee } from '../entryFee.ts';
import { preloadRescue } from '../run/birdTopics.ts';
import type { PosterColumn } from './PosterColumn.ts';
import type { RankBoard } from './RankBoard.ts';
import { cut, join, placeFor, placeOf, type Rank } from './ranking.ts';

const POSTER = '小鸟海报弹窗';
const GUEST_TOP = 259;

interface ResultData {
  saveBirdNum: number;
  /** Seconds. */
  completionTime: number;
}

/** The poster of the save-bird activity, and, where a rescue went well, what it has brought. */
export class ActiveBirdFirstPopup extends PopupBaseView {
  /** The best children of the country. The poster's door fetches them anew; results change them. */
  static RankDataList: Rank[] = [];

  TimeStr!: Label;
  NoGoldDes!: Node;
  GoldDes!: Node;
  BottomList!: Node;
  /** The poster's block, and the result's. */
  Top1!: Node;
  Top2!: Node;
  birdNum!: Label;
  score!: Label;
  useTime!: Label;
  RankBg!: RankBoard;
  GoBtn!: Node;
  column!: PosterColumn;

  /** Of the run that went well; the poster has none. */
  private points: number | null = null;

  private get isResult(): boolean {
    return this.points !== null;
  }

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, this.loginSuccessCall, this);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  protected override start(): void {
    const { isResult, points } = this;
    this.Top1.active = !isResult;
    this.Top2.active = isResult;
    this.BottomList.active = isResult;
    const isListed = isResult || UserCenter.Instance.isUserLogin();
    if (!isListed) this.column.top = GUEST_TOP;
    // Its place is kept while the list is on its way.
    this.showRankBg(isListed);
    if (points !== null) this.showResult(points);
    else void this.showPoster();
  }

  loginSuccessCall(): void {
    this.close();
  }

  // ---- the poster

  private async showPoster(): Promise<void> {
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: POSTER });
    const activity = ActivityManager.Instance.saveBirdActivity;
    const isDue = entryFee.isDue;
    this.GoldDes.active = isDue;
    this.NoGoldDes.active = !isDue;
    this.GoBtn.active = !!activity?.canTrigger();
    if (activity) {
      const days = [activity.startTimeStamp, activity.latestTriggerTimeStamp].map((time) =>
        TimeUtil.formatDate('yyyy.MM.dd', new Date(time)),
      );
      this.TimeStr.text = `活动时间：${days.join('—')}`;
    }
    if (!ActiveBirdFirstPopup.RankDataList.length) await getRankList();
    const ranks = ActiveBirdFirstPopup.RankDataList;
    if (!this.isValid) return;
    if (ranks.length) this.RankBg.createRankUI(ranks);
    else this.showRankBg(false);
  }

  // ---- the result

  SetResultData({ saveBirdNum, completionTime }: ResultData): void {
    this.points = rescueScore(saveBirdNum, completionTime);
    this.birdNum.text = `得救小鸟:   ${saveBirdNum}只`;
    this.useTime.text = `使用时间:   ${Math.ceil(completionTime)}秒`;
    this.score.text = `${this.points}`;
  }

  /** Who has become better than others rises past them. */
  private showResult(score: number): void {
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '小鸟活动结束页', custom_state: '成功' });
    const own = { ucId: UserCenter.Instance.userModel.ucId, score };
    const before = ActiveBirdFirstPopup.RankDataList;
    const joined = join(before, own);
    const oldPlace = placeOf(before, own.ucId);
    const place = placeFor(before, own.score);
    const rises = place < oldPlace;
    ActiveBirdFirstPopup.RankDataList = rises ? joined : cut(joined, own);
    this.RankBg.createRankUI(rises ? before : ActiveBirdFirstPopup.RankDataList);
    if (rises) void this.RankBg.RankUpAnimation(place, oldPlace, own);
  }

  private showRankBg(isShown: boolean): void {
    this.RankBg.node.active = isShown;
    this.column.arrange();
  }

  // ---- taps

  override onBtnClicked({ target }: ClickEvent, _data: string): void {
    void AudioController.Instance.playCommonEffect();
    if (target.name === 'Btn_Close' || target.name === 'GoBackHome') this.leave();
    else if (target.name === 'ButtonTryAgain') void this.goldCoinOperation();
    else if (target.name === 'GoBtn') this.go();
  }

  private leave(): void {
    if (this.isResult) returnToMap();
    else this.close();
  }

  private go(): void {
    if (!UserCenter.Instance.isUserLogin()) {
      eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
      return;
    }
    const isDue = this.GoldDes.active;
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: POSTER,
      $element_name: isDue ? '付费进入' : '免费进入',
    });
    if (isDue) void this.goldCoinOperation();
    else this.begin();
  }

  /** Another rescue, if the child can pay for it. */
  private async goldCoinOperation(): Promise<void> {
    if (!entryFee.isAffordable) {
      this.sendToPractice();
      return;
    }
    try {
      if (await awaitHere(this, () => entryFee.pay())) this.begin();
    } catch {
      void ToastManager.Instance.showToast('请求失败！');
    }
  }

  private begin(): void {
    if (this.isResult) {
      eventCenter.emit(TumiCustomEvent.PVEGameAgainStart);
      this.close();
    } else void SceneManager.Instance.gotoSceneByName(SceneName.PVESceneActivityBird, preloadRescue());
  }

  private sendToPractice(): void {
    PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) =>
      dialog
        ?.setTitle('金币不足')
        .setMessage('当前金币不足哦，请前往“练习”冒险， 获得更多金币！')
        .setNegativeButton('取消', () => dialog.close())
        .setPositiveButton('前往练习', () => {
          dialog.close();
          const place = UserCenter.Instance.userModel.pveModel?.CurrentLevel;
          if (!this.isResult && place) eventCenter.emit(HomeEvent.JumpToLevel, place);
          this.leave();
        }),
    );
  }
}

/** A failed request leaves the list empty. */
async function getRankList(): Promise<void> {
  if (!UserCenter.Instance.isUserLogin()) return;
  try {
    ActiveBirdFirstPopup.RankDataList = (await ApiServiceManager.getRankList()) ?? [];
  } catch (error) {
    console.log(error);
  }
}

services.ActiveBirdFirstPopup = ActiveBirdFirstPopup;
