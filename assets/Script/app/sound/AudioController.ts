import { AudioClip, assets, Node } from '#engine';
import { AudioSource } from '#engine/audio/index';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { EnumLocalDataScope, LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { ResLoader, ResType } from '../assets/ResLoader.ts';
import { ResourceManager } from '../assets/ResourceManager.ts';
import { AudioClips } from './AudioClips.ts';

/** Device-wide key: "1" while the music is switched off. */
const BGM_CLOSE = 'BGM_CLOSE';
/** Seconds in which one tune gives way to the next. */
const FADE = 0.4;
/** What a child hears all the time is always ready. */
const ALWAYS = [
  'commonEffect',
  'clickNumber',
  'clickDelete',
  'pve_answer_right',
  'pve_answer_wrong',
  'pve_answer_right_combo_2',
  'pve_answer_right_combo_3',
  'pve_answer_right_combo_4',
  'pve_answer_right_combo_5',
  'pve_321_go',
] as const satisfies readonly (keyof AudioClips)[];

/**
 * Plays every sound: one tune at a time, one effect or voice line at a time, and overlapping one-shots. Clips are
 * named by a field of `AudioClips`. A clip that can't be played is reported and the game goes on in silence.
 */
export class AudioController extends Singleton {
  static get Instance(): AudioController {
    return AudioController.GetInstance(AudioController);
  }

  readonly musicAudioSource: AudioSource;
  readonly effectAudioSource: AudioSource;
  /** Holds every clip played since the last change of music. */
  readonly resLoader = new ResLoader();
  /** "1": no music. */
  bgmClose: string;
  /** Clips that are never given back. */
  private readonly kept = new Set<AudioClip>();
  /** How often the effects were stopped: one that was still loading then is no longer wanted. */
  private stops = 0;

  constructor() {
    super();
    // Stands beside the scenes, so that none of them ends it.
    const node = new Node('AudioController');
    this.musicAudioSource = node.addChild(new Node('Music')).addComponent(AudioSource);
    this.musicAudioSource.fade = FADE;
    this.effectAudioSource = node.addChild(new Node('Effect')).addComponent(AudioSource);
    this.effectAudioSource.node.on(AudioSource.STARTED, this._onEffectStart, this);
    this.effectAudioSource.node.on(AudioSource.ENDED, this._onEffectEnd, this);
    const stored = LocalDataManager.Instance.getObjectValue(BGM_CLOSE, EnumLocalDataScope.Share);
    this.bgmClose = Number(stored) === 1 ? '1' : '0';
    for (const name of ALWAYS)
      void assets.load(AudioClips.Instance[name], 'audioClip').then((clip) => clip && this.keep(clip));
  }

  /**
   * The music so far plays on until the new one is loaded, and gives way to it; the same tune just goes on. Effects
   * still loading are given up.
   */
  async playBackgroundMusic(path: string, loop = true, volume = 0.8): Promise<void> {
    this.resLoader.release();
    if (!path) {
      console.log('clip为空');
      return;
    }
    console.log(`playBackgroundMusic: ${path}`);
    const clip = await this.clipAt(path, 'loadAudio');
    if (!clip) return;
    const { map_bgm, pve_bgm } = AudioClips.Instance;
    // They come again after every level, and take a second to make.
    if (path === map_bgm || path === pve_bgm) this.keep(clip);
    const music = this.musicAudioSource;
    music.clip = clip;
    music.loop = loop;
    music.volume = volume;
    console.log(`当前bgmClose:${this.bgmClose}`);
    this.resumeBackgroundMusic();
  }

  pauseBackgroundMusic(): void {
    this.musicAudioSource.pause();
  }

  resumeBackgroundMusic(): void {
    if (this.bgmClose !== '1') this.musicAudioSource.resume();
  }

  stopBackgroundMusic(): void {
    this.musicAudioSource.stop();
  }

  toggleCloseBackgroundMusic(off: boolean): void {
    this.bgmClose = off ? '1' : '0';
    if (off) this.pauseBackgroundMusic();
    else this.resumeBackgroundMusic();
    LocalDataManager.Instance.setSingleValue(BGM_CLOSE, this.bgmClose, EnumLocalDataScope.Share);
  }

  /** Ends the effect that plays. With `stopOthers` false it sounds on, and this one over it. */
  async playEffect(path: string, volume = 1, stopOthers = true, loop = false): Promise<void> {
    if (!path) return;
    const alone = stopOthers || loop;
    // A button and the page that it opens both click.
    const { source, hasJustBegun } = this.effectAudioSource;
    if (alone && hasJustBegun && source === path) return;
    if (alone) this.effectAudioSource.stop();
    const { stops } = this;
    const clip = await this.clipAt(path, 'playEffect');
    if (!clip || (alone && stops !== this.stops)) return;
    if (alone) this.playOnChannel(clip, volume, loop);
    else this.effectAudioSource.playOneShot(clip, volume);
  }

  /** Over whatever plays; it can't be stopped and raises no notices. */
  async playOneShot(path: string, volumeScale = 1): Promise<void> {
    if (!path) return;
    console.log(`playOneShot: ${path}`);
    const clip = await this.clipAt(path, 'playOneShot');
    if (clip) this.effectAudioSource.playOneShot(clip, volumeScale);
  }

  playCommonEffect(): Promise<void> {
    return this.playOneShot(AudioClips.Instance.commonEffect);
  }

  playEffectAudioSource(clip: AudioClip): void {
    this.effectAudioSource.clip = clip;
    this.effectAudioSource.play();
  }

  stopEffect(): void {
    this.stops++;
    this.effectAudioSource.stop();
  }

  getEffectAudioSource(): AudioSource {
    return this.effectAudioSource;
  }

  /** Rejects without a value when there is no such clip. */
  loadAudio(path: string, loader: ResLoader): Promise<AudioClip> {
    return new Promise((resolve, reject) => {
      loader.loadRes(path, ResType.AudioClip, (error, clip) => {
        if (error || !clip) reject();
        else resolve(clip);
      });
    });
  }

  /** The spoken title of a question, over whatever plays. */
  async playUrlEffect(url: string): Promise<void> {
    const clip = await remoteClip(url);
    if (clip) this.effectAudioSource.playOneShot(clip);
  }

  /** On the effect channel, whose notices tell the end. Rejects without a value when there is no such clip. */
  async playUrlEffect2(url: string): Promise<void> {
    if (!url) return;
    const clip = await remoteClip(url);
    if (!clip) return Promise.reject();
    this.playOnChannel(clip, 1, false);
  }

  _onEffectStart(source: AudioSource): void {
    eventCenter.emit(ALLEVENTENUM.SoundEffectStart, source);
  }

  _onEffectEnd(source: AudioSource): void {
    eventCenter.emit(ALLEVENTENUM.SoundEffectEnd, source);
  }

  private keep(clip: AudioClip): void {
    if (!this.kept.has(clip)) this.kept.add(clip.addRef());
  }

  private playOnChannel(clip: AudioClip, volume: number, loop: boolean): void {
    this.effectAudioSource.loop = loop;
    this.effectAudioSource.volume = volume;
    this.playEffectAudioSource(clip);
  }

  private async clipAt(path: string, place: string): Promise<AudioClip | null> {
    try {
      return await this.loadAudio(path, this.resLoader);
    } catch {
      services.UpLoadKeywordLog(undefined, place);
      return null;
    }
  }
}

async function remoteClip(url: string): Promise<AudioClip | null> {
  const file = url ? await ResourceManager.Instance.loadRemote(url) : null;
  return file instanceof AudioClip ? file : null;
}
