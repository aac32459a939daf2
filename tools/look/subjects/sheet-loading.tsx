import { Align } from '#engine';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Panel, Shade } from '../../../assets/resources/Prefabs/pieces/panels.tsx';
import { PopupBody } from '../../../assets/resources/Prefabs/pieces/popups.tsx';
import { workbooks } from './workbooks.tsx';

export default (
  <node name="Workbooks">
    <Align left={0} right={0} top={0} bottom={0} />
    {workbooks}
    <node name="PageLoadingPDF" width={768} height={1663}>
      <Shade opacity={255} />
      <PopupBody>
        <Panel height={660}>
          <figure name="Loading" source="Figures/printing" animation="play" scale={1.2} y={-16} />
          <label name="labelProgress" text="46%" size={84} color="#f0872a" y={-184} />
          <label name="Text" text="题目加载中..." size={40} y={-256} />
          <node width={84} height={84}>
            <Align right={26} top={22} />
            <TileButton name="btnClose" sign="close" />
          </node>
        </Panel>
      </PopupBody>
    </node>
  </node>
);
