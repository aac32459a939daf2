import { Label, ref } from '#engine';
import { PVEBirdResultView } from '#script/birds/run/PVEBirdResultView';
import { RaceAgain, RaceResult } from '../../pieces/birdRescue/rescue.tsx';
import { Shade } from '../../pieces/panels.tsx';
import { PopupBody } from '../../pieces/popups.tsx';

export default (
  <node name="PVEBirdResultView">
    <PVEBirdResultView
      lblCurrentScore={ref('fit/Body/body/lblCurrentScore', Label)}
      lblHistoryBestScore={ref('fit/Body/body/Best/lblHistoryBestScore', Label)}
      bodyNormal={ref('fit/Body/body')}
      bodyRetry={ref('fit/Body/bodyTryAgain')}
    />
    <Shade opacity={255} />
    <PopupBody y={-40}>
      <RaceResult />
      <RaceAgain />
    </PopupBody>
  </node>
);
