import { Align, Component } from '#engine';
import type { LoadingView } from '#script/app/popups/LoadingView';
import { SceneManager } from '#script/app/scenes/SceneManager';
import { EnumEventType } from '#script/data/events/AllEventEnum';
import { eventCenter } from '#script/data/events/eventCenter';

/** The overlay of a scene switch, after its first second. */
class Opener extends Component {
  protected override async start(): Promise<void> {
    const overlay = (await SceneManager.Instance.getLoadingViewPrefab('LoadingView'))!.instantiate();
    this.node.addChild(overlay);
    const view = overlay.getComponent<LoadingView>('LoadingView')!;
    view.setTips('加载中');
    view.startTimer(60);
    eventCenter.emit(EnumEventType.LOADING_EVENT, { percent: 0.45 });
  }
}

export default (
  <sprite picture="Texture/backdrop/sky">
    <Align left={0} right={0} top={0} bottom={0} />
    <Opener />
  </sprite>
);
