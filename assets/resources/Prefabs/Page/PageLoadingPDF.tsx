import { Align, handler, Label, ref } from '#engine';
import { PageLoadingPDF } from '#script/parents/workbooks/PageLoadingPDF';
import { TileButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

export default (
  <node name="PageLoadingPDF" width={768} height={1663}>
    <PageLoadingPDF
      labelProgress={ref('fit/Body/Panel/labelProgress', Label)}
      btnClose={ref('fit/Body/Panel/Corner/btnClose')}
    />
    <Shade />
    <PopupBody>
      <Panel height={660}>
        <figure name="Loading" source="Figures/printing" animation="play" scale={1.2} y={-16} />
        <label name="labelProgress" text="0%" size={84} color="#f0872a" y={-184} />
        <label name="Text" text="题目加载中..." size={40} y={-256} />
        <node name="Corner" width={84} height={84}>
          <Align right={26} top={22} />
          <TileButton
            name="btnClose"
            sign="close"
            active={false}
            handlers={[handler('/', PageLoadingPDF, 'onTapClose')]}
          />
        </node>
      </Panel>
    </PopupBody>
  </node>
);
