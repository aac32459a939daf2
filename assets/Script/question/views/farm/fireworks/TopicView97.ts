import { director, tween } from '#engine';
import { TopicViewBaseGuideFullScreen } from '../../../frame/guide/TopicViewBaseGuideFullScreen.ts';
import { Talk } from '../../../frame/level/Talk.ts';

const INTRO = 'Prefabs/TopicViews/TopicTargetPopup_97';

/** A sum on its sheet under the evening sky: each right answer rises as a firework. */
export class TopicView97 extends TopicViewBaseGuideFullScreen {
  override get isScene(): boolean {
    return false;
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { topicSplit, topicContainer, topicAnswer } = this;
    this.updateTopicUI_acrossBase({
      topics: topicSplit,
      currentTopic_node: topicContainer!,
      totalWidth: 610,
      sizeScale: 1,
      answerLen: topicAnswer.length,
    });
    this.clearAnswerUI();
    this.guide.showKeys(topicAnswer);
  }

  override onUserOparate(): void {
    super.onUserOparate();
    this.guide.next();
  }

  /** The bean is the one that is glad. */
  override topicJudgeAnim(isCorrect: boolean): void {
    if (this.context !== 'practice') director.scene?.getComponentInChildren(Talk)?.react(isCorrect);
  }

  /** A sign with the goal comes, and goes by itself. */
  override async playTargetAnimation(targetName: string): Promise<void> {
    this.initialTopicViewUI();
    const sign = await this.bringIn(INTRO, targetName);
    await tween(sign).delay(2).to(0.5, { x: director.width, opacity: 0 }, 'backIn').play();
    sign.destroy();
  }

  /** The frame places it, as any question on a sheet. */
  protected override onLoad(): void {}
}
