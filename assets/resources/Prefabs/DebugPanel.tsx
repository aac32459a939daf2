import { BlockInput, Button, EditBox, handler, type NodeProps, ref, Toggle, ToggleGroup } from '#engine';
import type { GlobalEnvironment } from '#script/net/transport/environments';
import { DebugPanel } from '#script/user/debug/DebugPanel';
import { BlueButton, CreamButton, OrangeButton, RedButton } from './pieces/buttons.tsx';
import { Panel } from './pieces/panels.tsx';

type Act = Parameters<typeof handler<DebugPanel>>[2];

const call = (method: Act) => [handler('/', DebugPanel, method)];

const ENVIRONMENTS: GlobalEnvironment[] = ['DEV', 'FAT', 'UAT', 'RELEASE'];
const [LEFT, RIGHT] = [-142, 142];
const [HALF, WHOLE] = [268, 552];
/** Heights of the rows, from the top. */
const ROWS = [270, 162, 54, -54, -162, -270];

/** What a button calls and where it stands; without a side it fills its row. */
const button = (method: Act, row: number, x = 0) => ({
  handlers: call(method),
  x,
  y: ROWS[row],
  width: x ? HALF : WHOLE,
  height: 92,
  size: 32,
});

function Choice({
  text,
  onChange,
  width = 130,
  ...place
}: NodeProps & { name: string; text: string; onChange: Act }) {
  return (
    <sprite picture="Texture/ui/button-cream" width={width} height={84} {...place}>
      <Toggle transition="scale" checkMark={ref('Mark')} checkHandlers={call(onChange)} />
      <sprite name="Mark" picture="Texture/ui/button-green" width={width} height={84} />
      <label name="Label" text={text} size={26} y={5} />
    </sprite>
  );
}

function Field({ hint, ...place }: NodeProps & { name: string; hint: string }) {
  return (
    <sprite picture="Texture/ui/field" height={84} {...place}>
      <EditBox placeholder={hint} size={32} mode="number" />
    </sprite>
  );
}

/** For developers: server, logs, gold, stored data and single question types. */
export default (
  <node name="DebugPanel">
    <DebugPanel
      btnSwitchShow={ref('Switch', Button)}
      panelNode={ref('Panel')}
      toggleDEV={ref('Panel/Environments/DEV', Toggle)}
      toggleFAT={ref('Panel/Environments/FAT', Toggle)}
      toggleUAT={ref('Panel/Environments/UAT', Toggle)}
      toggleRELEASE={ref('Panel/Environments/RELEASE', Toggle)}
      checkPrintLog={ref('Panel/PrintLog', Toggle)}
      topicTypeEditBox={ref('Panel/TopicType', EditBox)}
      phoneNumberEditBox={ref('Panel/PhoneNumber', EditBox)}
    />
    <Panel name="Panel" width={620} height={740}>
      <BlockInput />
      <node name="Environments" y={ROWS[0]}>
        <ToggleGroup />
        {ENVIRONMENTS.map((name, index) => (
          <Choice name={name} text={name} onChange={`onCheck${name}`} x={-207 + index * 138} />
        ))}
      </node>
      <Choice name="PrintLog" text="是否输出日志" onChange="onCheckLog" width={HALF} x={LEFT} y={ROWS[1]} />
      <OrangeButton name="AddCoin" text="加钱加钱!" {...button('onTapAddCoin', 1, RIGHT)} />
      <Field name="TopicType" hint="输入题型" width={HALF} x={LEFT} y={ROWS[2]} />
      <BlueButton name="Go" text="GO!" {...button('testSpecifyTopicType', 2, RIGHT)} />
      <BlueButton name="AllTypes" text="测试所有题型" {...button('testAllTypeTopics', 3)} />
      <Field name="PhoneNumber" hint="输入手机号" width={WHOLE} y={ROWS[4]} />
      <CreamButton name="Error" text="抛出错误" {...button('testLogError', 5, LEFT)} />
      <RedButton name="Clear" text="清除数据" {...button('clearLocalStorage', 5, RIGHT)} />
    </Panel>
    <CreamButton
      name="Switch"
      text="显示Debug"
      handlers={call('onTapSwitchShow')}
      width={220}
      height={92}
      size={32}
      y={-430}
    />
  </node>
);
