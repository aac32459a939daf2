/*
 * Lays out an equation with blanks and a tray of cards, and judges the cards by their place.
 * `updateTopicUI` builds both from `readCards` and passes them to `offer`, which fills `slots` and
 * `options`; answering, restoring and judging work on those. Dropping, clearing and handing in are
 * left to `DragView`, which calls back into `inSlot`, `judge` and `unmark`.
 */
import type { Layout, Node, Prefab } from '#engine';
import { UtilMath } from '../../../../data/tools/UtilMath.ts';
import { ItemRes } from '../../../frame/pictures/ItemRes.ts';
import { Option60, Option60State } from '../../choosing/Option60.ts';
import { DragView } from '../DragView.ts';
import { type EquationView, layEquation, readCards, showGroup } from './cards.ts';

/** Between two cards in the tray. */
const STEP = 230;
/** Around the cards, and of the buttons below them. */
const PADDING = 36;
const BUTTONS = 112 + PADDING;

/** Cards are dragged into the blanks of an equation: with pictures where the prefab has things to count, else with numbers. */
export abstract class CardsView extends DragView implements EquationView {
  topicNodes!: Layout;
  termPfb!: Prefab;
  slotPfb!: Prefab;
  numberPfb!: Prefab;
  signPfb!: Prefab;
  optionPfb!: Prefab;
  answerNodes!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { tokens, options, most } = readCards(this);
    const picture = UtilMath.sample(this.getComponent(ItemRes)?.items ?? []);
    const slots = layEquation(this, tokens, most, picture);
    this.answerNodes.destroyAllChildren();
    const cards = options.map((text, i) => {
      const card = this.answerNodes.addChild(this.optionPfb.instantiate()).getComponent(Option60)!;
      if (picture) showGroup(card, text, picture, most);
      else card.showText(text);
      // Centres three cards: -230, 0 and 230.
      card.node.x = (i - 1) * STEP;
      return card.node;
    });
    const { height } = cards[0]!;
    this.answerNodes.parent!.height = height + 2 * PADDING + BUTTONS;
    // With cards 200 high the tray is 420 and their middle at 284, counted from its lower edge: 36
    // stay free above them and 184 below, for the buttons and the padding.
    this.answerNodes.y = height / 2 + PADDING + BUTTONS;
    this.offer(
      slots.map(({ node }) => node),
      cards,
    );
    // `slots` is filled by `offer`, so the guide has to come after it.
    const right = cards.find((card) => textOf(card) === this.answers[0]);
    void this.guideDrag(right, this.slots[0]);
  }

  /** The cards in the blanks, from left to right. */
  override getUserAnswer(): string[] {
    return this.slots.flatMap((slot) => this.inSlot(slot)).map(textOf);
  }

  override restoreUserAnswer(answers: string[]): void {
    this.leaveTrayOut();
    for (const [i, slot] of this.slots.entries()) {
      // A card put into a slot is no longer a child of the tray, so two equal answers take two
      // different cards.
      const card = this.answerNodes.children.find((node) => textOf(node) === answers[i]);
      if (card) slot.addChild(card).setPosition(0, 0);
    }
  }

  protected override inSlot(slot: Node): Node[] {
    return slot.children.filter((node) => node.getComponent(Option60));
  }

  protected override judge(): boolean {
    // `map` marks each card before the verdict is formed; `every` alone would stop at the first
    // wrong one and leave the rest unmarked. Each slot has a card here, since `onClickSubmit`
    // judges only when all are filled.
    const verdicts = this.slots.map((slot, i) => {
      const card = this.inSlot(slot)[0]!.getComponent(Option60)!;
      const isRight = textOf(card.node) === this.answers[i];
      card.state = isRight ? Option60State.Right : Option60State.Wrong;
      card.answer(this.run);
      return isRight;
    });
    return verdicts.every((isRight) => isRight);
  }

  protected override unmark(): void {
    for (const option of this.options) option.getComponent(Option60)!.state = Option60State.Normal;
  }

  private get answers(): string[] {
    return this.topicAnswer.split(',');
  }
}

function textOf(card: Node): string {
  return `${card.getComponent(Option60)!.data}`;
}
