import { Align, Button, handler, Label, Mask, PageView, Prefab, ref, ScrollView } from '#engine';
import { ListKnowlegeItem } from '#script/home/navigation/ListKnowlegeItem';
import { UnitChiocePopup } from '#script/home/navigation/UnitChiocePopup';
import { UnitItemNew } from '#script/home/navigation/UnitItemNew';
import { CloseButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

const WIDTH = 580;
const BG = 'fit/Body/Bg';

const unit = (
  <node name="UnitItemNew" width={400} height={130}>
    <UnitItemNew title={ref('Index', Label)} />
    <Button handlers={[handler('/', UnitItemNew, 'onTap')]} />
    <label name="Index" size={50} width={390} height={70} shrink />
  </node>
);

const row = (
  <sprite name="ListKnowlegeItem" picture="Texture/ui/row" width={WIDTH} height={96}>
    <ListKnowlegeItem on={ref('On')} serial={ref('Serial/Index', Label)} content={ref('Content', Label)} />
    <Button handlers={[handler('/', ListKnowlegeItem, 'onTap')]} />
    <sprite name="On" picture="Texture/ui/button-orange" width={WIDTH} height={96} />
    <node name="Serial" x={-236} y={5}>
      <label name="Index" size={44} />
    </node>
    <label name="Content" size={40} width={440} height={60} shrink align="left" x={40} y={5} />
  </sprite>
);

export default (
  <node name="UnitChiocePopup" width={768} height={1663}>
    <UnitChiocePopup
      UnitItemPrefab={new Prefab('UnitItemNew', unit)}
      KnowledgePrefab={new Prefab('ListKnowlegeItem', row)}
      bg={ref(BG)}
      pageView={ref(`${BG}/UnitPageView`, PageView)}
      scrollView={ref(`${BG}/KnowledgeScrollView`, ScrollView)}
      list={ref(`${BG}/KnowledgeScrollView/view/content`)}
      leftBtn={ref(`${BG}/LeftBtn`, Button)}
      rightBtn={ref(`${BG}/RightBtn`, Button)}
    />
    <Shade />
    <PopupBody fitScale={1}>
      <Panel name="Bg" width={680} height={710} anchorY={1} y={450}>
        <label text="选择单元" size={50}>
          <Align top={40} centerX={0} />
        </label>
        <CloseButton name="Btn_Close" />
        <node name="UnitPageView" width={400} height={130}>
          <Align top={134} centerX={0} />
          <PageView content={ref('view/content')} />
          <node name="view" width={400} height={130}>
            <Mask />
            <node name="content" />
          </node>
        </node>
        <sprite name="LeftBtn" picture="Texture/ui/tile-back">
          <Align top={146} left={26} />
          <Button />
        </sprite>
        <sprite name="RightBtn" picture="Texture/ui/tile-next">
          <Align top={146} right={26} />
          <Button />
        </sprite>
        <node name="KnowledgeScrollView" width={WIDTH}>
          <Align top={280} bottom={50} centerX={0} />
          <ScrollView content={ref('view/content')} />
          <node name="view" width={WIDTH}>
            <Align top={0} bottom={0} />
            <Mask />
            <layout name="content" type="column" resize="container" width={WIDTH} spacingY={4} />
          </node>
        </node>
      </Panel>
    </PopupBody>
  </node>
);
