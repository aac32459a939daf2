import { Align, BlockInput, handler, Prefab, ref, WebView } from '#engine';
import { PrivacyPop } from '#script/user/settings/PrivacyPop';
import { CloseButton, CreamButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';

const page = (
  <sprite name="PrivacyWeb" picture="Texture/ui/panel" width={720} height={1000}>
    <BlockInput />
    <CloseButton name="Button" />
    <node name="Node" width={664} height={850} y={-38}>
      <WebView />
    </node>
    <label name="Label" text="正在打开…" size={40} />
  </sprite>
);

const open = (method: 'btn_web_0' | 'btn_web_1' | 'btn_web_2') => [handler('/Content', PrivacyPop, method)];

export default (
  <node name="PrivacyPop" width={768} height={1663}>
    <Align left={0} right={0} top={0} bottom={0} />
    <Shade name="Mask" />
    <node name="Content">
      <PrivacyPop Mask_node={ref('/Mask')} privacyWeb_prefab={new Prefab('PrivacyWeb', page)} />
      <Panel height={640}>
        <CloseButton name="Btn_Close" handlers={[handler('/Content', PrivacyPop, 'btn_close')]} />
        <label name="Title" text="用户协议与隐私政策" size={42} x={-26} y={242} />
        <CreamButton name="UserPolicy" text="用户协议" width={500} y={100} handlers={open('btn_web_0')} />
        <CreamButton name="PrivacyPolicy" text="隐私政策" width={500} y={-36} handlers={open('btn_web_1')} />
        <CreamButton
          name="ChildrenPolicy"
          text="儿童隐私政策"
          width={500}
          y={-172}
          handlers={open('btn_web_2')}
        />
      </Panel>
    </node>
  </node>
);
