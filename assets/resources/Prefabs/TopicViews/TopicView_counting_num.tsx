import { Prefab, ref } from '#engine';
import { TopicViewCountingNum } from '#script/question/views/basic/numbers/TopicViewCountingNum';
import { Question } from '../pieces/level/frame.tsx';
import { BlankCell } from '../pieces/question/cells.tsx';
import { CountingFrame, RODS } from '../pieces/question/countingFrame.tsx';

/** Icons are piled 130 apart; this puts them on the rods. */
const SCALE = RODS.apart / 130;
const bead = (colour: 'red' | 'blue') =>
  new Prefab(
    'counting_icon',
    <sprite name="counting_icon" picture={`Texture/art/bead-${colour}`} scale={1 / SCALE} />,
  );

export default (
  <Question name="TopicView_counting_num" height={560}>
    <TopicViewCountingNum
      Icon_prefab={bead('blue')}
      TenIcon_prefab={bead('red')}
      PictureContainer_node={ref('Frame/PictureContainer')}
      ResultContainer_node={ref('ResultContainer')}
    />
    <CountingFrame name="Frame" x={-96}>
      <node name="PictureContainer" x={60 * SCALE} y={RODS.floor + 100 * SCALE} scale={SCALE} />
    </CountingFrame>
    <BlankCell name="ResultContainer" width={168} x={230} />
  </Question>
);
