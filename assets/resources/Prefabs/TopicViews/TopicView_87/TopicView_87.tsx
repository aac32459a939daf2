import { ref } from '#engine';
import { DashFrame } from '#script/data/tools/DashFrame';
import { TopicView87 } from '#script/question/views/counting/aids/TopicView87';
import { Question, Row, rowCells, Stack } from '../../pieces/level/frame.tsx';

const sticks = Array.from({ length: 20 }, (_, i) => `stick_${i}`);

export default (
  <Question name="TopicView_87">
    <TopicView87
      formulaNode={ref('Stack/formula')}
      picture={ref('Stack/sticks')}
      matchsticks={sticks.map((stick) => ref(`Stack/sticks/${stick}`))}
      placeholders={[ref('Stack/sticks/gap')]}
      {...rowCells}
    />
    <Stack>
      <Row name="formula" />
      <layout
        name="sticks"
        type="row"
        resize="container"
        spacingX={24}
        height={250}
        paddingLeft={36}
        paddingRight={36}
      >
        <DashFrame strokeColor="#e6c487" cornerRadius={36} segmentLen={16} lineWidth={6} />
        {sticks.map((stick) => (
          <sprite name={stick} picture="Texture/art/stick" />
        ))}
        <node name="gap" width={24} />
      </layout>
    </Stack>
  </Question>
);
