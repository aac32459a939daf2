import { AudioClip, Component, type Node } from '#engine';
import { ResourceManager } from '../app/assets/ResourceManager.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { Run } from '../question/frame/Run.ts';
import { shake } from '../question/frame/verdicts.ts';

/** For prefabs: a sound and a shake again and again, until something happens. Question views have their own. */
export class TopicRemind extends Component {
  /** Seconds; below 0 it is off. */
  interval = 10;
  audio: AudioClip | null = null;
  nodes: readonly (Node | null)[] = [];

  private motions: Run | null = null;

  setInterval(interval: number): void {
    this.interval = interval;
  }

  /** A clip, or the address of one. */
  async setAudio(audio: unknown): Promise<void> {
    const clip = typeof audio === 'string' ? await ResourceManager.Instance.loadRemote(audio) : audio;
    if (clip instanceof AudioClip) this.audio = clip;
  }

  setNodes(nodes: readonly Node[]): void {
    this.nodes = nodes;
  }

  /** Starts, or counts anew from now. */
  run(): void {
    AudioController.Instance.stopEffect();
    this.unschedule(this.remind);
    if (this.interval >= 0) this.schedule(this.remind, this.interval);
  }

  private readonly remind = () => {
    if (this.audio) AudioController.Instance.playEffectAudioSource(this.audio);
    this.motions ??= new Run(this.node);
    for (const node of this.nodes) if (node?.isValid) shake(this.motions, node);
  };
}
