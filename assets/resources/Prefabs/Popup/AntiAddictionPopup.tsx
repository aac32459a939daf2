import { handler } from '#engine';
import { AntiAddictionPopup } from '#script/user/settings/AntiAddictionPopup';
import { CreamButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

export default (
  <node name="AntiAddictionPopup" width={768} height={1663}>
    <AntiAddictionPopup />
    <Shade name="background_mask" />
    <PopupBody>
      <Panel height={460}>
        <sprite name="TitleIcon" picture="Texture/settings/rest" anchorY={0} y={100} />
        <label
          name="desc"
          text="小朋友，学习后需要注意休息哟！"
          size={44}
          lineHeight={60}
          wrap={390}
          y={30}
        />
        <CreamButton
          name="ButtonContinue"
          text="继续使用"
          width={250}
          x={-140}
          y={-120}
          handlers={[handler('/', AntiAddictionPopup, 'onTapContinue')]}
        />
        <GreenButton
          name="ButtonRest"
          text="休息"
          width={250}
          x={140}
          y={-120}
          handlers={[handler('/', AntiAddictionPopup, 'onTapRest')]}
        />
      </Panel>
    </PopupBody>
  </node>
);
