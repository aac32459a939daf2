import { Align, Button, handler, ref } from '#engine';
import { LoadingView } from '#script/app/popups/LoadingView';
import { LoginScene } from '#script/user/login/LoginScene';
import { LaunchOverlay } from '../resources/Prefabs/pieces/launch.tsx';

/** Between start-up and the game: logs the child in while the home page loads. */
export default (
  <>
    <node name="Canvas">
      <LaunchOverlay />
      <label name="Version" size={24} color="#3c7f9c" anchorX={0}>
        <Align top={24} left={30} />
      </label>
      <sprite name="Btn_ExitH5" picture="Texture/ui/tile-close" active={false}>
        <Align top={90} right={40} />
        <Button handlers={[handler('/LoginScene', LoginScene, 'onTapExitH5')]} />
      </sprite>
    </node>
    <node name="LoginScene">
      <LoginScene
        loadingView={ref('/Canvas/LoadingView', LoadingView)}
        lblVersionNode={ref('/Canvas/Version')}
        buttonExitH5={ref('/Canvas/Btn_ExitH5')}
      />
    </node>
  </>
);
