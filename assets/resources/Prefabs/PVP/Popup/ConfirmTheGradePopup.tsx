import { Label, RichText, ref, Sprite } from '#engine';
import { ConfirmTheGradePopup } from '#script/battle/season/ConfirmTheGradePopup';
import { CloseButton, CreamButton, GreenButton } from '../../pieces/buttons.tsx';
import { Shade } from '../../pieces/panels.tsx';
import { PopupBody } from '../../pieces/popups.tsx';
import { INK } from '../../pieces/question/cells.tsx';

export default (
  <node name="ConfirmTheGradePopup">
    <ConfirmTheGradePopup
      content={ref('fit/Body/Root/Content', RichText)}
      content1={ref('fit/Body/Root/Content1', Label)}
      current={ref('fit/Body/Root/Current', Sprite)}
      chosen={ref('fit/Body/Root/Chosen', Sprite)}
    />
    <Shade opacity={255} />
    <PopupBody>
      <sprite name="Root" picture="Texture/ui/panel" width={704} height={900}>
        <label name="Title" text="确认年级" size={60} color={INK.given} y={360} />
        <sprite
          picture="Texture/ui/burst"
          color="#ffc233"
          width={360}
          height={360}
          x={160}
          y={194}
          opacity={190}
        />
        <sprite name="Current" x={-190} y={178} scale={1.3} />
        <sprite picture="Texture/art/onward" x={-34} y={174} />
        <sprite name="Chosen" x={160} y={194} scale={1.75} />
        <richtext name="Content" size={28} lineHeight={42} wrap={600} align="center" y={22} />
        <sprite name="Start" picture="Texture/ui/field-sunk" width={608} height={196} y={-132}>
          <sprite picture="Texture/DanSpriteFrame/Bronze" width={200} height={200} x={-190} y={8} />
        </sprite>
        <label name="Content1" size={36} lineHeight={54} wrap={360} color={INK.given} x={88} y={-130} />
        <CreamButton name="LeftBtn" text="保持当前" size={46} width={284} height={124} x={-156} y={-324} />
        <GreenButton name="RightBtn" text="确认切换" size={46} width={284} height={124} x={156} y={-324} />
        <CloseButton name="Btn_Close" />
      </sprite>
    </PopupBody>
  </node>
);
