import { openResult } from '../../app/popups/openResult.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { PopupResPath } from '../../data/paths.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { BirdScene } from './BirdScene.ts';
import { PVEBirdResultView } from './PVEBirdResultView.ts';

/** The race, which is all that the web build's bird mode plays. */
export class PVESceneBird extends BirdScene {
  protected readonly results = [PopupResPath.PVEBirdResultView];

  /** Birds of the best run that is known. */
  bestScore = 0;

  protected override onLoad(): void {
    super.onLoad();
    void this.getBestScore();
  }

  /** A run may have been better before the answer comes. */
  async getBestScore(): Promise<void> {
    if (!UserCenter.Instance.isUserLogin()) return;
    try {
      const best = Number((await ApiServiceManager.getBestAmount())?.bestAmount);
      if (best > this.bestScore) this.bestScore = best;
    } catch (error) {
      console.error(error);
    }
  }

  protected showResult({ correctNum }: LevelEndRecord): void {
    const before = this.bestScore;
    if (correctNum > before) {
      this.bestScore = correctNum;
      if (UserCenter.Instance.isUserLogin())
        ApiServiceManager.reportBestAmount(correctNum).catch((error: unknown) => console.error(error));
    }
    void openResult(PopupResPath.PVEBirdResultView, PVEBirdResultView, (popup) =>
      popup ? popup.initUI(correctNum, before) : this.gameAgainStartCallBack(),
    );
  }
}
