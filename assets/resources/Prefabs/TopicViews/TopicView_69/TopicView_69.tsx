import { Label, ref } from '#engine';
import { TopicView69 } from '#script/question/views/counting/groups/TopicView69';
import { Question } from '../../pieces/level/frame.tsx';
import { BlankCell, INK } from '../../pieces/question/cells.tsx';
import { Group } from '../../pieces/question/counting.tsx';
import { things } from '../../pieces/question/things.tsx';

const names = [0, 1].map((i) => `item_${i}`);

export default (
  <Question name="TopicView_69">
    {things}
    <TopicView69 itemNodes={names.map((name) => ref(name))} operator={ref('operator', Label)} />
    {names.map((name) => (
      <Group name={name}>
        <BlankCell name="AnswerBox" />
      </Group>
    ))}
    <label name="operator" size={112} color={INK.sign} />
  </Question>
);
