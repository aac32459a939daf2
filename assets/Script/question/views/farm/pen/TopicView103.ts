import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { TOPICTYPE } from '../../../../data/questions/topicTypes.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import type { AnswerCard } from '../../../frame/cells/AnswerCard.ts';
import { carry } from '../../../frame/drag/carry.ts';
import { isCount } from '../readCounts.ts';
import { AnimalScene, cardOf, TEN } from './AnimalScene.ts';
import type { Farm103 } from './Farm103.ts';
import type { QuestionBoard103 } from './QuestionBoard103.ts';
import { FarmState, QuestionBoardState } from './TopicDefine103.ts';

/** How many animals are in the pen? */
export class TopicView103 extends AnimalScene {
  farm!: Farm103;
  questionBoard!: QuestionBoard103;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { config, farm, questionBoard: board } = this;
    const count = Number(config?.answer);
    if (!config) this.refuse(LOG_TAG.TopicView103, 'TopicView103->updateTopicUI() config error!', config);
    if (!isCount(count)) this.refuse(LOG_TAG.TopicView103, 'TopicView103->initFarm() config error!', config);
    this.locked = true;
    this.rightSpine.node.active = false;
    const cfg = Utils.getRandomItemOfArray(this.cfgs)!;
    farm.init(count, cfg);
    board.init(count, cfg);
    this.deal(config.type === TOPICTYPE.Topic104 ? TEN : config.nativeTopic.split('|').map(Number));
    if (this.context === 'preview') return;
    void this.showBoard();
    void this.begin(board);
    this.drag = carry(
      this,
      this.options.map(({ node }) => node),
      {
        hoverScale: 0.88,
        targets: () => [board.node],
        onTouch: () => board.setState(QuestionBoardState.InHand),
        onHome: () => this.locked || board.setState(QuestionBoardState.Reset),
        onTap: (thing) => void this.put(cardOf(thing), 0.2),
        onDrop: (thing) => {
          void this.put(cardOf(thing));
          return false;
        },
      },
    );
  }

  /** The board comes with the first question. */
  override initialTopicViewUI(): void {
    this.questionBoard.node.active = false;
  }

  override getUserAnswer(): string[] {
    return [`${this.questionBoard.answer}`];
  }

  override restoreUserAnswer(answers: string[]): void {
    this.questionBoard.setNum(Number(answers[0]));
    this.questionBoard.setState(QuestionBoardState.Preview);
    this.farm.setState(FarmState.Preview);
  }

  private async showBoard(): Promise<void> {
    const { questionBoard: board } = this;
    board.node.active = false;
    await this.run.wait(2);
    board.node.active = true;
    board.setState(QuestionBoardState.Initial);
  }

  /** The card's number comes onto the board. After a right one the animals leave, after a wrong one the card is back. */
  private async put({ node, num }: AnswerCard, flight = 0): Promise<void> {
    const { run, drag, farm, questionBoard: board } = this;
    const isRight = board.match(num);
    this.locked = true;
    if (isRight) this.tellSolved();
    if (flight) await drag.send(node, board.targetOption.node.worldPosition, flight);
    this.answer(board, num);
    // Its place in the row stays free, also when the level ends.
    node.opacity = 0;
    await (isRight ? this.showSolved() : run.wait(0.5));
    if (isRight && this.context === 'level') {
      farm.setState(FarmState.AnimalOut);
      board.setState(QuestionBoardState.Out);
      await run.wait(3.2);
    } else {
      node.opacity = 255;
      void drag.home(node);
      board.setState(QuestionBoardState.Reset);
    }
    if (isRight) this.report(true);
    else this.locked = false;
  }
}
