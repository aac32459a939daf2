import { Label, Node, Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { battleThings, isBattleThing } from '../../data/questions/battleThings.ts';
import { Blank } from '../../question/frame/cells/Blank.ts';
import { TopicViewBase } from '../../question/frame/TopicViewBase.ts';

/** Of the row, of a blank, and of every character. */
const WIDTH = { row: 610, numberBlank: 170, character: 60, chinese: 60 };
/** Of a thing to count: it leaves a gap to the next. */
const THING = 52;

/** The formula of a battle, in one row. */
export class KingBattleTopicView extends TopicViewBase {
  currentTopic_node!: Node;

  override updateTopicUI(): void {
    const { currentTopic_node, topicSplit } = this;
    this.updateTopicUI_acrossBase({
      topics: topicSplit,
      currentTopic_node,
      totalWidth: WIDTH.row,
      sizeScale: 1,
      answerLen: 0,
      widths: WIDTH,
    });
    for (const { text, node } of currentTopic_node.getComponentsInChildren(Label)) {
      // Words, such as units, are wider than digits, and so are the dots before a remainder.
      if (text > '\u2e80' || text === '…') node.scale = 0.64;
      if (isBattleThing(text)) replace(node, battleThings[text]);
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

/** Draws the thing that a character stands for. */
function replace(character: Node, picture: PicturePath): void {
  character.active = false;
  const thing = new Node('Thing');
  thing.setSize(THING, THING);
  thing.addComponent(Sprite).picture = picture;
  character.parent!.addChild(thing);
}
