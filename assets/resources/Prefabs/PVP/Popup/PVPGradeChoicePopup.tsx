import { handler, ref, Toggle, ToggleGroup } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PVPGradeChoicePopup } from '#script/battle/season/PVPGradeChoicePopup';
import { SchoolAgeGradeNameArray } from '#script/data/grades';
import { CloseButton, GreenButton } from '../../pieces/buttons.tsx';
import { Shade } from '../../pieces/panels.tsx';
import { PopupBody } from '../../pieces/popups.tsx';
import { INK } from '../../pieces/question/cells.tsx';

const GRADES = [1, 2, 3];
const group = 'fit/Body/Root/CenterToggleGroup';

export default (
  <node name="PVPGradeChoicePopup">
    <PVPGradeChoicePopup toggles={GRADES.map((grade) => ref(`${group}/Toggle${grade}`, Toggle))} />
    <Shade opacity={255} />
    <PopupBody>
      <sprite name="Root" picture="Texture/ui/panel" width={704} height={800}>
        <label name="Title1" text="请选择年级" size={60} color={INK.given} y={306} />
        <label
          name="Title2"
          text="根据选择的年级，匹配适宜的题目,以及旗鼓相当的对手"
          size={36}
          lineHeight={50}
          wrap={540}
          color="#9b8672"
          y={212}
        />
        <layout type="row" name="CenterToggleGroup" resize="container" spacingX={20} y={-10}>
          <ToggleGroup />
          {GRADES.map((grade) => (
            <node name={`Toggle${grade}`} width={196} height={270}>
              <Toggle
                checkMark={ref('On')}
                handlers={[handler('/', PVPGradeChoicePopup, 'ChoiceGradeCallBack', `${grade}`)]}
              />
              <sprite name="Plate" picture="Texture/ui/card" width={196} height={250} />
              <sprite name="On" picture="Texture/art/card-chosen" width={212} height={266} active={false} />
              <sprite picture={`Texture/heads/grade-${grade}` as PicturePath} scale={1.05} y={36} />
              <label text={SchoolAgeGradeNameArray[grade - 1]!} size={42} color={INK.given} y={-80} />
              <sprite
                name="CurrentFlg"
                picture="Texture/art/stamp"
                width={120}
                height={56}
                y={132}
                active={false}
              >
                <label text="当前" size={30} color="#ffffff" y={2} />
              </sprite>
            </node>
          ))}
        </layout>
        <GreenButton name="OkBtn" text="确定" size={52} width={340} height={128} y={-270} />
        <CloseButton name="Btn_Close" />
      </sprite>
    </PopupBody>
  </node>
);
