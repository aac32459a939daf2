import { PopupManager } from '../../app/popups/PopupManager.ts';
import { tellAndLeave } from '../../app/popups/tellAndLeave.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { askToLeave } from '../../level/scene/askToLeave.ts';
import { returnToMap } from '../../level/scene/returnToMap.ts';
import { sceneReports } from '../../level/scene/sceneReports.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { BirdGameController } from './BirdGameController.ts';

/** Where a climb is played, again and again: its results, and the ways out. */
export abstract class BirdScene extends BaseView {
  PVEGameController_component!: BirdGameController;

  private travel: Travel | undefined;

  /** Popups of the result: at the end of the run there may be no network. */
  protected abstract readonly results: readonly string[];
  /** Keeps what must not get lost, then shows it. */
  protected abstract showResult(record: LevelEndRecord): void;

  protected override onLoad(): void {
    super.onLoad();
    this.travel = PVETopicDataManager.Instance.getCurTravel();
    this.PVEGameController_component.tellNoQuestions = () => this.tellNoQuestions();
    eventCenter.on(TumiCustomEvent.PVEGameEnd, this.gameEndCallBack, this);
    eventCenter.on(TumiCustomEvent.PVEGameAgainStart, this.gameAgainStartCallBack, this);
    sceneReports.seen(this.travel);
  }

  protected override start(): void {
    SceneManager.Instance.resLoader.release();
    for (const path of this.results) void this.resLoader.load(path);
    sceneReports.started(this.travel);
    void this.PVEGameController_component.init(this.resLoader, true);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  private gameEndCallBack(record: LevelEndRecord): void {
    const progress = UserCenter.Instance.userModel.pveModel;
    this.showResult(record);
    PopupManager.Instance.closePopupByName('Dialog');
    sceneReports.finished(record, progress?.curLevelType, this.PVEGameController_component.levelTopic.length);
  }

  gameAgainStartCallBack(): void {
    void this.PVEGameController_component.init(this.resLoader);
  }

  private tellNoQuestions(): void {
    tellAndLeave('小鸟还在路上，\n过一会儿再来吧！', () => this.exitGameBtn());
  }

  // ---- the way out, as long as the climb with its own isn't there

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
    returnToMap();
  }
}
