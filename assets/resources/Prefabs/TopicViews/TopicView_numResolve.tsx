import { ref } from '#engine';
import { TopicViewNumResolve } from '#script/question/views/basic/circles/TopicViewNumResolve';
import { Question } from '../pieces/level/frame.tsx';
import { circleBlank, circleNumber } from '../pieces/question/cells.tsx';
import { CIRCLES, Circles } from '../pieces/question/circles.tsx';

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
