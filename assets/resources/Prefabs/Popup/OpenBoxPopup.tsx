import { Align, BlockInput, Button, Figure, handler, Label, ref } from '#engine';
import { OpenBoxPopup } from '#script/home/rewards/OpenBoxPopup';
import { GreenButton } from '../pieces/buttons.tsx';
import { Panel } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

const report = [handler('/', OpenBoxPopup, 'onTapOpenReport')];

export default (
  <node name="OpenBoxPopup" width={768} height={1663}>
    <OpenBoxPopup
      spBox={ref('fit/Body/box', Figure)}
      textNode={ref('fit/Body/text')}
      lblTitle={ref('fit/Body/text/title', Label)}
      lblDesc={ref('fit/Body/text/desc', Label)}
      lblTime={ref('fit/Body/text/time', Label)}
      btnReport={ref('fit/Body/btnReport', Button)}
      btnMask={ref('Mask-001', Button)}
    />
    <sprite name="Mask-001" picture="Texture/ui/shade" opacity={255}>
      <Align left={0} right={0} top={0} bottom={0} />
      <BlockInput />
      <Button transition="none" handlers={report} />
    </sprite>
    <PopupBody>
      <figure name="box" source="Figures/spoils" skin="coin" y={90} />
      <node name="text" y={-280}>
        <Panel width={600} height={230} />
        <label name="title" size={50} color="#f0872a" y={58} />
        <label name="desc" size={48} width={540} height={70} shrink y={0} />
        <label name="time" size={30} color="#a5865f" y={-56} />
      </node>
      <GreenButton name="btnReport" text="查看学习成果" width={380} y={-470} handlers={report} />
    </PopupBody>
  </node>
);
