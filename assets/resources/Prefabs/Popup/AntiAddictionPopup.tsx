import { Align, handler, ref } from '#engine';
import { PadFitNodes } from '#script/data/widgets/PadFitNodes';
import { AntiAddictionPopup } from '#script/user/settings/AntiAddictionPopup';
import { CreamButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';

export default (
  <node name="AntiAddictionPopup" width={768} height={1663}>
    <Align left={0} right={0} top={0} bottom={0} />
    <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.85} />
    <AntiAddictionPopup />
    <Shade name="background_mask" />
    <node name="fit">
      <node name="Body">
        <Panel height={460}>
          <sprite name="TitleIcon" picture="Texture/settings/rest" anchorY={0} y={100} />
          <label
            name="desc"
            text="小朋友，学习后需要注意休息哟！"
            size={44}
            lineHeight={60}
            wrap={390}
            y={30}
          />
          <CreamButton
            name="ButtonContinue"
            text="继续使用"
            width={250}
            x={-140}
            y={-120}
            handlers={[handler('/', AntiAddictionPopup, 'onTapContinue')]}
          />
          <GreenButton
            name="ButtonRest"
            text="休息"
            width={250}
            x={140}
            y={-120}
            handlers={[handler('/', AntiAddictionPopup, 'onTapRest')]}
          />
        </Panel>
      </node>
    </node>
  </node>
);
