import { Label, ref } from '#engine';
import { TopicView54 } from '#script/question/views/written/fractions/TopicView54';
import { Question } from '../../pieces/level/frame.tsx';
import { INK } from '../../pieces/question/cells.tsx';

export default (
  <Question name="TopicView_54" height={400}>
    <TopicView54 labelTips={ref('tips', Label)} fenshu={ref('fenshu')} />
    <label name="tips" size={64} color={INK.given} y={150} />
    <node name="fenshu" y={-70} scale={1.3} />
  </Question>
);
