import { Align, Label, RichText, ref } from '#engine';
import { ConfirmTheGradePopup } from '#script/battle/season/ConfirmTheGradePopup';
import { CreamButton, GreenButton, TileButton } from '../../pieces/buttons.tsx';
import { Shade } from '../../pieces/panels.tsx';
import { PopupBody } from '../../pieces/popups.tsx';
import { INK } from '../../pieces/question/cells.tsx';

export default (
  <node name="ConfirmTheGradePopup">
    <ConfirmTheGradePopup
      content={ref('fit/Body/Root/Content', RichText)}
      content1={ref('fit/Body/Root/Content1', Label)}
    />
    <Shade opacity={255} />
    <PopupBody>
      <sprite name="Root" picture="Texture/ui/panel" width={704} height={640}>
        <label name="Title" text="确认年级" size={60} color={INK.given} y={226} />
        <richtext name="Content" size={36} lineHeight={60} wrap={600} align="center" y={86} />
        <label name="Content1" size={30} wrap={630} color={INK.given} y={-54} />
        <CreamButton name="LeftBtn" text="保持当前" size={46} width={284} height={124} x={-156} y={-196} />
        <GreenButton name="RightBtn" text="确认切换" size={46} width={284} height={124} x={156} y={-196} />
        <node>
          <Align right={56} top={50} />
          <TileButton name="Btn_Close" sign="close" />
        </node>
      </sprite>
    </PopupBody>
  </node>
);
