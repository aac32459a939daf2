import { PVPGame } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PVPAIController } from './PVPAIController.ts';

/** The opponent of a card battle. */
export class KingBattleAI extends PVPAIController {
  init(aiName: string, correctRate: number, doTopicSpeed: number, AIRandomValue: number): void {
    this.AIName = aiName;
    this.baseCorrectRate = correctRate;
    this.baseDoTopicSpeed = doTopicSpeed;
    this.CorrectRateRandomMini = 1 - AIRandomValue;
    this.CorrectRateRandomMax = 1 + AIRandomValue;
    this.beginToThink();
  }

  AIActive(): void {
    this.isActive = true;
  }

  /** There is a new question. */
  updateCurData(): void {
    this.beginToThink();
  }

  eventSend(isCorrect: boolean): void {
    eventCenter.emit(PVPGame.KingBattle.ConfirmAnswer, this.AIName, isCorrect);
  }
}
