import { handler, Label, ref } from '#engine';
import { ParentVerifyScript } from '#script/user/settings/ParentVerifyScript';
import { CloseButton, CreamButton, OrangeButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

const KEY = { width: 168, height: 108 };
const GAP = 188;

const type = (data: string) => [handler('/', ParentVerifyScript, 'numberInput', data)];

function Digit({ digit, x, y }: { digit: number; x: number; y: number }) {
  return (
    <CreamButton
      name={`num${digit}_button`}
      text={`${digit}`}
      size={60}
      handlers={type(`${digit}`)}
      x={x}
      y={y}
      {...KEY}
    />
  );
}

export default (
  <node name="ParentVerification" width={768} height={1663}>
    <ParentVerifyScript
      express_lable={ref('fit/Body/Question/Express', Label)}
      result_node={ref('fit/Body/Question/Answer/Result')}
      result_lable={ref('fit/Body/Question/Answer/Result/Label', Label)}
    />
    <Shade />
    <PopupBody fitScale={0.82} y={-50}>
      <sprite name="Mascot" picture="Texture/dialog/mung-normal" anchorY={0} y={392} scale={0.85} />
      <Panel height={860}>
        <label name="Title" text="家长验证" size={54} y={342} />
        <CloseButton name="Btn_Close" handlers={[handler('/', ParentVerifyScript, 'closeVerify')]} />
        <node name="Keys" y={-66}>
          {[1, 2, 3, 4, 5, 6, 7, 8, 9].map((digit) => (
            <Digit
              digit={digit}
              x={((digit - 1) % 3) * GAP - GAP}
              y={-Math.floor((digit - 1) / 3) * 122 + 122}
            />
          ))}
          <Digit digit={0} x={-GAP} y={-244} />
          <OrangeButton
            name="numDelete_button"
            text="删除"
            handlers={type('-1')}
            x={GAP / 2}
            y={-244}
            width={KEY.width + GAP}
            height={KEY.height}
          />
        </node>
      </Panel>
      <layout name="Question" type="row" resize="container" y={218}>
        <label name="Express" size={76} />
        <node name="Answer" width={160}>
          <sprite name="Result" picture="Texture/art/a-wide-wait" width={160} height={120}>
            <label name="Label" size={80} color="#000000" />
          </sprite>
        </node>
      </layout>
    </PopupBody>
  </node>
);
