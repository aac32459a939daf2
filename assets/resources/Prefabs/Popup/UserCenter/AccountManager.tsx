import { Align, handler, Label, ref } from '#engine';
import { AccountManager } from '#script/user/settings/AccountManager';
import { CreamButton, RedButton } from '../../pieces/buttons.tsx';
import { LIST_WIDTH, LinkRow, PageContent, PageGround, RowList } from '../../pieces/pages.tsx';
import { Panel, Shade, Speaker } from '../../pieces/panels.tsx';

export default (
  <node name="AccountManager" width={768} height={1663}>
    <PageGround title="设置" onBack={handler('/', AccountManager, 'actionAccountManageBack')} />
    <AccountManager titleLabel={ref('TopBar/Title', Label)} LogoutPopup_node={ref('LogoutPopup')} />
    <PageContent>
      <label name="Heading" text="账号管理" size={40} color="#3c7f9c" />
      <RowList name="Rows">
        <LinkRow
          name="RemoveAccountBtn"
          picture="Texture/settings/remove"
          text="注销账号"
          onTap={handler('/', AccountManager, 'actionToRemoveAccount')}
        />
      </RowList>
      <CreamButton
        name="LogoutBtn"
        text="退出登录"
        width={LIST_WIDTH}
        handlers={[handler('/', AccountManager, 'actionShowLogoutPopup')]}
      />
    </PageContent>
    <node name="LogoutPopup" width={768} height={1663} active={false}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Shade />
      <Panel>
        <Speaker picture="Texture/dialog/mung-sad" />
        <label name="Message" text="确定要退出登录吗?" size={46} y={30} />
        <CreamButton
          name="CancelBtn"
          text="取消"
          width={240}
          x={-140}
          y={-100}
          handlers={[handler('/', AccountManager, 'actionHideLogoutPopup')]}
        />
        <RedButton
          name="ConfirmBtn"
          text="确定"
          width={240}
          x={140}
          y={-100}
          handlers={[handler('/', AccountManager, 'actionLogout')]}
        />
      </Panel>
    </node>
  </node>
);
