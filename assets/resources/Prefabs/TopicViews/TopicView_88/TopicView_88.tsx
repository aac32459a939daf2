import { ref } from '#engine';
import { TopicView88 } from '#script/question/views/counting/aids/TopicView88';
import { Question, Row, rowCells, Stack } from '../../pieces/level/frame.tsx';
import { things } from '../../pieces/question/things.tsx';

const SLOT = 112;

/** Ten places, filled down one column and then the other. */
function Frame({ name }: { name: string }) {
  return (
    <layout name={name} type="grid" byColumns perLine={5} resize="container" spacingX={4} spacingY={4}>
      {Array.from({ length: 10 }, () => (
        <sprite name="slot" picture="Texture/art/slot" width={SLOT} height={SLOT} />
      ))}
    </layout>
  );
}

export default (
  <Question name="TopicView_88">
    {things}
    <TopicView88
      formulaNode={ref('Stack/formula')}
      picture={ref('Stack/frames')}
      leftContainer={ref('Stack/frames/left')}
      rightContainer={ref('Stack/frames/right')}
      {...rowCells}
    />
    <Stack>
      <Row name="formula" />
      <layout name="frames" type="row" resize="container" spacingX={72} height={5 * SLOT + 16}>
        <Frame name="left" />
        <Frame name="right" />
      </layout>
    </Stack>
  </Question>
);
