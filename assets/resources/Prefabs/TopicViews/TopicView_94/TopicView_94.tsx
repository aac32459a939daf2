import { TopicView94 } from '#script/question/views/choosing/TopicView94';
import { Question } from '../../pieces/level/frame.tsx';
import { countAndChoose, countingParts } from '../../pieces/question/choices.tsx';

export default (
  <Question name="TopicView_94" height={400}>
    <TopicView94 {...countingParts} />
    {countAndChoose}
  </Question>
);
