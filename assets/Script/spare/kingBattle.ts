import { Component, director, type Label, type ProgressBar } from '#engine';
import { AudioController } from '../app/sound/AudioController.ts';
import { PVPGameManager } from '../battle/PVPGameManager.ts';

/** The clock of a battle. It stands still with the opponent's. */
export class PVPGameController_base extends Component {
  gameOver = false;
  gameAllTime = 0;
  gameCurTime = 0;
  timeScale = 1;

  baseInitData(isEnd: boolean, gameAllTime: number): void {
    this.gameOver = isEnd;
    this.gameAllTime = gameAllTime;
  }

  pause(): void {
    PVPGameManager.Instance.PVPPause = true;
  }

  continue(): void {
    PVPGameManager.Instance.PVPPause = false;
  }

  speedScale(): void {
    this.timeScale = PVPGameManager.Instance.PVPSpeedScale;
  }

  judgeTime(dt: number): void {
    if (!this.gameOver && !PVPGameManager.Instance.PVPPause) this.gameCurTime += dt * this.timeScale;
  }

  protected override start(): void {
    this.speedScale();
  }

  protected override update(dt: number): void {
    this.judgeTime(dt);
  }
}

export class PVPPlayerData_base {
  correctTopicAllNum = 0;
  correctTopicContinueNum = 0;
  errorTopicAllNum = 0;
}

/** How far a scene is loaded, and the way there. */
export class PVPLoadingView extends Component {
  bar!: ProgressBar;
  percent!: Label;

  private sceneName = '';
  private call: (() => void) | undefined;

  init(gotoSceneName: string, call?: () => void): void {
    AudioController.Instance.stopBackgroundMusic();
    this.sceneName = gotoSceneName;
    this.call = call;
    this.bar.progress = 0;
  }

  updateProgress(progress: number): void {
    const done = Math.min(1, progress);
    this.bar.progress = done;
    this.bar.node.active = progress < 1;
    this.percent.node.active = progress <= 1;
    this.percent.text = `${Math.round(done * 100)}%`;
  }

  async gotoScene(): Promise<void> {
    if (await director.loadScene(this.sceneName)) this.call?.();
  }
}
