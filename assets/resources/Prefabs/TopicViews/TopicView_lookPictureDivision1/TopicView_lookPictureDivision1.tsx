import { Align, Label, Layout, Prefab, ref } from '#engine';
import { TopicViewLookPictureDivision1 } from '#script/question/views/basic/division/TopicViewLookPictureDivision1';
import { TopViewLookPictureDivision1CellContainer } from '#script/question/views/basic/division/TopViewLookPictureDivision1CellContainer';
import { Question } from '../../pieces/level/frame.tsx';

const bowl = new Prefab(
  'bow',
  <node name="bow">
    <TopViewLookPictureDivision1CellContainer frame={ref('frame')} pictures={ref('pictures', Layout)} />
    <sprite name="frame" picture="Texture/art/bowl">
      <Align left={0} right={0} top={0} bottom={0} />
    </sprite>
    <layout
      name="pictures"
      type="grid"
      resize="container"
      perLine={5}
      paddingLeft={4}
      paddingRight={4}
      paddingTop={14}
      paddingBottom={14}
    />
  </node>,
);

export default (
  <Question name="TopicView_lookPictureDivision1" height={500}>
    <TopicViewLookPictureDivision1
      topicContainer={ref('topicContainer')}
      questionContainer={ref('questionContainer', Layout)}
      labelTest={ref('labelTest', Label)}
      bowContainer={ref('bowContainer', Layout)}
      prefabBow={bowl}
    />
    <node name="topicContainer" />
    <label name="labelTest" opacity={0} />
    <layout name="questionContainer" type="column" resize="container" spacingY={10} />
    <layout name="bowContainer" type="grid" resize="container" spacingX={10} spacingY={12} />
  </Question>
);
