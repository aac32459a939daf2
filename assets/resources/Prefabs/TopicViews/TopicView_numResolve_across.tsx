import { ref } from '#engine';
import { TopicViewNumResolveAcross } from '#script/question/views/basic/circles/TopicViewNumResolveAcross';
import { Question, rowCells } from '../pieces/level/frame.tsx';
import { circleNumber } from '../pieces/question/cells.tsx';
import { Circles } from '../pieces/question/circles.tsx';

export default (
  <Question name="TopicView_numResolve_across" height={560}>
    <TopicViewNumResolveAcross
      {...rowCells}
      currentTopic_node={ref('currentTopic')}
      currentTopic_resolve_node={ref('circles/numbers')}
      originalNumber_resolve_prefab={circleNumber}
    />
    <Circles y={104} scale={1.1} />
    <node name="currentTopic" y={-210} />
  </Question>
);
