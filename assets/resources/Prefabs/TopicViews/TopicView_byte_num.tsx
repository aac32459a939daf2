import { Label, Prefab, ref } from '#engine';
import { TopicViewByteNum } from '#script/question/views/basic/numbers/TopicViewByteNum';
import { Question } from '../pieces/level/frame.tsx';
import { BlankCell, INK, NumberCell } from '../pieces/question/cells.tsx';

const SCALE = 1.2;
const digit = new Prefab('Number', <NumberCell />);
const blank = new Prefab('Blank', <BlankCell width={108} height={124} />);

/** The strip of a place; digits stand at 40 in it. */
function Place({ name, x }: { name: string; x: number }) {
  return (
    <sprite name="Place" picture="Texture/art/strip" width={130} height={208} x={x} y={64}>
      <label text={name} size={34} color="#a5865f" y={76} />
    </sprite>
  );
}

export default (
  <Question name="TopicView_byte_num" height={400}>
    <TopicViewByteNum
      TopicTitle_label={ref('TopicTitle', Label)}
      ExpressionNumber={digit}
      ExpressionResult={blank}
      ResultContainer_node={ref('places/ResultContainer')}
    />
    <label name="TopicTitle" text="十二" size={112} color={INK.given} y={138} />
    <node name="places" x={59.5 * SCALE} y={-154} scale={SCALE}>
      <Place name="十位" x={-126.5} />
      <Place name="个位" x={7.5} />
      <node name="ResultContainer" />
    </node>
  </Question>
);
