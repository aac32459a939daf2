import { Align, Button, handler, Label, Prefab, ref, ScrollView, Sprite, VirtualList } from '#engine';
import { PadAlign, PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { DirectComplete } from '#script/home/map/DirectComplete';
import { MapCompanion } from '#script/home/map/MapCompanion';
import { PageHomeNew } from '#script/home/map/PageHomeNew';
import { TravelCursor } from '#script/home/map/pieces/TravelCursor';
import { ReturnShow } from '#script/home/map/ReturnShow';
import { UnitProgressBar } from '#script/home/map/UnitProgressBar';
import finger from '../../NewbieGuide/Finger.tsx';
import flyCoin from '../FlyCoin.tsx';
import { TABS } from '../pieces/bars.tsx';
import { CreamButton } from '../pieces/buttons.tsx';
import { mapPage } from '../pieces/mapPage.tsx';
import cursor from '../TravelCursor.tsx';

const BAR = 184;

const all = <Align left={0} right={0} top={0} bottom={0} />;

const flyBox = <sprite name="FlyBox" picture="Texture/PageHomeNewDecoration/img_box_ready" active={false} />;

function UnitProgress() {
  return (
    <node name="UnitProgress" width={74} height={280}>
      <Align left={33} bottom={TABS.phone + 24} />
      <PadAlign edges={{ bottom: TABS.tablet + 16 }} />
      <PadFitNodes fitSelf fitScale={0.8} />
      <UnitProgressBar
        sprUnitProgress={ref('Fill', Sprite)}
        splitLines={ref('Marks')}
        sfUnitProgress="Texture/home/unit-mark"
        lblUnitProgress={ref('Text', Label)}
        length={BAR}
      />
      <Button handlers={[handler('.', UnitProgressBar, 'onTap')]} />
      <sprite picture="Texture/home/unit-track" width={44} height={BAR + 16} />
      <sprite name="Fill" picture="Texture/home/unit-fill" width={28} height={28} anchorY={0} y={-BAR / 2} />
      <node name="Marks" y={-BAR / 2} />
      <sprite picture="Texture/PageHomeNewDecoration/img_box_ready" scale={0.5} y={BAR / 2 + 42} />
      <sprite picture="Texture/home/unit-label" y={-BAR / 2 - 26} />
      <label
        name="Text"
        size={34}
        y={-BAR / 2 - 25}
        color="#ffffff"
        outlineWidth={3}
        outlineColor="#d9701a"
      />
    </node>
  );
}

/** Back to the child's level, which lies above (1) or below. */
function GoButton({ name, side }: { name: string; side: 1 | -1 }) {
  return (
    <sprite name={name} picture="Texture/home/round" active={false}>
      <Align right={28} centerY={side * 60 - 120} />
      <Button handlers={[handler('/', PageHomeNew, 'onTapButtonGo')]} />
      <sprite picture="Texture/home/cursor" scaleY={-side} scale={0.8} />
    </sprite>
  );
}

export default (
  <node name="PageHomeNew">
    {all}
    <PageHomeNew
      listMap={ref('Map', VirtualList)}
      btnGoTop={ref('btnGoTop', Button)}
      btnGoBottom={ref('btnGoBottom', Button)}
      tagLayer={ref('Map/tagLayer')}
      companion={ref('Map/tagLayer', MapCompanion)}
      unitProgressContainer={ref('UnitProgress', UnitProgressBar)}
      sky={ref('Sky', Sprite)}
      backdrop={ref('Backdrop', Sprite)}
      menuNode={ref('menuNode')}
      returnShow={ref('Flights', ReturnShow)}
    />
    <DirectComplete
      debugNode={ref('debugNode')}
      btnDirectComplete={ref('debugNode/btnDirectComplete', Button)}
      label={ref('debugNode/btnDirectComplete/Label', Label)}
    />
    <sprite name="Backdrop" picture="Texture/clouds/sheet">
      {all}
    </sprite>
    <node name="Map" width={768}>
      <Align left={0} right={0} top={0} bottom={TABS.phone} />
      <PadAlign edges={{ bottom: TABS.tablet }} />
      <ScrollView content={ref('content')} />
      <VirtualList item={mapPage} render={handler('/', PageHomeNew, 'onListMapRender')} fromBottom />
      <node name="content" width={768} />
      <node name="tagLayer">
        <MapCompanion cursor={ref('TravelCursor', TravelCursor)} finger={ref('Finger')} />
        {cursor}
        {finger}
      </node>
    </node>
    <sprite name="Sky" anchorY={1}>
      <Align top={0} centerX={0} />
      <PadFitNodes fitSelf fitScale={0.8} />
    </sprite>
    <UnitProgress />
    <GoButton name="btnGoTop" side={1} />
    <GoButton name="btnGoBottom" side={-1} />
    <node name="menuNode">{all}</node>
    <node name="debugNode" active={false}>
      <Align right={130} top={170} />
      <CreamButton
        name="btnDirectComplete"
        text=""
        size={26}
        width={190}
        handlers={[handler('/', DirectComplete, 'complete')]}
      />
    </node>
    <node name="Flights">
      <ReturnShow flyCoin={new Prefab('FlyCoin', flyCoin)} flyBox={new Prefab('FlyBox', flyBox)} />
    </node>
  </node>
);
