import { type ClickEvent, Component, Figure, type Node, playOnce } from '#engine';
import { AudioClips } from '../app/sound/AudioClips.ts';
import { AudioController } from '../app/sound/AudioController.ts';

/** An island that answers a tap. */
export class IsLandsCommon extends Component {
  /** Its first child is the island's figure. */
  clickNode!: Node;

  protected override start(): void {
    this.scheduleOnce(() => this.node.setPosition(0, 0), 0.1);
  }

  /** `customEventData` names the animations at rest and of the tap: "idle,jump". */
  async spineClick(_event: ClickEvent, customEventData: string): Promise<void> {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    const [idle = '', tap = ''] = customEventData.split(',');
    const figure = this.clickNode.children[0]?.getComponent(Figure);
    if (await playOnce(figure, tap)) figure?.play(idle, { loop: true });
  }
}
