import { Label, Node, Sprite, tween } from '#engine';
import { battleThings, isBattleThing } from '../../data/questions/battleThings.ts';
import { Blank } from '../../question/frame/cells/Blank.ts';
import { TopicViewBase } from '../../question/frame/TopicViewBase.ts';

/** Of the row, of a blank, and of every character. */
const WIDTH = { row: 610, numberBlank: 170, character: 60, chinese: 60 };
/** Things to count stand in rows of five, as on the fingers of a hand; each has a cell, and the blank stands apart. */
const THINGS = { perRow: 5, cell: 70, size: 58, apart: 12 };

/** The formula of a battle, in one row. */
export class KingBattleTopicView extends TopicViewBase {
  currentTopic_node!: Node;

  override updateTopicUI(): void {
    const { currentTopic_node, topicSplit } = this;
    const things = topicSplit.filter(isBattleThing);
    // The first row of the things takes its room in the formula.
    const topics = things.length > 0 ? [things.slice(0, THINGS.perRow).join(''), '?'] : topicSplit;
    this.updateTopicUI_acrossBase({
      topics,
      currentTopic_node,
      totalWidth: WIDTH.row,
      sizeScale: 1,
      answerLen: 0,
      widths: things.length > 0 ? { ...WIDTH, chinese: THINGS.cell } : WIDTH,
    });
    for (const { text, node } of currentTopic_node.getComponentsInChildren(Label)) {
      // Words, such as units, are wider than digits, and so are the dots before a remainder.
      if (text > '\u2e80' || text === '…') node.scale = 0.64;
      if (text === topics[0] && things.length > 0) replace(node, things);
    }
  }

  /** The answer grows and fades, and with that it is told; then it comes back. */
  override answerCorrect(callback: () => void = () => {}): void {
    const [answer] = this.answerNodeArr;
    if (!answer?.isValid) {
      callback();
      return;
    }
    const blank = answer.getComponent(Blank);
    if (blank) blank.verdict = 'right';
    const motion = tween(answer)
      .delay(0.3)
      .to(0.3, { scale: 2, opacity: 0 }, 'cubicOut')
      .call(callback)
      .to(1, { scale: 1, opacity: 255 }, 'cubicOut');
    void this.run.play(motion);
  }
}

/** Draws the things that the characters stand for. */
function replace(characters: Node, things: readonly (keyof typeof battleThings)[]): void {
  characters.active = false;
  const { perRow, cell, size, apart } = THINGS;
  const columns = Math.min(perRow, things.length);
  const rows = Math.ceil(things.length / perRow);
  for (const [i, name] of things.entries()) {
    const thing = new Node('Thing');
    thing.setSize(size, size);
    thing.setPosition(
      ((i % perRow) - (columns - 1) / 2) * cell - apart,
      ((rows - 1) / 2 - Math.floor(i / perRow)) * cell,
    );
    thing.addComponent(Sprite).picture = battleThings[name];
    characters.parent!.addChild(thing);
  }
}
