import { AudioClip, assets } from '../assets/index.ts';
import { Component } from '../core/Component.ts';
import { mixer, type Voice } from './mixer.ts';
import { INSTANT } from './Recording.ts';
import { clipSeconds, voiceOf } from './sounds.ts';

/**
 * Plays one clip at a time, and one-shots on top of it. When its clip begins or has come to its end, the node
 * raises "audio-started" or "audio-ended" with this source; a clip that is stopped or replaced raises no end.
 */
export class AudioSource extends Component {
  static readonly STARTED = 'audio-started';
  static readonly ENDED = 'audio-ended';

  loop = false;
  playOnAwake = false;
  /** Seconds in which its clip falls silent when it is stopped or paused, and in which a tune rises. */
  fade = 0;

  private current: AudioClip | null = null;
  private loudness = 1;
  private voice: Voice | null = null;
  private paused = false;
  /** Fell silent with its node, and goes on with it. */
  private interrupted = false;

  get clip(): AudioClip | null {
    return this.current;
  }

  /** A new clip ends the one that plays. */
  set clip(clip: AudioClip | null) {
    if (clip === this.current) return;
    this.stop();
    clip?.addRef();
    this.current?.decRef();
    this.current = clip;
  }

  /** The clip by its path, such as "Audio/PVE/normalclick"; its sound is made when it is first wanted. */
  get source(): string {
    return this.current?.path ?? '';
  }

  set source(path: string) {
    if (path !== this.source)
      this.clip = path ? (assets.get(path, 'audioClip') ?? new AudioClip(path)) : null;
  }

  get volume(): number {
    return this.loudness;
  }

  set volume(value: number) {
    this.loudness = value;
    if (this.voice) this.voice.volume = value;
  }

  get playing(): boolean {
    return !!this.voice && !this.paused;
  }

  /** To begin its clip again would only crackle. */
  get hasJustBegun(): boolean {
    return this.playing && this.currentTime < INSTANT;
  }

  /** Seconds into the clip. */
  get currentTime(): number {
    return this.voice?.time ?? 0;
  }

  get duration(): number {
    return this.current ? clipSeconds(this.current) : 0;
  }

  /** From the beginning, or on from where it was paused. */
  play(): void {
    if (this.hasJustBegun) return;
    if (this.paused) {
      this.resume();
      return;
    }
    this.stop();
    if (!this.current) return;
    this.voice = voiceOf(this.current, this.loop, this.loudness, this.fade);
    this.run(this.voice);
    this.node.emit(AudioSource.STARTED, this);
  }

  pause(): void {
    this.interrupted = false;
    if (!this.voice || this.paused) return;
    this.paused = true;
    mixer.drop(this.voice);
  }

  /** Plays unless it already does. */
  resume(): void {
    if (this.playing) return;
    if (!this.voice) {
      this.play();
      return;
    }
    this.paused = false;
    this.run(this.voice);
  }

  stop(): void {
    this.interrupted = false;
    this.paused = false;
    if (this.voice) mixer.drop(this.voice);
    this.voice = null;
  }

  /** Over whatever plays, as often as wanted; it can't be stopped. A scale above 1 is louder than the clip. */
  playOneShot(clip: AudioClip, volumeScale = 1): void {
    clip.addRef();
    mixer.play(voiceOf(clip, false, volumeScale), () => clip.decRef());
  }

  protected override onEnable(): void {
    if (this.interrupted || (this.playOnAwake && !this.voice)) this.resume();
  }

  protected override onDisable(): void {
    const { playing } = this;
    this.pause();
    this.interrupted = playing;
  }

  /** Also of a source that was never in a scene, and may play all the same. */
  override _dispose(): void {
    super._dispose();
    this.clip = null;
  }

  private run(voice: Voice): void {
    mixer.play(voice, () => {
      this.voice = null;
      this.node.emit(AudioSource.ENDED, this);
    });
  }
}
