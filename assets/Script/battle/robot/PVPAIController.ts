import { Component } from '#engine';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { PVPGameManager } from '../PVPGameManager.ts';

/** An opponent who needs a while for each answer, and is right by chance. Both spread around its usual measure. */
export abstract class PVPAIController extends Component {
  AIName = '';
  baseCorrectRate = 0;
  /** Seconds for an answer: usually, and for the one it is working on. */
  baseDoTopicSpeed = 0;
  realDoTopicSpeed = 0;
  CorrectRateRandomMini = 0.8;
  CorrectRateRandomMax = 1.2;
  /** Seconds that it has been thinking. */
  curTopicTime = 0;
  /** It thinks; what is thought so far stays while it doesn't. */
  isActive = false;
  isDie = false;
  gameEnd = false;

  /** Gives one answer. */
  abstract eventSend(isCorrect: boolean): void;

  protected override update(dt: number): void {
    if (PVPGameManager.Instance.PVPPause || this.gameEnd) return;
    if (this.isActive && !this.isDie) this.judgeTopicTime(dt);
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }

  /** After a wrong answer it thinks again. */
  judgeTopicTime(dt: number): void {
    this.curTopicTime += dt;
    if (this.curTopicTime < this.realDoTopicSpeed) return;
    this.beginToThink();
    this.eventSend(this.judgeCorrect());
  }

  judgeCorrect(): boolean {
    return CommonTools.Instance.MathRandom() <= this.baseCorrectRate * this.spread();
  }

  objDie(): void {
    this.isDie = true;
  }

  speedScale(): void {
    this.baseDoTopicSpeed /= PVPGameManager.Instance.PVPSpeedScale;
  }

  protected beginToThink(): void {
    this.curTopicTime = 0;
    this.realDoTopicSpeed = this.baseDoTopicSpeed * this.spread();
  }

  private spread(): number {
    return CommonTools.Instance.randomNum(this.CorrectRateRandomMini, this.CorrectRateRandomMax);
  }
}
