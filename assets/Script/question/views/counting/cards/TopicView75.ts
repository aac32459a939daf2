/*
 * Fills the blank of an equation by a tap on a card. `showQuestion` draws equation and cards with
 * one picture and keeps the blank, the picture and `most` for later. `tell` repeats the tapped
 * card in that blank and reports the verdict; `restoreUserAnswer` fills it from a saved answer.
 */
import type { Layout, Prefab } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { ChoiceView } from '../../choosing/ChoiceView.ts';
import { type Option60, Option60State } from '../../choosing/Option60.ts';
import { type EquationView, layEquation, readCards, showGroup } from './cards.ts';

/** Around the cards in the tray. */
const PADDING = 40;
/** Seconds for which a right answer is seen before the question ends, and a wrong one before the next try. */
const SEEN = { right: 0.5, wrong: 1 };

/** "3+?=5|1,2,4": which group is missing? One tap puts it into its place. */
export class TopicView75 extends ChoiceView implements EquationView {
  topicNodes!: Layout;
  termPfb!: Prefab;
  slotPfb!: Prefab;
  numberPfb!: Prefab;
  signPfb!: Prefab;

  private topicItem!: Option60;
  private picture!: PicturePath;
  private most = 0;

  protected override showQuestion(): void {
    const { tokens, options, most } = readCards(this);
    this.picture = this.pickThing();
    this.most = most;
    this.topicItem = layEquation(this, tokens, most, this.picture).at(-1)!;
    this.answer = Number(this.topicAnswer);
    for (const text of options) showGroup(this.addOption(), text, this.picture, most);
    const tray = this.optionContainer.parent!;
    tray.height = this.options[0]!.node.height + 2 * PADDING;
    this.optionContainer.y = tray.height / 2;
  }

  protected override async tell(option: Option60, isRight: boolean): Promise<void> {
    const { topicItem, run } = this;
    showGroup(topicItem, `${option.data}`, this.picture, this.most);
    // Taken over from the tapped card, which must carry its verdict by now.
    topicItem.state = option.state;
    topicItem.answer(run);
    if (isRight) await run.wait(SEEN.right);
    // A right answer is reported after half a second, so that it is seen first. A wrong one is
    // reported at once, and the blank is reset a second later, before `reopen`.
    this.report(isRight);
    if (isRight) return;
    await run.wait(SEEN.wrong);
    topicItem.state = Option60State.Normal;
    topicItem.showText('?');
    this.reopen();
  }

  override restoreUserAnswer(answers: string[]): void {
    super.restoreUserAnswer(answers);
    this.leaveTrayOut();
    const [answer] = answers;
    // Only a value among the offered cards is shown; without a saved answer nothing matches and
    // the blank stays as it is.
    if (this.options.some(({ data }) => `${data}` === answer))
      showGroup(this.topicItem, answer!, this.picture, this.most);
  }
}
