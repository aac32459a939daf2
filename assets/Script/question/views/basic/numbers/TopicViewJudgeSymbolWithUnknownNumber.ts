import { type Label, Layout, type Node, type Prefab } from '#engine';
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import { random } from '../../../../data/tools/random.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Two expressions with the same unknown number, a picture, are compared: "x+5?x+3". */
export class TopicViewJudgeSymbolWithUnknownNumber extends TopicViewBase {
  currentTopic_node!: Node;
  littleElements: Prefab[] = [];
  labelLeft!: Label;
  labelRight!: Label;
  containerLeft!: Node;
  containerRight!: Node;

  randomIndex = 0;
  leftPart = '';
  rightPart = '';

  private pictures: Node[] = [];

  override updateTopicUI(): void {
    super.updateTopicUI();
    for (const picture of this.pictures) picture.destroy();
    this.generateRandomIndex();
    [this.leftPart = '', this.rightPart = ''] = this.nativeString.split('?');
    this.labelLeft.text = this.leftPart.replace('x', '');
    this.labelRight.text = this.rightPart.replace('x', '');
    const place = this.isPictureOnLeft() ? 0 : 99;
    this.pictures = [this.containerLeft, this.containerRight].map((side) =>
      this.generateOneRandomElement(side, place),
    );
    this.answerNodeArr[0] = this.currentTopic_node.getChildByName('expressionNumberBg')!;
    this.currentTopic_node.getComponent(Layout)!.updateLayout();
    this.node.width = this.currentTopic_node.width;
    this.clearAnswerUI();
  }

  generateRandomIndex(): void {
    this.randomIndex = Math.floor(3 * random());
  }

  generateOneRandomElement(parent: Node, siblingIndex: number): Node {
    const picture = this.littleElements[this.randomIndex]!.instantiate();
    parent.insertChild(picture, siblingIndex);
    return picture;
  }

  /** A question whose sides differ in that is reported, and shown with the pictures first. */
  isPictureOnLeft(): boolean {
    const sides = [this.leftPart, this.rightPart];
    if (sides.every((side) => side.startsWith('x'))) return true;
    if (sides.every((side) => side.endsWith('x'))) return false;
    console.error('错误的题目,前后不一致', this.nativeString);
    CommonTools.Instance.logErrorQuestionMessage(this.nativeString);
    return true;
  }
}
