import type { Node } from '#engine';
import { openResult } from '../../app/popups/openResult.ts';
import { tellAndLeave } from '../../app/popups/tellAndLeave.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { EnumEventType, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { LevelType } from '../../data/levels.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { PopupResPath } from '../../data/paths.ts';
import { isH5, isPREVIEW } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import type { Travel } from '../../data/Travel.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { ignoreMultiClick } from '../../data/tools/decorators.ts';
import { playTeachVideo, videoOf } from '../../user/home/teachingVideo.ts';
import type { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import type { PVEGameController } from '../play/PVEGameController.ts';
import { PVEResultView } from '../result/PVEResultView.ts';
import { askToLeave } from './askToLeave.ts';
import { returnToMap } from './returnToMap.ts';
import { sceneReports } from './sceneReports.ts';

/** A visit to one node of the level map: its levels one after another, their results, and the ways out. */
export class PVEScene extends BaseView {
  PVEGameController_component!: PVEGameController;
  TeachVidewBtn!: Node;

  private travel: Travel | undefined;

  private progress: PVEModel | undefined;
  /** The level that the child wanted to leave. */
  private left: { idx: number; order: number } | undefined;

  /** The child has answered something here. */
  private get hasPlayed(): boolean {
    const { asked } = this.PVEGameController_component;
    const isAnswered = asked.some(({ state, isSolved, wrongAnswers }) => state || isSolved || wrongAnswers);
    return isAnswered || !!this.progress?.snapshoot?.done;
  }

  protected override onLoad(): void {
    super.onLoad();
    CommonTools.Instance.Log_playerLocation('PVEScene场景onLoad');
    const map = PVETopicDataManager.Instance;
    map.played = UserCenter.Instance.userModel.pveModel;
    this.progress = map.played;
    this.travel = map.getCurTravel();
    // At the end of the level there may be no network.
    void this.resLoader.load(PopupResPath.PVEResultView);
    const controller = this.PVEGameController_component;
    const [first] = map.cachedTopicData ?? [];
    if (first) controller.frame.updateTopicTheme(first.type);
    controller.keepResult = (record) => this.keepResult(record);
    controller.tellNoQuestions = () => this.tellNoQuestions();
    eventCenter.on(TumiCustomEvent.PVEGameEnd, this.gameEndCallBack, this);
    eventCenter.on(TumiCustomEvent.PVEGameAgainStart, this.gameAgainStartCallBack, this);
    eventCenter.on(TumiCustomEvent.PVEGameNextLevel, this.nextParticleLevel, this);
    eventCenter.on(EnumEventType.SCENE_FAILED, this.stay, this);
    this.TeachVidewBtn.active = !isH5 && !!videoOf(this.travel?.chapterId);
    sceneReports.seen(this.travel);
  }

  protected override start(): void {
    SceneManager.Instance.resLoader.release();
    CommonTools.Instance.Log_playerLocation('PVEScene场景start');
    sceneReports.started(this.travel);
    this.play(true);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    CommonTools.Instance.Log_playerLocation('PVEScene场景onDestroy');
    eventCenter.targetOff(this);
    PVETopicDataManager.Instance.played = undefined;
    void services.WrongQuestionSetDataManager.getAndUpdateALlWrongQuestion();
  }

  // ---- results

  /** Everything that must not get lost, before the child celebrates. */
  private keepResult(record: LevelEndRecord): void {
    const { idx } = record.TravelInfo;
    const user = UserCenter.Instance;
    const { progress } = this;
    void user.reportFlameRecord(progress);
    if (progress?.curLevelType === LevelType.Challenge) {
      if (record.practicePass) void user.saveLevelResult(idx, record, progress);
    } else if (progress && !user.userModel.isTeachingVideoIng)
      void user.saveLevelResult(idx, { ...record, order: progress.order }, progress);
    progress?.updateSnapshoot();
    sceneReports.finished(record, progress?.curLevelType, this.PVEGameController_component.levelTopic.length);
  }

  private gameEndCallBack(record: LevelEndRecord): void {
    void openResult(PopupResPath.PVEResultView, PVEResultView, (popup) => {
      if (!popup) return returnToMap();
      popup.initUI(
        record.practicePass,
        {
          chapterName: record.chapterName,
          correctNumber: record.correctNum,
          useTime: record.currentTime,
          correctRate: record.correctRate,
          starNumber: record.starNum,
          comboAllCount: record.comboAllCount,
          recommendTime: record.TravelInfo.recommendTime,
          travel: record.TravelInfo,
          bean: this.PVEGameController_component.frame.talk.bean.node,
          onCovered: () => this.PVEGameController_component.onCovered(),
        },
        this.progress!.curLevelType,
      );
    });
  }

  // ---- levels

  /** From practice to practice, and on to the challenge. */
  nextParticleLevel(): void {
    if (!this.progress) return;
    this.progress.order++;
    this.play();
  }

  /** The same level with new questions. */
  gameAgainStartCallBack(): void {
    PVETopicDataManager.Instance.cachedTopicData = [];
    this.play();
  }

  private play(isFirst = false): void {
    void this.PVEGameController_component.init(this.resLoader, isFirst);
  }

  private tellNoQuestions(): void {
    tellAndLeave('这一关的题目还在路上，\n先去别的关卡玩吧！', () => returnToMap(this.hasPlayed));
  }

  // ---- the way out

  @hookCheckPoint
  backGameChapterScene(): void {
    askToLeave(this, this.PVEGameController_component, this.travel);
  }

  @hookCheckPoint
  continueGameBtn(): void {
    this.PVEGameController_component.resume('exit');
  }

  @hookCheckPoint
  exitGameBtn(): void {
    const { progress, hasPlayed } = this;
    if (progress) this.left = { idx: progress.CurrentLevel, order: progress.order };
    returnToMap(hasPlayed);
  }

  /** The map doesn't come: the child can go on here. */
  private stay(): void {
    const { progress, left } = this;
    if (!progress || !left) return;
    progress.standAt(left.idx);
    progress.order = left.order;
  }

  // ---- the teaching video

  @hookCheckPoint
  @ignoreMultiClick(1000)
  onClickTeachVideo(): void {
    void AudioController.Instance.playCommonEffect();
    if (!UserCenter.Instance.isUserLogin() && !isPREVIEW) {
      eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
      return;
    }
    if (!this.travel) return;
    sceneReports.tappedVideo(this.travel);
    const controller = this.PVEGameController_component;
    controller.pause('video');
    playTeachVideo(this.travel.idx, () => controller.resume('video'));
  }
}
