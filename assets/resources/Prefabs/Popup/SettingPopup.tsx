import { Button, handler, ref, Toggle } from '#engine';
import { SettingPopup } from '#script/user/settings/SettingPopup';
import { CreamButton } from '../pieces/buttons.tsx';
import { LIST_WIDTH, LinkRow, ListRow, PageContent, PageGround, RowList, Switch } from '../pieces/pages.tsx';

const LIST = 'Content/ScrollView/view/root/List1';

export default (
  <node name="SettingPopup" width={768} height={1663}>
    <PageGround title="设置" />
    <SettingPopup
      UcBgmToggle={ref(`${LIST}/PanelMusic/Toggle`, Toggle)}
      PhotographDataToggle={ref(`${LIST}/PhotographDataManager/Toggle`, Toggle)}
      OfficialAccountsNode={ref(`${LIST}/OfficialAccountsBtn`)}
    />
    <PageContent>
      <RowList name="List1">
        <ListRow name="PanelMusic" picture="Texture/settings/music" text="背景音乐">
          <Switch x={262} onChange={handler('/', SettingPopup, 'actionToggleBgm')} />
        </ListRow>
        <LinkRow name="AccountBtn" picture="Texture/settings/account" text="账号管理" />
        <LinkRow name="WeiChatBtn" picture="Texture/settings/service" text="客服中心" />
        <LinkRow
          name="OfficialAccountsBtn"
          picture="Texture/settings/official"
          text="公众号"
          tip="打开微信免费领取口算册"
        />
        <ListRow name="PhotographDataManager" picture="Texture/settings/photo" text="练习助手数据使用">
          <node name="PhotographHelpTips" width={100} height={112} x={142}>
            <Button />
            <sprite name="Icon" picture="Texture/ui/tile-help" scale={0.7} />
          </node>
          <Switch x={262} onChange={handler('/', SettingPopup, 'actionTogglePhotographData')} />
        </ListRow>
        <LinkRow name="Feedback" picture="Texture/settings/feedback" text="投诉反馈" />
        <LinkRow name="UpLoadLogBtn" picture="Texture/settings/log" text="上传日志" />
        <LinkRow name="MenuAbout" picture="Texture/settings/about" text="关于图米口算">
          <label name="Version" size={32} color="#9b8672" anchorX={1} x={276} />
        </LinkRow>
      </RowList>
      <RowList name="List2">
        <LinkRow name="Grxxqxqd" picture="Texture/settings/permissions" text="个人信息权限清单" />
        <LinkRow name="Grxxsjqd" picture="Texture/settings/collected" text="个人信息收集清单" />
        <LinkRow name="Dsfgxgrxxqd" picture="Texture/settings/shared" text="第三方共享个人信息清单" />
        <LinkRow name="Yhyszczy" picture="Texture/settings/summary" text="用户隐私政策摘要" />
        <LinkRow name="PermissionManager" picture="Texture/settings/system" text="权限授权管理" />
        <LinkRow name="PrivicyManager" picture="Texture/settings/withdraw" text="撤回隐私政策授权" />
      </RowList>
      <node name="Logout" width={LIST_WIDTH} height={116} active={false}>
        <CreamButton name="LogoutBtn" text="退出登录" width={LIST_WIDTH} />
      </node>
    </PageContent>
  </node>
);
