import { TopicView60 } from '#script/question/views/choosing/TopicView60';
import { countAndChoose, countingParts } from '../../pieces/choices.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_60" height={400}>
    <TopicView60 {...countingParts} />
    {countAndChoose}
  </Question>
);
