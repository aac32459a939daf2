import { handler } from '#engine';
import { PrivicyManagerPupup } from '#script/user/settings/PrivicyManagerPupup';
import { CreamButton, RedButton } from '../pieces/buttons.tsx';
import { Panel, Shade, Speaker } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

export default (
  <node name="PrivicyManagerPopup" width={768} height={1663}>
    <PrivicyManagerPupup />
    <Shade />
    <PopupBody>
      <Panel height={680}>
        <Speaker picture="Texture/dialog/mung-sad" />
        <label name="title" text="撤回隐私政策的授权" size={50} y={150} />
        <label
          name="desc"
          text="撤回隐私政策的权限后，我们将无法在当前设备再为您提供相应的服务，您的登录将会被退出，请谨慎考虑。"
          size={38}
          lineHeight={56}
          wrap={520}
          align="left"
          y={-20}
        />
        <RedButton
          name="ButtonRecall"
          text="撤回授权"
          width={250}
          x={-140}
          y={-225}
          handlers={[handler('/', PrivicyManagerPupup, 'onTapRecall')]}
        />
        <CreamButton
          name="ButtonCancel"
          text="取消"
          width={250}
          x={140}
          y={-225}
          handlers={[handler('/', PrivicyManagerPupup, 'onTapCancel')]}
        />
      </Panel>
    </PopupBody>
  </node>
);
