import { EditBox, handler, ref } from '#engine';
import { PageLogin } from '#script/user/login/PageLogin';
import { GreenButton, TileButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

const panel = 'fit/Body/Panel';

export default (
  <node name="PageLogin" width={768} height={1663}>
    <PageLogin phoneNumberEditBox={ref(`${panel}/PhoneNumber`, EditBox)} />
    <Shade name="mask" opacity={255} />
    <PopupBody>
      <Panel height={460}>
        <label name="title" text="测试环境登录页面" size={46} y={140} />
        <TileButton
          name="btn-return"
          sign="back"
          x={-250}
          y={290}
          handlers={[handler('/', PageLogin, 'onTapReturn')]}
        />
        <sprite name="PhoneNumber" picture="Texture/ui/field" width={500} height={100} y={30}>
          <EditBox placeholder="手机号" mode="number" />
        </sprite>
        <GreenButton
          name="btn-login"
          text="登录"
          width={320}
          y={-115}
          handlers={[handler('/', PageLogin, 'onTapConfirmPhoneNumber')]}
        />
      </Panel>
    </PopupBody>
  </node>
);
