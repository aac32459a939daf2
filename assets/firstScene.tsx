import { Align, Label, ProgressBar, ref } from '#engine';
import { LaunchPicture } from './resources/Prefabs/pieces/launchPicture.tsx';
import { FirstBar } from './Script/start/FirstBar.ts';

/** Stands in for the launch scene, whose picture it is, until the program has come. */
export default (
  <node name="Canvas">
    <node name="LoadingView">
      <Align left={0} right={0} top={0} bottom={0} />
      <FirstBar bar={ref('Foot/progress', ProgressBar)} percent={ref('Foot/progress/percent', Label)} />
      <LaunchPicture />
    </node>
  </node>
);
