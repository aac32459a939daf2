import { ref } from '#engine';
import { TopicView68 } from '#script/question/views/counting/groups/TopicView68';
import { BlankCell } from '../../pieces/cells.tsx';
import { Group } from '../../pieces/counting.tsx';
import { Question } from '../../pieces/frame.tsx';
import { things } from '../../pieces/things.tsx';

const names = [0, 1, 2].map((i) => `item_${i}`);

export default (
  <Question name="TopicView_68">
    {things}
    <TopicView68 itemNodes2={names.map((name) => ref(name))} />
    {names.map((name) => (
      <Group name={name}>
        <BlankCell name="AnswerBox" />
      </Group>
    ))}
  </Question>
);
