import { Label, ref } from '#engine';
import { ActiveBirdFailedResultPopup } from '#script/birds/run/ActiveBirdFailedResultPopup';
import { AlmostBlock } from '../../pieces/birdRescue/rescue.tsx';
import { Shade } from '../../pieces/panels.tsx';
import { PopupBody } from '../../pieces/popups.tsx';

export default (
  <node name="ActiveBirdFailedResultPopup">
    <ActiveBirdFailedResultPopup knowledgePoint={ref('fit/Body/Point/knowledgePoint', Label)} />
    <Shade opacity={255} />
    <PopupBody y={-40}>
      <AlmostBlock />
    </PopupBody>
  </node>
);
