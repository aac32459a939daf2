import { Prefab, ref } from '#engine';
import { TopicView79 } from '#script/question/views/counting/bonds/TopicView79';
import { Question } from '../../pieces/level/frame.tsx';
import { circleBox, circleNumber } from '../../pieces/question/cells.tsx';
import { Circles } from '../../pieces/question/circles.tsx';
import { BondFields, bondPlacesIn, QuestionMark } from '../../pieces/question/counting.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_79">
    {things}
    <TopicView79
      tallBond={[ref('bond'), ...bondPlacesIn('bond')]}
      lowBond={[ref('narrowBond'), ...bondPlacesIn('narrowBond')]}
      answerBoxContainer={ref('circles')}
      answerBoxNodes={[1, 2, 0].map((i) => ref(`circles/numbers/circlePos_${i}`))}
      numberPfb={circleNumber}
      boxPfb={circleBox}
      askPfb={new Prefab('Ask', <QuestionMark />)}
    />
    <BondFields />
    <BondFields name="narrowBond" shape="narrow" />
    <Circles />
  </Question>
);
