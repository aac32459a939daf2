import { ref } from '#engine';
import { LoadingView } from '#script/app/popups/LoadingView';
import { App } from '#script/start/App';
import { AppStart } from '#script/start/AppStart';
import { HotUpdate } from '#script/start/patch/HotUpdate';
import '../parts.ts';
import { LaunchOverlay } from '../resources/Prefabs/pieces/launch.tsx';

/** The launch scene. */
export default (
  <>
    <node name="Canvas">
      <LaunchOverlay />
    </node>
    <node name="App">
      <App />
    </node>
    <node name="UpdateComps">
      <HotUpdate />
    </node>
    <node name="AppStart">
      <AppStart
        loadingView={ref('/Canvas/LoadingView', LoadingView)}
        hotUpdateComps={ref('/UpdateComps', HotUpdate)}
      />
    </node>
  </>
);
