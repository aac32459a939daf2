/*
 * Runs a number bond whose empty parts are filled with tokens. `updateTopicUI` draws the given
 * parts, stocks the tray and hands slots and tokens to `offer` of the base class. From then on a
 * drop goes through `accept`, and the change of children makes `refresh` lay the slots out anew.
 * On submit the base class calls `judge`, and after a wrong answer `unmark` before the tokens go
 * home. The values are kept in the tokens' `TopicItem78`, not in this class.
 */
import { type Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { UtilMath } from '../../../../data/tools/UtilMath.ts';
import type { Verdict } from '../../../frame/cells/Blank.ts';
import { underFinger } from '../../../frame/drag/dropRules.ts';
import { inOrder, standPictures } from '../../../frame/pictures/groups.ts';
import { ItemRes } from '../../../frame/pictures/ItemRes.ts';
import { hop, shake } from '../../../frame/verdicts.ts';
import { DragView } from '../DragView.ts';
import { inner, readBond, turnOver } from './readBond.ts';
import { makeToken, setInRows, TopicItem78 } from './TopicItem78.ts';

/** Tokens of each kind in the tray, and the most that lie in one part. */
const STOCK = 21;
/**
 * Two empty parts can take 20 tokens of one kind, so the stock of 21 leaves one in the tray.
 */
const MOST = 10;
/** Between the two piles. */
const STEP = 240;
const SCALE = { tray: 1.5, held: 2 };
/** Of the things in a given part. */
const LARGEST = 76;

/** "7=3+?": things are dragged into the empty parts of a number bond, one or two at a time. */
export class TopicView78 extends DragView {
  topicNode!: Node;
  /** Both parts and the whole. */
  containers: readonly Node[] = [];
  optionNodes!: Node;

  private numbers: string[] = [];
  private picture!: PicturePath;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { containers } = this;
    const { numbers, merges } = readBond(this.nativeString);
    turnOver(this.topicNode, containers, merges);
    this.numbers = numbers;
    this.picture = UtilMath.sample(this.getComponent(ItemRes)!.items)!;
    const asked = containers.filter((_, i) => numbers[i] === '?');
    // `Number('?')` is NaN, by which `showPart` knows an empty part.
    for (const [i, container] of containers.entries()) this.showPart(container, Number(numbers[i]));
    const tokens = this.fillTray();
    this.offer(asked, tokens, { rule: underFinger, scale: SCALE.held / SCALE.tray });
    void this.guideDrag(tokens[0], asked[0]);
  }

  /** For each empty part what was put there, "2|1|1". */
  override getUserAnswer(): string[] {
    return this.slots.map((slot) => this.valuesIn(slot).join('|'));
  }

  override restoreUserAnswer(answers: string[]): void {
    this.leaveTrayOut();
    // An empty part is saved as "", and splitting that gives one empty piece; the filter drops it,
    // or it would come back as a token worth 0.
    for (const [i, slot] of this.slots.entries())
      for (const value of answers[i]?.split('|').filter(Boolean) ?? [])
        slot.addChild(makeToken(this.picture, Number(value)));
  }

  protected override inSlot(slot: Node): Node[] {
    // The slot also holds its question mark, badge and things, so tokens are told by their
    // component. The filter gives a new array, which lets `clear` move tokens out while it loops.
    return slot.children.filter((node) => node.getComponent(TopicItem78));
  }

  /**
   * Tokens add up here instead of sending the former one home. At 10 the drop is refused, and
   * neither sound nor pulse follows.
   */
  protected override accept(token: Node, slot: Node): boolean {
    if (this.inSlot(slot).length >= MOST) return false;
    slot.addChild(token);
    return true;
  }

  /** Any way to make the sum is right. */
  protected override judge(): boolean {
    // "7=3+?" is held as 3, ?, 7: tokens of 2, 1 and 1 make 4, and 7 = 3 + 4 is right. An empty
    // whole is summed up in the same way.
    const [first, second, whole] = this.containers.map((container, i) =>
      this.numbers[i] === '?'
        ? this.valuesIn(container).reduce((sum, value) => sum + value, 0)
        : Number(this.numbers[i]),
    );
    const isRight = whole === first! + second!;
    for (const slot of this.slots) {
      showResult(slot, isRight ? 'right' : 'wrong');
      (isRight ? hop : shake)(this.run, slot);
    }
    return isRight;
  }

  protected override unmark(): void {
    for (const slot of this.slots) showResult(slot, null);
  }

  protected override refresh(): void {
    super.refresh();
    for (const slot of this.slots) {
      const tokens = this.inSlot(slot);
      slot.getChildByName('question_mark')!.active = !tokens.length;
      // Moves and scales the tokens without adding or removing one, so it does not set off
      // `refresh` again.
      setInRows(tokens, inner(slot));
    }
  }

  private valuesIn(slot: Node): number[] {
    return this.inSlot(slot).map((token) => token.getComponent(TopicItem78)!.data);
  }

  private showPart(container: Node, count: number): void {
    for (const token of this.inSlot(container)) token.destroy();
    const isAsked = Number.isNaN(count);
    const things = inOrder(isAsked ? 0 : count, inner(container));
    // Keeps a few things from growing to fill the whole part; their places stay as `inOrder` gave
    // them.
    const size = Math.min(LARGEST, things.size);
    standPictures(container.getChildByName('things')!, this.picture, { ...things, size });
    container.getChildByName('question_mark')!.active = isAsked;
    showResult(container, null);
  }

  private fillTray(): Node[] {
    const { optionNodes, picture } = this;
    optionNodes.destroyAllChildren();
    return [1, 2].flatMap((value) =>
      Array.from({ length: STOCK }, () => {
        const token = optionNodes.addChild(makeToken(picture, value));
        // Singles pile up at x = -120 and pairs at 120, all of a kind on one spot.
        token.setPosition((value - 1.5) * STEP, 0).scale = SCALE.tray;
        return token;
      }),
    );
  }
}

function showResult(container: Node, verdict: Verdict): void {
  const badge = container.getChildByName('result')!;
  badge.active = !!verdict;
  if (verdict) badge.getComponent(Sprite)!.picture = `Texture/art/badge-${verdict}`;
}
