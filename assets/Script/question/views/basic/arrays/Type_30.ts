import { readOut } from '#curriculum/making/chinese';
import type { Node } from '#engine';
import { Utils } from '../../../../data/tools/Utils.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import { showArrays, writeRow } from './arrays.ts';

/** The words for the first little pictures. */
const NAMES = ['水母', '贝壳', '鱼'];

/** Two arrays of different things, and how many more there are of one. */
export class Type_30 extends TopicViewBase {
  currentTopic_node!: Node;
  performView_node!: Node;

  override get story(): string {
    return readOut(this.topicString);
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    writeRow(this, this.currentTopic_node, this.topicSplit);
    const { topType, bottomType } = this.getTopTypeAndBottomType();
    showArrays(this, this.performView_node, this.performTopicString, [topType, bottomType]);
    this.clearAnswerUI();
  }

  /** The two things that the question names, in its order; any two where it doesn't. */
  getTopTypeAndBottomType(): { topType: number; bottomType: number } {
    const named = NAMES.map((name, kind) => ({ kind, place: this.topicString.indexOf(name) }))
      .filter(({ place }) => place >= 0)
      .slice(0, 2)
      .sort((a, b) => a.place - b.place)
      .map(({ kind }) => kind);
    const kinds =
      named.length === 2 ? named : Utils.getRandomItemsOfArray2([...this.element_prefabs.keys()], 2);
    const [topType = 0, bottomType = topType] = kinds;
    return { topType, bottomType };
  }
}
