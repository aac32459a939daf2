import { Align, BlockInput, Figure, Label, ProgressBar, ref } from '#engine';
import { LoadingView } from '#script/app/popups/LoadingView';
import { LoadingBar } from './pieces/loadingBar.tsx';

/** Covers a scene that is being replaced. A quick switch shows nothing of it, but it swallows the taps. */
export default (
  <node name="LoadingView" width={768} height={1663}>
    <Align left={0} right={0} top={0} bottom={0} />
    <BlockInput />
    <LoadingView
      spine={ref('spineNode/bean', Figure)}
      progress={ref('spineNode/progress', ProgressBar)}
      labelPercent={ref('spineNode/progress/percent', Label)}
      labelTips={ref('spineNode/tips', Label)}
    />
    <sprite name="Mask" picture="Texture/ui/shade">
      <Align left={0} right={0} top={0} bottom={0} />
    </sprite>
    <sprite name="spineNode" picture="Texture/ui/panel" width={480} height={370}>
      <figure name="bean" source="Figures/loading" animation="play" y={36} />
      <label name="tips" size={40} y={-24} />
      <LoadingBar width={380} y={-100} />
    </sprite>
  </node>
);
