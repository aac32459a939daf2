import { TopicViewBase } from '#script/question/frame/TopicViewBase';
import { Question } from '../../../assets/resources/Prefabs/pieces/level/frame.tsx';
import { BlankCell, NumberCell, SignCell } from '../../../assets/resources/Prefabs/pieces/question/cells.tsx';

/** Says how large its content is. The frame fits it between the bean and the keys, on every screen. */
class Example extends TopicViewBase {
  override updateTopicUI(): void {
    super.updateTopicUI();
    // A question with more rows would be higher.
    this.node.height = 2 * 150;
  }
}

export default (
  <Question name="Example">
    <Example />
    {[0, 1].map((row) => (
      <node name="Row" y={75 - row * 150}>
        <NumberCell text={String(3 + row)} x={-200} />
        <SignCell text="+" x={-100} />
        <NumberCell text="4" x={0} />
        <SignCell text="=" x={100} />
        <BlankCell focused={!row} x={220} />
      </node>
    ))}
  </Question>
);
