import { type ClickEvent, director, Label, type Node } from '#engine';
import { Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import { leadOn } from '../../app/popups/openPage.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { ConstLevelPerLayer, LevelType } from '../../data/levels.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { MainSceneReffer } from '../../data/mainScene.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { isH5, isPREVIEW } from '../../data/platform.ts';
import { registered, services } from '../../data/services.ts';
import type { Travel } from '../../data/Travel.ts';
import { TaskName } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { playTeachVideo, videoOf } from '../../user/home/teachingVideo.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { returnToMap } from '../scene/returnToMap.ts';
import { praise } from './praise.ts';
import type { ResultPanel } from './ResultPanel.ts';
import { resultReports } from './resultReports.ts';

export interface ResultData {
  chapterName: string;
  correctNumber: number;
  /** Seconds. */
  useTime: number;
  /** 0 to 1. */
  correctRate: number;
  starNumber: number;
  comboAllCount: number;
  recommendTime?: number;
  travel?: Travel;
  /** Who has gone through the level with the child, or fought for it, and jumps on into the result. */
  bean?: Node;
  /** Nothing of the level is seen any more. */
  onCovered?: () => void;
}

/** The guide that a child's first result ends. */
const FIRST_RESULT = 'ISLAND_CHALLENGE_EXIT';

/** The end of a level, or of a monster battle: what the child reached, and where to go from there. */
export class PVEResultView extends PopupBaseView {
  panel!: ResultPanel;
  backBtn!: Node;
  leftBtn!: Node;
  centerBtn!: Node;
  rightBtn!: Node;

  private isFirst = false;
  private type: LevelType = LevelType.Practice;
  /** A battle's is not the one where the child stands. */
  private travel: Travel | undefined;
  private fightsAgain = false;

  private get isInLevel(): boolean {
    return director.sceneName === SceneName.PVEScene;
  }

  /** A passed practice leads on to the next level, except from a teaching video and for a child's first result. */
  private get leadsOn(): boolean {
    return (
      this.type === LevelType.Practice && !this.isFirst && !UserCenter.Instance.userModel.isTeachingVideoIng
    );
  }

  protected override onLoad(): void {
    super.onLoad();
    for (const button of [this.backBtn, this.leftBtn, this.centerBtn, this.rightBtn]) button.active = false;
    const guides = services.NewbieGuideViewManager;
    this.isFirst = !guides.checkNewbieGuideIsFinish(FIRST_RESULT);
    if (this.isFirst) guides.saveNewbieGuide(FIRST_RESULT);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    // Today's flame would cover the next battle, whose clock runs.
    if (!this.isInLevel && !this.fightsAgain) registered.MainScene?.Instance?.checkFlamePopup();
  }

  @hookCheckPoint
  initUI(isSuccess: boolean, data: ResultData, type: LevelType): void {
    const map = PVETopicDataManager.Instance;
    const { order } = map.progress!;
    const { travel = map.getCurTravel() } = data;
    this.type = type;
    this.travel = travel;
    if (this.isInLevel) resultReports.seenInLevel(travel, data.useTime, order, isSuccess);
    else resultReports.seenAfterBattle(travel, data.useTime);

    const level = type === LevelType.Practice ? `练习${'①②③'[order - 1]}` : `第${travel?.idx}关`;
    const title = `${level}  ${data.chapterName}`;
    const figures = { ...data, topicCount: map.getTopicNumPerLevel(travel) };
    void (isSuccess ? this.celebrate(title, figures) : this.comfort(title, figures));

    if (travel && type !== LevelType.PVEBattle && order < ConstLevelPerLayer)
      void map.preloadCurrentTravelTopic(travel, order + 1, true);
    ActivityManager.Instance.tryCompleteTask(TaskName.PracticeOneLevel);
  }

  private async celebrate(title: string, figures: ResultData & { topicCount: number }): Promise<void> {
    const isBattle = this.type === LevelType.PVEBattle;
    await this.panel.celebrate(title, figures, praise(figures), isBattle ? figures.starNumber : undefined);
    this.show(this.centerBtn, this.leadsOn ? '下一关' : '确 定');
    this.show(this.backBtn);
  }

  private async comfort(title: string, figures: ResultData & { topicCount: number }): Promise<void> {
    await this.panel.comfort(title, figures);
    if (this.isInLevel) {
      const hasVideo = !isH5 && !!videoOf(this.travel?.chapterId);
      if (hasVideo) this.show(this.leftBtn);
      else this.rightBtn.x = 0;
      this.show(this.rightBtn);
      this.show(this.backBtn);
    } else {
      this.show(this.leftBtn, '返回');
      this.show(this.rightBtn, '继续挑战');
    }
  }

  private show(button: Node, caption?: string): void {
    const label = button.getChildByName('Label')?.getComponent(Label);
    if (label && caption) label.text = caption;
    button.active = true;
  }

  // ---- where to go

  override onBtnClicked(event: ClickEvent, _data: string): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    const button = event.target;
    if (button === this.backBtn) this.backBtnCallBack();
    else if (button === this.centerBtn) this.onTapCenter();
    else if (button === this.rightBtn) this.onTapRight();
    else if (button === this.leftBtn) this.leftBtnCallBack();
  }

  private backBtnCallBack(): void {
    resultReports.tapped('“返回”', this.travel);
    this.leave();
  }

  private onTapCenter(): void {
    const { travel } = this;
    resultReports.tapped('“确定”', travel);
    if (this.leadsOn) {
      resultReports.tapped('“下一关”', travel);
      this.goOn(TumiCustomEvent.PVEGameNextLevel);
    } else if (this.type === LevelType.Practice && UserCenter.Instance.userModel.isTeachingVideoIng)
      this.offerVideos();
    else this.leave();
  }

  private onTapRight(): void {
    const { travel } = this;
    if (this.isInLevel) {
      resultReports.tapped('再次练习', travel);
      this.goOn(TumiCustomEvent.PVEGameAgainStart);
    } else {
      resultReports.tapped('继续挑战', travel, true);
      this.fightsAgain = true;
      // The lost battle may still lie below.
      PopupManager.Instance.closePopupByName('PVEBattlePopup');
      leadOn(this, PopupResPath.PVEBattlePopup, 'PVEBattlePopup');
    }
  }

  private leftBtnCallBack(): void {
    if (!this.isInLevel) this.close();
    else if (!UserCenter.Instance.isUserLogin() && !isPREVIEW)
      eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
    else if (this.travel) playTeachVideo(this.travel.idx);
  }

  private goOn(
    event: typeof TumiCustomEvent.PVEGameNextLevel | typeof TumiCustomEvent.PVEGameAgainStart,
  ): void {
    this.close();
    eventCenter.emit(event);
  }

  /** A battle is fought on the map already. */
  private leave(): void {
    if (this.isInLevel) {
      if (registered.MainScene) registered.MainScene.reffer = MainSceneReffer.PVEResult;
      returnToMap();
    }
    this.close();
  }

  /** The child came from the list of teaching videos. */
  private offerVideos(): void {
    PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) => {
      if (!dialog) return;
      resultReports.seenVideoDialog();
      const button = (text: string, then: () => void) => () => {
        resultReports.tappedInVideoDialog(text);
        dialog.close();
        then();
      };
      dialog
        .setIp(DialogIp.MungHappy)
        .setMessage('恭喜宝贝完成了该知识点的全\n部练习关卡!')
        .setNegativeButton(
          '再练一遍',
          button('再练一遍', () => this.goOn(TumiCustomEvent.PVEGameAgainStart)),
        )
        .setPositiveButton(
          '返回知识点页面',
          button('返回知识点页面', () => this.leave()),
        );
    });
  }
}
