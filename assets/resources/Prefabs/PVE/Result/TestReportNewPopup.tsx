import {
  Align,
  BlockInput,
  handler,
  Label,
  Mask,
  Prefab,
  ref,
  ScrollView,
  Sprite,
  VirtualList,
} from '#engine';
import { PadAlign, PadChange, PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { ItemTestReportKnowledge } from '#script/placement/test/ItemTestReportKnowledge';
import { TestReportNewPopup } from '#script/placement/test/TestReportNewPopup';
import { GreenButton } from '../../pieces/buttons.tsx';
import { FIT, PlacementLand } from '../../pieces/study/placement.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;
/** Where the sheet begins, below the bean. */
const TOP = { phone: 460, tablet: 340 };
const LIST = 'Sheet/listKnowledge';

const point = (
  <node name="ItemTestReportKnowledge" width={620} height={106}>
    <ItemTestReportKnowledge
      lblKnowledgePoint={ref('TextBg/Label', Label)}
      sprBorder={ref('Border')}
      sprStar={ref('Star', Sprite)}
      sprTextBg={ref('TextBg', Sprite)}
    />
    <sprite name="Star" picture="Texture/rating/point-star" scale={1.1} x={-272} y={2} />
    <sprite name="TextBg" picture="Texture/rating/point" width={500} height={82} x={30}>
      <label name="Label" size={38} width={446} height={56} shrink y={4} />
    </sprite>
    <sprite name="Border" picture="Texture/rating/point-border" width={524} height={106} x={30} y={2} />
  </node>
);

export default (
  <node name="TestReportNewPopup" width={768} height={1663}>
    {all}
    <BlockInput />
    <TestReportNewPopup
      lblKnowledgePoint={ref('Sheet/Head/lblKnowledgePoint', Label)}
      listKnowledge={ref(LIST, VirtualList)}
    />
    <PlacementLand hills={{ top: TOP.phone - 130 }} onTablet={{ top: TOP.tablet - 130 }} />
    <node name="Bean">
      <PadChange values={{ scale: FIT }} />
      <Align top={TOP.phone + 6} centerX={0} />
      <PadAlign edges={{ top: TOP.tablet + 4 }} />
      <sprite picture="Texture/ui/burst" scale={3} x={-176} y={150} opacity={220} />
      <figure name="Mung" source="Figures/levelComplete" animation="animation2" scale={1.12} x={-186} />
      <sprite name="Bubble_1" picture="Texture/rating/dot-small" x={-86} y={136} />
      <sprite name="Bubble_2" picture="Texture/rating/dot-large" x={-56} y={156} />
      <sprite name="Bubble_3" picture="Texture/rating/speech" width={350} height={202} x={140} y={270}>
        <label text={'学神之路，\n由此开始！'} size={54} lineHeight={73} align="left" />
      </sprite>
    </node>
    <sprite name="Sheet" picture="Texture/ui/panel" width={704}>
      <Align top={TOP.phone} bottom={214} />
      <PadAlign edges={{ top: TOP.tablet, bottom: 118 }} />
      <node name="Head">
        <Align top={112} />
        <PadAlign edges={{ top: 74 }} />
        <PadChange values={{ scale: 0.8 }} />
        <label text="跳级到" size={44} color="#9b8672" y={42} />
        <label
          name="lblKnowledgePoint"
          text=""
          size={68}
          color="#f0872a"
          width={620}
          height={86}
          shrink
          y={-32}
        />
      </node>
      <node name="listKnowledge" width={672}>
        <Align top={204} bottom={30} />
        <PadAlign edges={{ top: 142 }} />
        <ScrollView content={ref('view/content')} />
        <VirtualList
          item={new Prefab('ItemTestReportKnowledge', point)}
          render={handler('/', TestReportNewPopup, 'onListItemRender')}
          fromBottom
        />
        <node name="view" width={672}>
          <Align top={0} bottom={0} />
          <Mask />
          <node name="content" width={672} />
        </node>
      </node>
    </sprite>
    <node name="bottomNode" width={768} height={132}>
      <Align bottom={48} />
      <PadFitNodes fitSelf />
      <PadAlign edges={{ bottom: 20 }} />
      <GreenButton
        name="ButtonOK"
        text="好的"
        size={58}
        width={440}
        height={132}
        handlers={[handler('/', TestReportNewPopup, 'onTapOK')]}
      />
    </node>
  </node>
);
