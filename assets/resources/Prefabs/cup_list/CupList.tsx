import { Align, handler, Mask, Prefab, ref, ScrollView, Toggle, ToggleGroup } from '#engine';
import { PadAlign } from '#script/app/widgets/PadFitNodes';
import { CupList, type CupTabImgCfgGradeType } from '#script/rewards/cups/CupList';
import { cupRow, SHELF } from '../pieces/achievements/cups.tsx';
import { BackButton } from '../pieces/achievements/meadow.tsx';

const tabImgCfg: CupTabImgCfgGradeType = {
  items: [
    { items: [{ focus: 'Texture/cups/tab-0', unfocus: 'Texture/cups/tab-0-off' }] },
    {
      items: [
        { focus: 'Texture/cups/tab-1', unfocus: 'Texture/cups/tab-1-off' },
        { focus: 'Texture/cups/tab-2', unfocus: 'Texture/cups/tab-2-off' },
        { focus: 'Texture/cups/tab-3', unfocus: 'Texture/cups/tab-3-off' },
      ],
    },
  ],
};
const TOP = { phone: 356, tablet: 286 };

export default (
  <node name="CupList">
    <Align left={0} right={0} top={0} bottom={0} />
    <CupList
      model={ref('model')}
      listNode={ref('Cabinet/scrollView/view/content')}
      itemPfb={new Prefab('CupListItem', cupRow)}
      emptyNode={ref('empty')}
      toggleContainer={ref('Bar/toggleContainer')}
      tabImgCfg={tabImgCfg}
      scrollView={ref('Cabinet/scrollView', ScrollView)}
    />
    <sprite name="model" picture="Texture/cups/wall" type="simple" blocksTouch />
    <node name="Cabinet" width={768}>
      <Align top={TOP.phone} bottom={66} centerX={0} />
      <PadAlign edges={{ top: TOP.tablet }} />
      <node name="scrollView" width={768}>
        <Align left={0} right={0} top={0} bottom={0} />
        <ScrollView content={ref('view/content')} />
        <node name="view" width={768}>
          <Align left={0} right={0} top={0} bottom={0} />
          <Mask />
          <layout name="content" type="column" resize="container" width={SHELF.width} />
        </node>
      </node>
      <sprite name="Head" picture="Texture/cups/head">
        <Align top={-120} />
      </sprite>
      <sprite name="Foot" picture="Texture/cups/foot">
        <Align bottom={-50} />
      </sprite>
    </node>
    <node name="empty" active={false}>
      <Align left={0} right={0} top={0} bottom={0} />
      <sprite picture="Texture/cups/wall" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <sprite picture="Texture/cups/empty" scale={1.3} />
    </node>
    <BackButton onBack={handler('/', CupList, 'onTapClose')} />
    <node name="Bar" width={768} height={100}>
      <Align top={72} centerX={0} />
      <PadAlign edges={{ top: 20 }} />
      <layout
        name="toggleContainer"
        active={false}
        type="row"
        resize="container"
        spacingX={12}
        scale={0.84}
        x={52}
      >
        <ToggleGroup checkHandlers={[handler('/', CupList, 'onClickTab')]} />
        <node name="Toggle" width={160} height={100}>
          <Toggle isChecked checkMark={ref('Checkmark')} />
          <sprite name="unfocus" picture="Texture/cups/tab-0-off" />
          <node name="Checkmark">
            <sprite name="focus" picture="Texture/cups/tab-0" />
          </node>
        </node>
      </layout>
    </node>
  </node>
);
