import {
  AudioClip,
  Button,
  Component,
  type Figure,
  Handler,
  type Label,
  type Node,
  Sprite,
  tween,
} from '#engine';
import { AudioSource, isAudible } from '#engine/audio/index';
import { ResourceManager } from '../../../app/assets/ResourceManager.ts';
import { EventQuestion } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { inTwoLines } from './inTwoLines.ts';

/** Characters that are large enough in the one line of a low screen. */
const LINE = 16;

/** Places and sizes on tall and on low screens, from the ground on which the bean stands. */
const SHAPES = {
  tall: { bean: -262, scale: 0.64, bubble: [92, 100, 520, 122], text: [42, 400, -22], speaker: [212, 1] },
  low: { bean: -280, scale: 0.42, bubble: [65, 64, 574, 72], text: [34, 470, -20], speaker: [246, 0.8] },
  lowAndLong: {
    bean: -280,
    scale: 0.42,
    bubble: [65, 66, 574, 88],
    text: [30, 470, -20],
    speaker: [246, 0.8],
  },
} as const;

/** The bean says what to do. Who can't read yet taps to hear it, as often as wanted. */
export class Talk extends Component {
  bean!: Figure;
  bubble!: Node;
  label!: Label;
  speaker!: Node;
  /** The bean stands on it where there is no sheet. */
  cloud!: Node;

  private words = '';
  /** Address of the spoken words. */
  private task = '';
  /** Of a question that is a story: it is heard in place of the task. */
  story = '';
  /** The child hears the task. */
  onTold: () => void = () => {};
  private voice: AudioSource | null = null;
  /** Only the bubble is there. */
  isAlone = false;
  private isLow = false;
  private isSilent = false;

  say(text: string, audio = ''): void {
    this.words = text;
    this.bubble.active = text !== '';
    this.task = audio;
    if (!this.node.active && !this.isSilent) {
      this.node.active = true;
      this.node.scale = 0.6;
      tween(this.node).to(0.3, { scale: 1 }, 'backOut').start();
    }
    this.speaker.active = isAudible(this.audio);
    this.arrange(this.isLow);
  }

  private get audio(): string {
    return this.story || this.task;
  }

  /** Scenes may tell their task themselves. */
  set silent(value: boolean) {
    this.isSilent = value;
    this.node.active = !value && this.words !== '';
  }

  /** Begins anew at each call. Other sounds don't cut the bean off. */
  async repeat(): Promise<void> {
    const { audio } = this;
    const clip = audio ? await ResourceManager.Instance.loadRemote(audio) : null;
    if (!(clip instanceof AudioClip) || audio !== this.audio || !this.isValid) return;
    this.onTold();
    this.voice ??= this.node.addComponent(AudioSource);
    this.voice.stop();
    this.voice.clip = clip;
    this.voice.play();
    this.bean.play('talk');
  }

  /** Whoever does something needs no more words. */
  hush(): void {
    this.voice?.stop();
    this.rest();
  }

  /** The bean is glad with the child, or listens for another answer. */
  react(isRight: boolean): void {
    this.bean.play(isRight ? 'joy' : 'listen', { loop: false });
    this.bean.queue('idle');
  }

  /** Says it in two lines, or in one where the screen is low and the line short. */
  arrange(isLow: boolean): void {
    this.isLow = isLow;
    const line = this.words.replaceAll('\n', '');
    const isLong = line.length > LINE;
    const { bean, scale, bubble, text, speaker } = SHAPES[!isLow ? 'tall' : isLong ? 'lowAndLong' : 'low'];
    this.bean.node.active = !this.isAlone;
    this.bean.node.setPosition(bean, 3).scale = scale;
    this.cloud.setPosition(bean, -12).scale = scale;
    this.bubble.setPosition(this.isAlone ? 0 : bubble[0], bubble[1]).setSize(bubble[2], bubble[3]);
    this.bubble.getComponent(Sprite)!.picture = this.isAlone ? 'Texture/art/card' : 'Texture/art/bubble';
    const rise = this.isAlone ? 5 : 0;
    this.speaker.setPosition(speaker[0], rise).scale = speaker[1];
    this.label.node.setPosition(text[2], rise).setSize(text[1], bubble[3] - 12);
    const words = isLow && !isLong ? line : inTwoLines(this.words);
    Object.assign(this.label, { size: text[0], wrap: text[1], text: words });
  }

  protected override onLoad(): void {
    this.bubble.getComponent(Button)!.handlers = [new Handler(this, 'repeat')];
    this.node.on(AudioSource.ENDED, this.rest, this);
    eventCenter.on(EventQuestion.KeyboardClick, this.hush, this);
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }

  private rest(): void {
    if (this.bean.animation === 'talk') this.bean.play('idle');
    // Only now it may have turned out that nobody here speaks Chinese.
    this.speaker.active = isAudible(this.audio);
  }
}
