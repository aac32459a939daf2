import { Prefab, ref } from '#engine';
import { AxisArc } from '#script/question/frame/pictures/AxisArc';
import { TopicViewLineNum } from '#script/question/views/basic/numbers/TopicViewLineNum';
import { Question, Row, rowCells, Stack } from '../pieces/level/frame.tsx';
import { INK } from '../pieces/question/cells.tsx';

const NUMBERS = [10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20];

const arc = new Prefab(
  'line_axis_arc',
  <graphics name="line_axis_arc">
    <AxisArc />
  </graphics>,
);

/** The numbers lie 57 apart; jumps end at its upper edge. */
function Axis() {
  return (
    <sprite name="axis" picture="Texture/art/rule" width={628} height={10} y={-20}>
      {NUMBERS.map((number) => (
        <node x={(number - 15) * 57}>
          <sprite picture="Texture/art/rule" width={24} height={10} angle={90} />
          <label text={`${number}`} size={47} y={-41} color={INK.given} />
        </node>
      ))}
    </sprite>
  );
}

export default (
  <Question name="TopicView_line_num">
    <TopicViewLineNum
      AxisContainer={ref('Stack/line/AxisContainer')}
      AxisArc_prefab={arc}
      TopicContainer_node={ref('Stack/TopicContainer')}
      {...rowCells}
    />
    <Stack>
      <node name="line" height={150}>
        <Axis />
        <node name="AxisContainer" y={6} />
      </node>
      <Row name="TopicContainer" />
    </Stack>
  </Question>
);
