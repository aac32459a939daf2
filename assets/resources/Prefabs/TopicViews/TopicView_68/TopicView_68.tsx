import { ref } from '#engine';
import { TopicView68 } from '#script/question/views/counting/groups/TopicView68';
import { Question } from '../../pieces/level/frame.tsx';
import { BlankCell } from '../../pieces/question/cells.tsx';
import { Group } from '../../pieces/question/counting.tsx';
import { things } from '../../pieces/question/things.tsx';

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
