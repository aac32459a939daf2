import { Component } from '#engine';
import { UserCenter } from '../../user/UserCenter.ts';
import { capacityAt } from './KingBattleAICapacityValue.ts';

/** Seconds, where the child's stage names none. */
const USUAL_COUNTDOWN = 15;
/** Part of the countdown that an opponent needs. */
const PACE = 0.75;

/** The measures of one king battle, by the child's place on the ladder. */
export class KingBattleDataConfig extends Component {
  KingAttackValue = 10;
  KingBloodValue = 10;
  /** Seconds for a question. */
  CountDown = 10;
  ThunderAttackValue = 10;
  TopicErrorValue = 10;
  /** Seconds that the opponent needs for an answer. */
  AIAnswerSpeed = 5;
  AICorrectRate = 0.5;
  AIRandomValue = 0.1;

  protected override onLoad(): void {
    const { pvpModel } = UserCenter.Instance.userModel;
    const { correctRate, ...values } = capacityAt(pvpModel.BigDan, pvpModel.DanLevel);
    Object.assign(this, values);
    this.AICorrectRate = correctRate;
    this.CountDown = pvpModel.getCurrentPvpChapterCfg()?.countDown || USUAL_COUNTDOWN;
    this.AIAnswerSpeed = Math.ceil(this.CountDown * PACE);
  }
}
