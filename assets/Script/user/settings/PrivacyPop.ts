import { Button, Component, Handler, Label, type Node, type Prefab, WebView } from '#engine';
import { AudioController } from '../../app/sound/AudioController.ts';
import { h5PageHost, neutralWebPageUrl } from '../../net/transport/webHosts.ts';

/** Seconds after which a page that hasn't come counts as failed. */
const PATIENCE = 10;

/** The three policies, one at a time, on a panel of their own. */
export class PrivacyPop extends Component {
  /** Darkens what lies behind. */
  Mask_node!: Node;
  /** With the children "Button", which closes it, "Node", the web page, and "Label". */
  privacyWeb_prefab: Prefab | null = null;
  privacyWeb_node: Node | null = null;

  btn_web_0(): void {
    this.openPolicy('userPolicy');
  }

  btn_web_1(): void {
    this.openPolicy('privacyPolicy');
  }

  btn_web_2(): void {
    this.openPolicy('childrenPolicy');
  }

  createPrivacyWebNode(url: string): void {
    if (this.privacyWeb_node || !this.privacyWeb_prefab) return;
    const panel = this.node.addChild(this.privacyWeb_prefab.instantiate());
    this.privacyWeb_node = panel;
    panel.getChildByName('Button')!.getComponent(Button)!.handlers = [new Handler(this, 'btn_webClose')];
    const view = panel.getChildByName('Node')!;
    view.shown = false;
    view.once('loaded', () => {
      view.shown = true;
      panel.getChildByName('Label')!.active = false;
    });
    this.scheduleOnce(this.webError, PATIENCE);
    view.getComponent(WebView)!.url = url;
  }

  btn_webClose(): void {
    void AudioController.Instance.playCommonEffect();
    this.unscheduleAllCallbacks();
    const panel = this.privacyWeb_node;
    if (!panel) return;
    panel.getChildByName('Node')!.getComponent(WebView)!.url = neutralWebPageUrl;
    panel.destroy();
    this.privacyWeb_node = null;
  }

  readonly webError = () => {
    const label = this.privacyWeb_node?.getChildByName('Label')?.getComponent(Label);
    if (label) label.text = '加载失败请检查网络！';
  };

  btn_close(): void {
    void AudioController.Instance.playCommonEffect();
    this.node.active = false;
    this.Mask_node.active = false;
  }

  private openPolicy(page: string): void {
    void AudioController.Instance.playCommonEffect();
    this.createPrivacyWebNode(`${h5PageHost}/market/dozidivPolicy/#/${page}`);
  }
}
