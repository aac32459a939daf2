import { Label, type Node } from '#engine';
import { questionType } from '../../../../data/questions/topicTypes.ts';
import { GroupsView } from './GroupsView.ts';

/** Between the groups, with room for the sign. */
const GAP = 144;

/** "7?5|1": which group is larger? Scattered, or with a mode other than 0 in stacks. */
export class TopicView71 extends GroupsView {
  containers: readonly Node[] = [];
  answerBoxNode!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [groups = '', mode] = this.nativeString.split('|');
    const counts = groups.split('?');
    if (counts.length !== 2) throw new Error(`TopicView71->config error ${this.nativeString}`);
    this.isScattered = !Number(mode);
    this.hasNumbers = !!questionType(this.topicType)?.showsCounts;
    if (!this.hasNumbers) this.gap = GAP;
    this.showGroups(this.containers, counts.map(Number));
    for (const [i, count] of counts.entries()) {
      const number = this.containers[i]!.getChildByName('num')!;
      number.active = this.hasNumbers;
      number.getComponent(Label)!.text = count;
    }
    this.pushAnswerBox(this.answerBoxNode);
    this.clearAnswerUI();
    this.guide.showKeys(this.topicAnswer);
  }

  protected override arrange(): void {
    super.arrange();
    this.answerBoxNode.y = this.hasNumbers ? this.line : 0;
  }
}
