import { Prefab, ref } from '#engine';
import { TopicViewCubeNum } from '#script/question/views/basic/numbers/TopicViewCubeNum';
import { Question, Row, rowCells, Stack } from '../pieces/level/frame.tsx';

const cube = (name: string, colour: 'blue' | 'gold') =>
  new Prefab(name, <sprite name={name} picture={`Texture/art/cube-${colour}`} />);

export default (
  <Question name="TopicView_cube_num">
    <TopicViewCubeNum
      PictureContainer_node={ref('Stack/PictureContainer')}
      FirstTopic_node={ref('Stack/FirstTopic')}
      SecondTopic_node={ref('Stack/SecondTopic')}
      FirstIcon_prefab={cube('First', 'blue')}
      SecondIcon_prefab={cube('Second', 'gold')}
      {...rowCells}
    />
    <Stack>
      {/* A row of ten is 663 wide. */}
      <node name="PictureContainer" height={140} scale={632 / 663} />
      <Row name="FirstTopic" />
      <Row name="SecondTopic" />
    </Stack>
  </Question>
);
