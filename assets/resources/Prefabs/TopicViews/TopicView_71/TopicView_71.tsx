import { ref } from '#engine';
import { TopicView71 } from '#script/question/views/counting/groups/TopicView71';
import { Question } from '../../pieces/level/frame.tsx';
import { BlankCell } from '../../pieces/question/cells.tsx';
import { Group } from '../../pieces/question/counting.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_71">
    {things}
    <TopicView71 containers={[ref('left'), ref('right')]} answerBoxNode={ref('AnswerBox')} />
    <Group name="left" />
    <Group name="right" />
    <BlankCell name="AnswerBox" />
  </Question>
);
