import { ref } from '#engine';
import { TopicView71 } from '#script/question/views/counting/groups/TopicView71';
import { BlankCell } from '../../pieces/cells.tsx';
import { Group } from '../../pieces/counting.tsx';
import { Question } from '../../pieces/frame.tsx';
import { things } from '../../pieces/things.tsx';

export default (
  <Question name="TopicView_71">
    {things}
    <TopicView71 containers={[ref('left'), ref('right')]} answerBoxNode={ref('AnswerBox')} />
    <Group name="left" />
    <Group name="right" />
    <BlankCell name="AnswerBox" />
  </Question>
);
