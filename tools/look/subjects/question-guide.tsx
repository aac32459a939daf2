import { TopicViewBaseGuide } from '#script/question/frame/guide/TopicViewBaseGuide';
import { Question } from '../../../assets/resources/Prefabs/pieces/level/frame.tsx';
import { BlankCell, NumberCell } from '../../../assets/resources/Prefabs/pieces/question/cells.tsx';

/** A finger shows the way when a child meets a question type for the first time: look with `--guide yes`. */
class Example extends TopicViewBaseGuide {
  override updateTopicUI(): void {
    super.updateTopicUI();
    this.guide.showKeys('12');
  }
}

export default (
  <Question name="Example" height={180}>
    <Example />
    <NumberCell text="12 =" x={-90} />
    <BlankCell width={168} x={120} />
  </Question>
);
