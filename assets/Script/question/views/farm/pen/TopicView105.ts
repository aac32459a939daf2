import { Layout, type Node, type Prefab } from '#engine';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import type { AnswerCard } from '../../../frame/cells/AnswerCard.ts';
import { carry } from '../../../frame/drag/carry.ts';
import { isCount } from '../readCounts.ts';
import { AnimalScene, cardOf, TEN } from './AnimalScene.ts';
import type { Farm105 } from './Farm105.ts';
import { QuestionBoard103 } from './QuestionBoard103.ts';
import { FarmState, QuestionBoardState } from './TopicDefine103.ts';

const boardOf = (node: Node) => node.getComponent(QuestionBoard103)!;

/** How many animals of each kind are in the pen? Each kind has a board; one of them is next. */
export class TopicView105 extends AnimalScene {
  farm!: Farm105;
  questionBoardsNode!: Node;
  questionBoardPfb!: Prefab;

  readonly boards: QuestionBoard103[] = [];
  private _curQuestionBoard!: QuestionBoard103;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { config } = this;
    if (!config?.nativeTopic)
      this.refuse(LOG_TAG.TopicView105, 'TopicView105->updateTopicUI() config error!', config);
    const counts = config.nativeTopic.split('|').map(Number);
    if (counts.length > this.cfgs.length || !counts.every(isCount))
      this.refuse(LOG_TAG.TopicView105, 'TopicView105->updateTopicUI() option num is invalid!', counts);
    this.locked = true;
    this.rightSpine.node.active = false;
    const kinds = Utils.getRandomItemsOfArray2(this.cfgs, counts.length);
    this.farm.init(counts, kinds);
    this.initQuestionBoard(counts, kinds);
    this.deal(TEN);
    if (this.context === 'preview') return;
    void this.showBoards();
    void this.begin(this.boards[0]!);
    this.drag = carry(
      this,
      this.options.map(({ node }) => node),
      {
        hoverScale: 0.88,
        targets: () => this.boards.filter((board) => !board.isAnswered()).map(({ node }) => node),
        onHover: (target) => target && this.focus(boardOf(target)),
        onTap: (thing) => void this.put(cardOf(thing), 0.2),
        onDrop: (thing) => {
          void this.put(cardOf(thing));
          return false;
        },
      },
    );
  }

  override adaptUi(): void {
    super.adaptUi();
    this.placeBoards();
  }

  override getUserAnswer(): string[] {
    return this.boards.map(({ answer }) => `${answer}`);
  }

  override restoreUserAnswer(answers: string[]): void {
    for (const [i, board] of this.boards.entries()) {
      if (answers[i] === undefined) continue;
      board.setNum(Number(answers[i]));
      board.setState(QuestionBoardState.Preview);
    }
    this.farm.setState(FarmState.Preview);
  }

  /** Boards stay for the whole level. */
  private initQuestionBoard(counts: readonly number[], kinds: TopicView105['cfgs']): void {
    const { questionBoardsNode: row } = this;
    while (row.children.length < counts.length) {
      const node = row.addChild(this.questionBoardPfb.instantiate());
      node.on('touch-end', () => this._onClickQuestionBoard(boardOf(node)), this);
    }
    for (const [i, node] of row.children.entries()) node.active = i < counts.length;
    this.boards.splice(0, Infinity, ...row.children.slice(0, counts.length).map(boardOf));
    for (const [i, board] of this.boards.entries()) board.init(counts[i]!, kinds[i]!);
    this.placeBoards();
    this._curQuestionBoard = this.boards[0]!;
  }

  /** On tablets they stand above each other beside the pen. */
  private placeBoards(): void {
    const { questionBoardsNode: row } = this;
    const isPad = CommonTools.Instance.getIsPad();
    const layout = row.getComponent(Layout)!;
    layout.type = isPad ? 'column' : 'row';
    for (const { node } of this.boards) {
      node.setPosition(0, 0);
      if (!isPad) row.height = node.height;
    }
    layout.updateLayout();
    if (this.boards.length < 3) row.scale = 1;
    else row.scale = isPad ? 0.8 : 0.69;
  }

  private async showBoards(): Promise<void> {
    const { run, boards, questionBoardsNode: row } = this;
    row.active = false;
    await run.wait(1.5);
    row.active = true;
    for (const board of boards) board.setState(QuestionBoardState.Initial);
    await run.wait(0.5);
    this._curQuestionBoard.setState(QuestionBoardState.InHand);
  }

  private _onClickQuestionBoard(board: QuestionBoard103): void {
    if (!this.locked && !board.isAnswered()) this.focus(board);
  }

  /** The board is next: it gets the card that is tapped. */
  private focus(board: QuestionBoard103): void {
    const last = this._curQuestionBoard;
    if (board === last) return;
    if (!last.isAnswered()) last.setState(QuestionBoardState.Reset);
    this._curQuestionBoard = board;
    board.setState(QuestionBoardState.InHand);
  }

  /** The card's number comes onto the next board. With the last right one the animals leave. */
  private async put({ node, num }: AnswerCard, flight = 0): Promise<void> {
    const { run, drag, boards, _curQuestionBoard: board } = this;
    const isRight = board.match(num);
    const isLast = isRight && boards.every((other) => other === board || other.isAnswered());
    const leave = isLast && this.context === 'level';
    this.locked = true;
    if (isLast) this.tellSolved();
    if (flight) await drag.send(node, board.targetOption.node.worldPosition, flight);
    this.answer(board, num);
    void drag.home(node);
    await (isLast ? this.showSolved() : run.wait(0.5));
    if (leave) this.farm.setState(FarmState.AnimalOut);
    if (isRight) board.loseFocus();
    const next = boards.find((other) => !other.isAnswered());
    if (isRight && next) this.focus(next);
    if (isLast) for (const each of boards) each.setState(QuestionBoardState.Out);
    await run.wait(leave ? 3.2 : isRight ? 2.5 : 1.5);
    if (isLast) {
      this.report(true);
      return;
    }
    this.locked = false;
    if (isRight) return;
    board.setState(QuestionBoardState.Reset, true);
    board.setState(QuestionBoardState.InHand, true);
  }
}
