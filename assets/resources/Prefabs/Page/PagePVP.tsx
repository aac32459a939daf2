import { Align, Button, handler, Label, ref, Toggle } from '#engine';
import { PadAlign, PadChange } from '#script/app/widgets/PadFitNodes';
import { StarRow } from '#script/battle/StarRow';
import { PVPEnterPage } from '#script/battle/season/PVPEnterPage';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { CommonGold } from '#script/user/widgets/CommonGold';
import { TABS } from '../pieces/bars.tsx';
import { Stars } from '../pieces/battle/stars.tsx';
import { CreamButton, GreenButton, OrangeButton, TileButton } from '../pieces/buttons.tsx';
import { INK } from '../pieces/question/cells.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;

/** Two castles in the sun, whose kings wait for each other. */
function Castles() {
  return (
    <node name="Bg" width={768} height={360}>
      <Align bottom={TABS.phone} />
      <PadAlign edges={{ bottom: TABS.tablet }} />
      <Button transition="none" />
      <sprite picture="Texture/scenery/hills-far" y={250} />
      <sprite picture="Texture/scenery/hills-near" y={160} />
      <sprite picture="Texture/backdrop/ground" type="simple" width={768} height={620} anchorY={1} y={90} />
      {(['blue', 'red'] as const).map((skin, i) => (
        <node x={i ? 286 : -286} y={-110} scale={0.72}>
          <PadChange values={{ scale: 0.6, y: -150 }} />
          <sprite picture="Texture/tree/shadow-soft" width={330} height={70} />
          <node scaleX={i ? -1 : 1}>
            <figure source="Figures/tower" skin={skin} />
            <figure source="Figures/king" skin={skin} animation="idle" scale={0.92} y={234} />
          </node>
        </node>
      ))}
    </node>
  );
}

/** The running season with the days that are left of it. */
function Season() {
  return (
    <sprite name="CountDownBtn" picture="Texture/ui/pill" width={470} height={84} y={270}>
      <PadChange values={{ scale: 0.86 }} />
      <Button />
      <label name="Content" size={36} color={INK.given} x={-72} y={4} />
      <node name="AnimNode" x={126} y={4}>
        {[0, 1].map((i) => (
          <sprite picture="Texture/ui/field-sunk" width={46} height={58} x={i * 50 - 25} />
        ))}
        {[0, 1].map((i) => (
          <label name={`Time_${i}`} text="*" size={42} color="#e9405a" x={i * 50 - 25} />
        ))}
        <label text="天" size={36} color={INK.given} x={76} />
      </node>
    </sprite>
  );
}

export default (
  <node name="PagePVP">
    {all}
    <PVPEnterPage
      season_info_node={ref('Content/Top/ICON/CountDownBtn')}
      tickets_node={ref('Content/Tickets')}
      tickets_last_label={ref('Content/Tickets/Last', Label)}
      gold_node={ref('Gold')}
      title_img_node={ref('Content/Title')}
      stars={ref('Content/Top/StarNode', StarRow)}
    />
    <sprite name="Sky" picture="Texture/battle/sky" type="simple">
      {all}
    </sprite>
    <Castles />
    <node name="Content">
      <SceneFit
        top={156}
        bottom={TABS.phone + 14}
        onPad={{ top: 112, bottom: TABS.tablet + 14 }}
        above={618}
        below={582}
      />
      <sprite name="Rays" picture="Texture/ui/burst" scale={2.5} y={300} opacity={150} />
      <sprite name="Title" picture="Texture/art/ribbon" width={480} height={104} y={580} active={false}>
        <label text="王者对战" size={58} color="#ffffff" y={9} />
      </sprite>
      <node name="Top">
        {/* Any medal: the sheet with all of them comes along. */}
        <sprite name="ICON" picture="Texture/DanSpriteFrame/Bronze" width={380} height={380} y={306}>
          <Button />
          <sprite name="Ribbon" picture="Texture/art/ribbon" width={470} height={104} y={-206} />
          <label name="Name" size={54} color="#ffffff" y={-197} />
          <Season />
        </sprite>
        <label name="Des" size={44} color={INK.given} y={14} />
        <Stars name="StarNode" places="StarGray" stars="Star" size={84} y={-70} />
        <CreamButton
          name="GradeBtn"
          text="一年级"
          textName="Grade"
          size={42}
          width={230}
          height={100}
          y={-180}
        >
          <sprite picture="Texture/ui/chevron" scale={0.7} angle={-90} x={84} y={6} />
        </CreamButton>
      </node>
      <node name="DuanNode" x={276} y={-70} active={false}>
        <node name="kindStar">
          <label name="Label_num" size={56} color="#ff9a2e" outlineWidth={8} outlineColor="#ffffff" />
        </node>
      </node>
      <GreenButton
        name="StartPlay"
        text="开始匹配"
        size={62}
        width={380}
        height={150}
        y={-330}
        handlers={[handler('/', PVPEnterPage, 'starMatch')]}
      />
      <layout type="row" name="Tickets" resize="container" spacingX={8} y={-440}>
        <label text="挑战券：" size={40} color="#ffffff" outlineWidth={7} outlineColor="#4a9a33" />
        <sprite picture="Texture/battle/ticket" width={62} height={46} />
        <label name="Last" text="*" size={46} color="#ffffff" outlineWidth={7} outlineColor="#4a9a33" />
      </layout>
      <OrangeButton name="SeasonList" text="王者成就" size={42} width={250} height={104} y={-530} />
    </node>
    <node name="Left">
      <Align left={74} top={94} />
      <PadAlign edges={{ top: 60 }} />
      <TileButton name="Help" sign="help" />
    </node>
    <sprite name="Gold" picture="Texture/ui/pill" width={212} height={96}>
      <Align right={24} top={46} />
      <PadAlign edges={{ top: 14 }} />
      <CommonGold labelGold={ref('Label', Label)} reffer="pagePVP" />
      <Button handlers={[handler('.', CommonGold, 'onTapGold')]} />
      <sprite picture="Texture/ui/coin" x={-62} y={4} scale={0.84} />
      <label name="Label" size={44} width={120} height={60} shrink x={34} y={3} />
    </sprite>
    <CreamButton name="DebugBtn" text="升星" x={-270} y={-40} active={false} />
    <node name="DebugToggle" width={220} height={90} x={270} y={-40} active={false}>
      <Toggle checkMark={ref('On')} />
      <sprite name="Off" picture="Texture/ui/checkbox-off" x={-80} />
      <sprite name="On" picture="Texture/ui/checkbox-on" x={-80} />
      <label text="伤害*5" size={36} x={16} />
    </node>
  </node>
);
