import { Prefab, ref } from '#engine';
import { TenFrame } from '#script/question/views/basic/tens/TenFrame';
import { TopicViewBrokenTen } from '#script/question/views/basic/tens/TopicViewBrokenTen';
import { Question } from '../pieces/level/frame.tsx';
import { BlankCell, NumberCell, SignCell } from '../pieces/question/cells.tsx';
import { Line } from '../pieces/question/circles.tsx';
import { Apples } from '../pieces/question/tens.tsx';

const Y = { top: 150, ten: 0, below: -150 };
const A = { x: -200, y: Y.top };
const B = { x: 10, y: Y.top };
const ONES = { x: -260, y: Y.below };
const TEN = { x: -126, y: Y.ten };
const LEFT = { x: -58, y: Y.below };

/** 13-5=8, the 3 and the 10, and what the 5 leaves of the ten. */
const slots = [A, B, { x: 230, y: Y.top }, ONES, TEN, LEFT];

export default (
  <Question name="TopicView_brokenTen" height={430}>
    <TopicViewBrokenTen
      currentTopic_node={ref('currentTopic')}
      originalNumber_prefab={new Prefab('Number', <NumberCell size={96} />)}
      playerNumber_prefab={new Prefab('Blank', <BlankCell width={124} height={116} />)}
      tenFrame={ref('apples', TenFrame)}
    />
    <Line from={[A.x - 14, A.y - 50]} to={[ONES.x, ONES.y + 50]} />
    <Line from={[A.x + 14, A.y - 50]} to={[TEN.x, TEN.y + 50]} />
    <Line kind="gold" from={[TEN.x, TEN.y]} to={[LEFT.x - 8, LEFT.y + 56]} />
    <Line kind="gold" from={[B.x - 6, B.y - 50]} to={[LEFT.x + 8, LEFT.y + 56]} />
    <sprite picture="Texture/art/gold" width={140} height={96} x={TEN.x} y={TEN.y - 4} />
    <SignCell text="-" size={86} x={-95} y={Y.top} />
    <SignCell text="=" size={86} x={115} y={Y.top} />
    <SignCell text="+" size={86} x={-160} y={Y.below} />
    <node name="currentTopic">
      {slots.map((place, i) => (
        <node name={`answerNode_${i}`} {...place} />
      ))}
    </node>
    <Apples x={170} y={20} scale={0.8} />
  </Question>
);
