import { Prefab, ref } from '#engine';
import { TopicViewRecognizeNum } from '#script/question/views/basic/numbers/TopicViewRecognizeNum';
import { Question, Stack } from '../pieces/level/frame.tsx';
import { BlankCell } from '../pieces/question/cells.tsx';

/** Cubes are set 30 apart; this makes them large. */
const SCALE = 1.28;
/** Of the cubes' pictures, which are 50 wide, alone and in the strip of ten. */
const CUBE = 0.74;

const ten = new Prefab(
  'recognize_num_ten',
  <sprite name="recognize_num_ten" picture="Texture/art/block-ten" scale={CUBE / SCALE} />,
);
const one = (name: string, colour: 'blue' | 'green') =>
  new Prefab(name, <sprite name={name} picture={`Texture/art/cube-${colour}`} scale={CUBE / SCALE} />);

export default (
  <Question name="TopicView_recognize_num">
    <TopicViewRecognizeNum
      NumberTen_prefab={ten}
      NumberOne_prefab={one('recognize_num_one', 'blue')}
      NumberTwo_prefab={one('recognize_num_two', 'green')}
      PictureContainer_node={ref('Stack/PictureContainer')}
      ResultContainer_node={ref('Stack/ResultContainer')}
    />
    <Stack>
      <node name="PictureContainer" height={380 / SCALE} scale={SCALE} />
      <BlankCell name="ResultContainer" width={168} />
    </Stack>
  </Question>
);
