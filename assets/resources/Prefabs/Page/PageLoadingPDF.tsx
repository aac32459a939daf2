import { handler, Label, ref } from '#engine';
import { PageLoadingPDF } from '#script/parents/workbooks/PageLoadingPDF';
import { CloseButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

export default (
  <node name="PageLoadingPDF" width={768} height={1663}>
    <PageLoadingPDF
      labelProgress={ref('fit/Body/Panel/labelProgress', Label)}
      btnClose={ref('fit/Body/Panel/btnClose')}
    />
    <Shade />
    <PopupBody>
      <Panel height={660}>
        <figure name="Loading" source="Figures/printing" animation="play" scale={1.2} y={-16} />
        <label name="labelProgress" text="0%" size={84} color="#f0872a" y={-184} />
        <label name="Text" text="题目加载中..." size={40} y={-256} />
        <CloseButton name="btnClose" active={false} handlers={[handler('/', PageLoadingPDF, 'onTapClose')]} />
      </Panel>
    </PopupBody>
  </node>
);
