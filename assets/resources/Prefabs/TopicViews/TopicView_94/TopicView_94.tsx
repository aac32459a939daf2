import { TopicView94 } from '#script/question/views/choosing/TopicView94';
import { countAndChoose, countingParts } from '../../pieces/choices.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_94" height={400}>
    <TopicView94 {...countingParts} />
    {countAndChoose}
  </Question>
);
