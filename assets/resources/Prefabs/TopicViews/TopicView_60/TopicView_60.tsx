import { TopicView60 } from '#script/question/views/choosing/TopicView60';
import { Question } from '../../pieces/level/frame.tsx';
import { countAndChoose, countingParts } from '../../pieces/question/choices.tsx';

export default (
  <Question name="TopicView_60" height={400}>
    <TopicView60 {...countingParts} />
    {countAndChoose}
  </Question>
);
