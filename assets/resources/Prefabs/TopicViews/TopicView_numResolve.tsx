import { ref } from '#engine';
import { TopicViewNumResolve } from '#script/question/views/basic/circles/TopicViewNumResolve';
import { circleBlank, circleNumber } from '../pieces/cells.tsx';
import { CIRCLES, Circles } from '../pieces/circles.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_numResolve" height={1.4 * CIRCLES.height}>
    <TopicViewNumResolve
      operandNodes={[0, 1, 2].map((i) => ref(`circles/numbers/circlePos_${i}`))}
      originalNumber_prefab={circleNumber}
      playerNumber_prefab={circleBlank}
    />
    <Circles scale={1.4} />
  </Question>
);
