import { Align, Button, Label, ref, Sprite } from '#engine';
import { PVPParagraphAupgrade } from '#script/battle/season/PVPParagraphAupgrade';
import { Shade } from '../../pieces/panels.tsx';
import { PopupBody } from '../../pieces/popups.tsx';
import { INK } from '../../pieces/question/cells.tsx';

const root = 'fit/Body/Root';

export default (
  <node name="PVPParagraphAupgrade">
    <PVPParagraphAupgrade
      season={ref(`${root}/Content`, Label)}
      segment={ref(`${root}/Segment`, Sprite)}
      rankName={ref(`${root}/Segment/Name`, Label)}
      gradeContent={ref(`${root}/TitleBgBtn/GradeContent`, Label)}
      titleContent={ref(`${root}/TitleBgBtn/TitleContent`, Label)}
      spine={ref(`${root}/Spine`)}
      closeButton={ref('Btn_Close')}
    />
    <Shade picture="Texture/ui/night" opacity={255} />
    <PopupBody fitScale={0.72}>
      <node name="Root">
        <sprite picture="Texture/ui/burst" scale={2.4} y={60} opacity={190} />
        <sprite picture="Texture/art/ribbon" width={560} height={104} y={420} />
        <label name="Content" size={56} color="#ffffff" y={429} />
        <sprite name="Segment" width={420} height={420} y={96}>
          <label name="Name" size={64} color="#ffffff" outlineWidth={10} outlineColor="#d9701a" y={-252} />
        </sprite>
        <figure name="Spine" source="Figures/celebration" y={96} active={false} />
        <sprite name="TitleBgBtn" picture="Texture/ui/pill" width={620} height={100} y={-284}>
          <label name="GradeContent" size={42} color="#f0872a" x={-208} y={4} />
          <label
            name="TitleContent"
            size={40}
            width={400}
            height={60}
            shrink
            color={INK.given}
            x={86}
            y={4}
          />
        </sprite>
      </node>
    </PopupBody>
    <node name="Btn_Close">
      <Align left={0} right={0} top={0} bottom={0} />
      <Button transition="none" />
      <label text="点击任意位置跳过" size={36} color="#ffffff">
        <Align bottom={90} centerX={0} />
      </label>
    </node>
  </node>
);
