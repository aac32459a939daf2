import { handler, Label, ref, Sprite } from '#engine';
import { PageReRating } from '#script/placement/flow/PageReRating';
import { CloseButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';
import { HEADS } from '../pieces/study/placement.tsx';

const PLACE = 'fit/Body/Panel/Place';

export default (
  <node name="PageReRating" width={768} height={1663}>
    <PageReRating
      gradeLabel={ref(`${PLACE}/GradeLabel`, Label)}
      knowledgePointNameLabel={ref(`${PLACE}/KnowledgeLabel`, Label)}
      head={ref(`${PLACE}/Head`, Sprite)}
      heads={HEADS}
    />
    <Shade opacity={255} />
    <PopupBody y={-60} fitScale={0.78}>
      <figure source="Figures/ratingBean" animation="listen" scale={1.2} y={348} />
      <Panel height={740}>
        <sprite name="Place" picture="Texture/ui/field-sunk" width={520} height={328} y={124}>
          <sprite name="Head" picture="Texture/heads/grade-1" scale={1.1} x={-92} y={74} />
          <label name="GradeLabel" text="一年级" size={64} anchorX={0} x={0} y={66} />
          <label
            name="KnowledgeLabel"
            text="不进退位加减单竖式混合"
            size={42}
            color="#f0872a"
            width={470}
            height={60}
            shrink
            y={-64}
          />
          <label name="tips" text="*口算练习计划将由此开始" size={30} color="#9b8672" y={-122} />
        </sprite>
        <GreenButton
          name="ButtonOK"
          text="重新定级"
          size={56}
          width={400}
          height={132}
          y={-216}
          handlers={[handler('/', PageReRating, 'onTapOk')]}
        />
        <CloseButton name="BtnClose" handlers={[handler('/', PageReRating, 'onTapClose')]} />
      </Panel>
    </PopupBody>
  </node>
);
