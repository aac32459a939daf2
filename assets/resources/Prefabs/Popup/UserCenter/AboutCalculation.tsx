import { Button, handler, Label, ref } from '#engine';
import { AboutCalculation } from '#script/user/settings/AboutCalculation';
import { LinkRow, PageContent, PageGround, RowList } from '../../pieces/pages.tsx';

const open = (data: string) => handler('/', AboutCalculation, 'actionOpenUserAreement', data);
const CONTENT = 'Content/ScrollView/view/root';

export default (
  <node name="AboutCalculation" width={768} height={1663}>
    <PageGround title="关于图米口算" onBack={handler('/', AboutCalculation, 'actionAboutCalculateBack')} />
    <AboutCalculation
      Version_label={ref(`${CONTENT}/Product/Version`, Label)}
      ICP_label={ref(`${CONTENT}/RecordNumBtn/Label`, Label)}
    />
    <PageContent>
      <node name="Product" width={696} height={330}>
        <sprite name="Mascot" picture="Texture/dialog/mung-happy" y={40} />
        <label name="Version" size={38} color="#3c7f9c" y={-138} />
      </node>
      <RowList name="Documents">
        <LinkRow
          name="UserServiceBtn"
          picture="Texture/settings/agreement"
          text="《用户服务协议》"
          onTap={open('1')}
        />
        <LinkRow
          name="UserPrivacyBtn"
          picture="Texture/settings/privacy"
          text="《用户隐私政策》"
          onTap={open('2')}
        />
        <LinkRow
          name="ChildrenPrivacyBtn"
          picture="Texture/settings/children"
          text="《儿童隐私政策》"
          onTap={open('3')}
        />
        <LinkRow
          name="PermissionDescBtn"
          picture="Texture/settings/permissions"
          text="《个人信息权限清单》"
          onTap={open('4')}
        />
        <LinkRow
          name="OtherSdkBtn"
          picture="Texture/settings/shared"
          text="《第三方共享个人信息清单》"
          onTap={open('5')}
        />
        <LinkRow
          name="InformationCollectionBtn"
          picture="Texture/settings/collected"
          text="《个人信息收集清单》"
          onTap={open('6')}
        />
        <LinkRow
          name="PrivacyPolicyabstractBtn"
          picture="Texture/settings/summary"
          text="《用户隐私政策摘要》"
          onTap={open('7')}
        />
      </RowList>
      <node name="RecordNumBtn" width={696} height={90}>
        <Button handlers={[open('8')]} />
        <label name="Label" size={32} color="#3c7f9c" />
      </node>
    </PageContent>
  </node>
);
