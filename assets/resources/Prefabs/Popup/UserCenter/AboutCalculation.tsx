import { Button, handler, Label, ref } from '#engine';
import { AboutCalculation } from '#script/user/settings/AboutCalculation';
import { LinkRow, PageContent, PageGround, RowList } from '../../pieces/pages.tsx';

const open = (data: string) => handler('/', AboutCalculation, 'actionOpenUserAreement', data);
const CONTENT = 'Content/ScrollView/view/root';

/** By the data that their buttons hand on. */
const documents = [
  ['1', 'UserServiceBtn', 'Texture/settings/agreement', '《用户服务协议》'],
  ['2', 'UserPrivacyBtn', 'Texture/settings/privacy', '《用户隐私政策》'],
  ['3', 'ChildrenPrivacyBtn', 'Texture/settings/children', '《儿童隐私政策》'],
  ['4', 'PermissionDescBtn', 'Texture/settings/permissions', '《个人信息权限清单》'],
  ['5', 'OtherSdkBtn', 'Texture/settings/shared', '《第三方共享个人信息清单》'],
  ['6', 'InformationCollectionBtn', 'Texture/settings/collected', '《个人信息收集清单》'],
  ['7', 'PrivacyPolicyabstractBtn', 'Texture/settings/summary', '《用户隐私政策摘要》'],
] as const;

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
        {documents.map(([data, name, picture, text]) => (
          <LinkRow name={name} picture={picture} text={text} onTap={open(data)} />
        ))}
      </RowList>
      <node name="RecordNumBtn" width={696} height={90}>
        <Button handlers={[open('8')]} />
        <label name="Label" size={32} color="#3c7f9c" />
      </node>
    </PageContent>
  </node>
);
