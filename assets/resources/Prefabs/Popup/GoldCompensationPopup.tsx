import { Label, ref } from '#engine';
import { GoldCompensationPopup } from '#script/spare/rewardPopups';
import { GreenButton } from '../pieces/buttons.tsx';
import { Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';
import { INK } from '../pieces/question/cells.tsx';

export default (
  <node name="GoldCompensationPopup">
    <GoldCompensationPopup content={ref('fit/Body/Root/Content', Label)} />
    <Shade />
    <PopupBody>
      <node name="Root">
        <sprite name="Panel" picture="Texture/ui/panel" width={660} height={620} y={-30} />
        <sprite name="Title" picture="Texture/art/ribbon" width={500} height={104} y={280}>
          <label text="金币补偿计划" size={54} color="#ffffff" y={9} />
        </sprite>
        <sprite picture="Texture/ui/coin" scale={1.6} y={140} />
        <label text="补偿金币" size={40} color={INK.given} y={50} />
        <label name="Content" size={40} width={540} height={120} shrink color={INK.given} y={-50} />
        <GreenButton name="Btn_Close" text="确定" size={50} width={320} height={128} y={-210} />
      </node>
    </PopupBody>
  </node>
);
