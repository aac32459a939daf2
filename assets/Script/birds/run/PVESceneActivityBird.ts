import { rescueScore } from '#curriculum/packaged/rescue';
import { openResult } from '../../app/popups/openResult.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { PopupResPath } from '../../data/paths.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { ActivitySaveBird } from '../ActivitySaveBird.ts';
import { ActiveBirdFirstPopup } from '../ranks/ActiveBirdFirstPopup.ts';
import { ActiveBirdFailedResultPopup } from './ActiveBirdFailedResultPopup.ts';
import { BirdScene } from './BirdScene.ts';

/** The rescue of the save-bird activity. */
export class PVESceneActivityBird extends BirdScene {
  protected readonly results = [PopupResPath.ActiveBirdFirstPopup, PopupResPath.ActiveBirdFailedResultPopup];

  protected showResult({ practicePass, correctNum, currentTime }: LevelEndRecord): void {
    if (practicePass) this.celebrate(correctNum, currentTime);
    else this.encourage();
  }

  private celebrate(saveBirdNum: number, completionTime: number): void {
    const activity = ActivityManager.Instance.saveBirdActivity;
    if (activity instanceof ActivitySaveBird)
      void activity.completeTaskByOrder(rescueScore(saveBirdNum, completionTime));
    void openResult(PopupResPath.ActiveBirdFirstPopup, ActiveBirdFirstPopup, (popup) =>
      popup ? popup.SetResultData({ saveBirdNum, completionTime }) : this.exitGameBtn(),
    );
  }

  /** Names what to practise: the question that ended the climb. */
  private encourage(): void {
    const { currentTopic } = this.PVEGameController_component;
    void openResult(PopupResPath.ActiveBirdFailedResultPopup, ActiveBirdFailedResultPopup, (popup) =>
      popup ? popup.SuggestedKnowledgePoint(currentTopic!) : this.exitGameBtn(),
    );
  }
}
