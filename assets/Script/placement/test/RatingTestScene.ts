import { openResult } from '../../app/popups/openResult.ts';
import { tellAndLeave } from '../../app/popups/tellAndLeave.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { askToLeave } from '../../level/scene/askToLeave.ts';
import { sceneReports } from '../../level/scene/sceneReports.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { RatingManagerV2 } from '../RatingManagerV2.ts';
import type { RatingTestGameController } from './RatingTestGameController.ts';
import { RatingTestModel } from './RatingTestModel.ts';
import { rankPoints } from './startPoint.ts';
import { TestReportNewPopup } from './TestReportNewPopup.ts';

/** Where the placement test is taken: the questions, then the report, and the way out. */
export class RatingTestScene extends BaseView {
  PVEGameController_component!: RatingTestGameController;

  private get travel() {
    return PVETopicDataManager.Instance.getCurTravel();
  }

  @hookCheckPoint
  protected override onLoad(): void {
    super.onLoad();
    CommonTools.Instance.Log_playerLocation('RatingTestScene场景onLoad');
    this.PVEGameController_component.keepResult = () => this.keepStart();
    this.PVEGameController_component.tellNoQuestions = () => this.tellNoQuestions();
    // At the end of the test there may be no network.
    void this.resLoader.load(PopupResPath.TestReportNewPopup);
    eventCenter.on(TumiCustomEvent.PVEGameEnd, this.gameEndCallBack, this);
    eventCenter.on(TumiCustomEvent.PVEGameAgainStart, this.gameAgainStartCallBack, this);
    eventCenter.on(TumiCustomEvent.PVEGameNextLevel, this.PVEGameNextLevelCallBack, this);
    sceneReports.seen(this.travel);
  }

  protected override start(): void {
    SceneManager.Instance.resLoader.release();
    CommonTools.Instance.Log_playerLocation('RatingTestScene场景start');
    sceneReports.started(this.travel);
    this.gameAgainStartCallBack();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    CommonTools.Instance.Log_playerLocation('RatingTestScene场景onDestroy');
    eventCenter.targetOff(this);
    RatingTestModel.Instance.reset();
    void services.WrongQuestionSetDataManager.getAndUpdateALlWrongQuestion();
  }

  private gameAgainStartCallBack(): void {
    void this.PVEGameController_component.init(this.resLoader);
  }

  private PVEGameNextLevelCallBack(): void {
    this.nextParticleLevel();
  }

  nextParticleLevel(): void {
    const { pveModel } = UserCenter.Instance.userModel;
    if (pveModel) pveModel.order++;
    this.gameAgainStartCallBack();
  }

  /** Where the child begins is safe before anything tells it. */
  private keepStart(): void {
    const { records, gradeType, gradeID } = RatingTestModel.Instance;
    const start = rankPoints(records).at(-1);
    if (!start) return;
    const { knowledgePointId } = start.topic;
    void RatingManagerV2.Instance.saveRatingInfo(gradeType, gradeID, knowledgePointId);
  }

  private gameEndCallBack({ correctNum, incorrectNum, timeCost }: LevelEndRecord): void {
    AudioController.Instance.stopBackgroundMusic();
    void openResult(PopupResPath.TestReportNewPopup, TestReportNewPopup, (report) => {
      if (!report) void this.exitGameBtn();
    });
    tumi.sensors.trackEvent('LearnFinish', {
      topic_name: [...RatingTestModel.Instance.records.keys()].join(),
      used_time: timeCost,
      right_answer_num: correctNum,
      wrong_answer_num: incorrectNum,
    });
  }

  private tellNoQuestions(): void {
    tellAndLeave('题目还在路上，\n先去地图上玩吧！', () => void this.exitGameBtn(), { button: '好的' });
  }

  backGameChapterScene(): void {
    askToLeave(this, this.PVEGameController_component, this.travel);
  }

  continueGameBtn(): void {
    this.PVEGameController_component.resume('exit');
  }

  /** Whoever hasn't been placed yet begins where the map does. */
  async exitGameBtn(): Promise<void> {
    void AudioController.Instance.playCommonEffect();
    await RatingManagerV2.Instance.saveDefaultStart();
    await SceneManager.Instance.gotoSceneByName(SceneName.MainScene);
  }
}
