import { type Figure, Layout, type Node, type Prefab, stopTweens, tween } from '#engine';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { random } from '../../../../data/tools/random.ts';
import { AnswerCard } from '../../../frame/cells/AnswerCard.ts';
import type { Drag } from '../../../frame/drag/Drag.ts';
import { TopicViewBaseGuideFullScreen } from '../../../frame/guide/TopicViewBaseGuideFullScreen.ts';
import type { QuestionBoard103 } from './QuestionBoard103.ts';
import { AnimalType, animalCfgs, QuestionBoardState } from './TopicDefine103.ts';

export const TEN = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
export const cardOf = (thing: Node) => thing.getComponent(AnswerCard)!;

/** Animals run into their pen, and cards with numbers are put on boards that ask how many there are. */
export abstract class AnimalScene extends TopicViewBaseGuideFullScreen {
  cfgs = animalCfgs;
  optionsNode!: Node;
  optionPfb!: Prefab;
  /** The counted animal is the gladdest of all. */
  rightSpine!: Figure;

  readonly options: AnswerCard[] = [];
  drag!: Drag;

  /** Cards stay for the whole level. */
  protected deal(numbers: readonly number[]): void {
    const { optionsNode } = this;
    const cards = optionsNode.getComponentsInChildren(AnswerCard);
    while (cards.length < numbers.length)
      cards.push(cardOf(optionsNode.addChild(this.optionPfb.instantiate())));
    const layout = optionsNode.getComponent(Layout)!;
    layout.spacingX = numbers.length <= 3 ? 60 : 20;
    optionsNode.scale = numbers.length <= 3 ? 1.4 : 1;
    this.options.splice(0, Infinity, ...cards.slice(0, numbers.length));
    for (const { node } of cards) node.active = false;
    for (const [i, card] of this.options.entries()) {
      card.data = `${numbers[i]}`;
      Object.assign(card.node, { active: true, opacity: 255 });
      stopTweens(card.node);
      card.node.scale = 0;
      void this.run.play(
        tween(card.node)
          .delay(random() * 0.5)
          .to(0.5, { scale: 1 }, 'backOut'),
      );
    }
  }

  /** The animals are there, and the child has its turn. The first time, a finger points at the board's card. */
  protected async begin(board: QuestionBoard103): Promise<void> {
    await this.run.wait(this.context === 'level' ? 3 : 2);
    const card = this.options.findLast(({ num }) => board.match(num));
    this.locked = false;
    void this.guide.show([card?.node]);
  }

  /** A card has come to a board, which shows what it says and whether that is so. */
  protected answer(board: QuestionBoard103, num: number): void {
    const { type, rightAudio, wrongAudio } = board.cfg!;
    const isRight = board.match(num);
    void AudioController.Instance.playEffect(isRight ? rightAudio : wrongAudio);
    board.setNum(num);
    board.setState(QuestionBoardState.Answered);
    if (isRight) void this.cheer(type);
    else this.report(false);
  }

  private async cheer(type: AnimalType): Promise<void> {
    const { rightSpine } = this;
    rightSpine.node.active = true;
    if (await this.run.playFigure(rightSpine, AnimalType[type].toLowerCase())) rightSpine.node.active = false;
  }
}
