import { Align, Figure, Label, ProgressBar, ref } from '#engine';
import { LoadingView } from '#script/app/popups/LoadingView';
import { LaunchPicture } from './launchPicture.tsx';

/** The overlay of the launch and the login scene, which follows the loading events. */
export function LaunchOverlay() {
  return (
    <node name="LoadingView" width={768} height={1663}>
      <Align left={0} right={0} top={0} bottom={0} />
      <LoadingView
        labelPercent={ref('Foot/progress/percent', Label)}
        labelTips={ref('Foot/Tips', Label)}
        progress={ref('Foot/progress', ProgressBar)}
        spine={ref('Foot/spineNode', Figure)}
      />
      <LaunchPicture />
    </node>
  );
}
