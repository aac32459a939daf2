import { Button, handler, Layout, ref } from '#engine';
import { RemoveAccount } from '#script/user/settings/RemoveAccount';
import { OrangeButton } from '../../pieces/buttons.tsx';
import { LIST_WIDTH, PageContent, PageGround } from '../../pieces/pages.tsx';

const CONTENT = 'Content/ScrollView/view/root';
const ACCOUNT_GONE =
  '该账号的所有关联关系将被解除，注销后无法再用它登录<color=#ff7700>图米口算及图米旗下的其他应用和小程序</color>，已绑定的家庭账号也会一并解绑。';
const DATA_GONE =
  '注销后，该账号在上述产品中的所有信息将被永久清除且无法找回，包括<color=#ff7700>已购买的课程、学习豆、优惠券、个人资料、复习记录和作业</color>。';

const Heading = ({ text }: { text: string }) => (
  <label name="Heading" text={text} size={38} wrap={600} align="left" />
);
const Paragraph = ({ text }: { text: string }) => (
  <richtext name="Text" text={text} size={34} lineHeight={52} wrap={600} align="left" color="#a1adb1" />
);

export default (
  <node name="RemoveAccount" width={768} height={1663}>
    <PageGround title="注销账号" onBack={handler('/', RemoveAccount, 'actionRemoveAccountBack')} />
    <RemoveAccount
      RaCheckBoxSelect_sprite="Texture/ui/checkbox-on"
      RaCheckBoxUnSelect_sprite="Texture/ui/checkbox-off"
      RaCheckBox_button={ref(`${CONTENT}/Agreement/CheckBox`, Button)}
      RaContactServer_button={ref(`${CONTENT}/ContactServerBtn`, Button)}
    />
    <PageContent>
      <sprite name="Risks" picture="Texture/ui/row" width={LIST_WIDTH}>
        <Layout type="column" resize="container" paddingTop={40} paddingBottom={48} spacingY={20} />
        <sprite name="Icon" picture="Texture/settings/remove" scale={1.4} />
        <label name="Title" text="账号注销风险预警" size={48} />
        <label name="Note" text="请仔细阅读以下内容：" size={36} wrap={600} align="left" />
        <Heading text="1.无法登录" />
        <Paragraph text={ACCOUNT_GONE} />
        <Heading text="2.所有信息被清除且不能恢复" />
        <Paragraph text={DATA_GONE} />
      </sprite>
      <node name="Agreement" width={LIST_WIDTH} height={90}>
        <Button
          transition="none"
          handlers={[handler('/', RemoveAccount, 'actionRemoveAccountAgreementToggle')]}
        />
        <sprite name="CheckBox" picture="Texture/ui/checkbox-off" x={-304}>
          <Button handlers={[handler('/', RemoveAccount, 'actionRemoveAccountAgreementToggle')]} />
        </sprite>
        <label name="Label" text="我已清楚所有风险，确认注销账号" size={36} anchorX={0} x={-256} />
      </node>
      <OrangeButton
        name="ContactServerBtn"
        width={LIST_WIDTH}
        handlers={[handler('/', RemoveAccount, 'actionOpenOnlineServer')]}
      >
        <label name="Label" text="联系客服注销账号" size={44} color="#ffffff" y={6} />
      </OrangeButton>
    </PageContent>
  </node>
);
