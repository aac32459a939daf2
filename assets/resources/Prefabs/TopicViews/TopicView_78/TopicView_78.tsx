import { Align, ref } from '#engine';
import { TopicView78 } from '#script/question/views/counting/bonds/TopicView78';
import { Question } from '../../pieces/level/frame.tsx';
import { DragTray, dragButtons } from '../../pieces/question/cards.tsx';
import { BOND_HEIGHT, BondFields, bondPlaces, QuestionMark } from '../../pieces/question/counting.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_78" height={BOND_HEIGHT}>
    {things}
    <TopicView78
      {...dragButtons}
      topicNode={ref('bond')}
      containers={bondPlaces}
      optionNodes={ref('Tray/options')}
    />
    <BondFields>
      <node name="things" />
      <QuestionMark />
      <sprite name="result" picture="Texture/art/badge-right" active={false}>
        <Align right={-12} top={-12} />
      </sprite>
    </BondFields>
    <DragTray height={366}>
      <sprite picture="Texture/art/card" width={200} height={150} x={-120} y={252} />
      <sprite picture="Texture/art/card" width={270} height={150} x={135} y={252} />
      <node name="options" y={256} />
    </DragTray>
  </Question>
);
