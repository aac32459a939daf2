import type { Node } from '#engine';
import { Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { SceneManager } from '../../../../app/scenes/SceneManager.ts';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { SceneName } from '../../../../data/paths.ts';
import { UserCenter } from '../../../../user/UserCenter.ts';
import { LongClimb } from './LongClimb.ts';
import { reportScreen } from './reports.ts';

/** Seconds after which a wrong answer makes room for the next question. */
const SEEN = 1.6;

const { topic107_23, topic107_24, topic107_25 } = AudioClips.Instance;

/** Thirty questions with five chances: the fifth wrong answer ends the climb. */
export class TopicView2107 extends LongClimb {
  static readonly MaxErrorCount = 5;
  static readonly MaxPlatformCount = 30;

  errorContainer!: Node;
  sfError!: PicturePath;

  override totalCount = TopicView2107.MaxPlatformCount;
  errorCount = 0;

  protected readonly tag = LOG_TAG.TopicView2107;
  protected readonly words = {
    guide: [topic107_23, topic107_24],
    ready: topic107_25,
    exit: { title: '确认退出游戏吗？', stay: '继续游戏' },
  };
  protected override readonly mostPlatforms = TopicView2107.MaxPlatformCount;

  protected get birdsAtHome(): number {
    const { MaxErrorCount, MaxPlatformCount } = TopicView2107;
    return this.tree.climbed > MaxPlatformCount - MaxErrorCount ? 10 : 0;
  }

  /** The last bird counts from the tap on, though the bean is still on its way to it. */
  protected get isDecided(): boolean {
    const answered = this.currentTopicIndex + (this.isClimbing ? 1 : 0);
    return answered >= this.totalCount || this.errorCount >= TopicView2107.MaxErrorCount;
  }

  protected override onLoad(): void {
    super.onLoad();
    reportScreen('小鸟活动练习页');
  }

  /** Until a run was passed. */
  protected async getIsFirstEnter(): Promise<boolean> {
    const runs: unknown = UserCenter.Instance.userModel.userTaskData.SAVE_BIRD;
    return !Array.isArray(runs) || !runs.length;
  }

  protected override onCharacterJumpEnd(): void {
    super.onCharacterJumpEnd();
    this.showProgress();
  }

  /** On to the next question, as long as there is a chance left. */
  override answerError(callback: () => void = () => {}): void {
    const isLost = ++this.errorCount === TopicView2107.MaxErrorCount;
    this.updateErrorCount(this.errorCount);
    this.currentTopicIndex++;
    this.showProgress();
    const { run } = this;
    void run.wait(SEEN).then(() => this.playQuestionExitAnimation());
    void run.until(this.tree.stumble()).then(() => {
      this.locked = isLost || this.isOver;
      if (isLost) void this.tellResult();
      else callback();
    });
  }

  updateErrorCount(count: number): void {
    for (const mark of this.errorContainer.children.slice(0, count))
      mark.getComponent(Sprite)!.picture = this.sfError;
  }

  override onTapReturn(): void {
    if (this.isStarted) super.onTapReturn();
  }

  protected leaveGame(): void {
    void SceneManager.Instance.gotoSceneByName(SceneName.MainScene);
  }

  private showProgress(): void {
    const { currentTopicIndex: done, totalCount } = this;
    this.lblLeftTime.text = `${done}/${totalCount}`;
    this.progressBar.progress = done / totalCount;
  }
}
