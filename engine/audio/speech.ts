import { atEveryTouch } from './device.ts';
import type { Voice } from './mixer.ts';

/** A line that the browser's voice says. */
export interface Line {
  readonly say: string;
}

/** Warm and unhurried, for children. */
const PITCH = 1.15;
const RATE = 0.92;
const SECONDS_A_CHARACTER = 0.24;
const SECONDS_A_PAUSE = 0.3;
/** A voice may need so long to begin, and may overrun the natural length so far, before nobody waits for it any more. */
const PATIENCE = 1;
const OVERRUN = 2;

export function naturalSeconds(text: string): number {
  const pauses = text.match(/[，。！？；：、,.!?~…]/g)?.length ?? 0;
  const characters = text.match(/[\p{L}\p{N}]/gu)?.length ?? 0;
  return 0.3 + characters * SECONDS_A_CHARACTER + pauses * SECONDS_A_PAUSE;
}

/** Errors of a browser that can't speak; others mean only this line, or that nobody has touched the page yet. */
const LACKS = /failed|unavailable/;

/** There is one voice: a new line takes it from the one before, which is then over. */
let speaking: SpokenVoice | null = null;

/** The last line was asked for in vain. */
let isMute = false;

/** Whether a line can be heard here; taken for granted until something shows that it can't. */
export function canSpeak(): boolean {
  return !isMute && chineseVoice() !== null;
}

export class SpokenVoice implements Voice {
  time = 0;
  private state: 'new' | 'asked' | 'heard' | 'unheard' | 'over' = 'new';
  private utterance: SpeechSynthesisUtterance | null = null;

  constructor(
    private readonly line: Line,
    public volume: number,
  ) {}

  get speaks(): boolean {
    return this.state === 'asked' || this.state === 'heard';
  }

  advance(dt: number): boolean {
    if (this.state === 'new') this.speak();
    this.time += dt;
    if (this.state !== 'over' && this.time < this.limit) return true;
    this.notice();
    return false;
  }

  /** A line that was cut off is said again whole: half a sentence helps no child. */
  hush(): void {
    this.notice();
    this.utterance = null;
    this.state = 'new';
    this.time = 0;
    if (speaking !== this) return;
    speaking = null;
    fallSilent();
  }

  private get limit(): number {
    const natural = naturalSeconds(this.line.say);
    if (this.state === 'heard') return natural * OVERRUN + PATIENCE;
    return this.state === 'asked' ? natural + PATIENCE : natural;
  }

  private speak(): void {
    const voice = this.line.say ? chineseVoice() : null;
    if (voice === null) {
      this.state = 'unheard';
      return;
    }
    speaking?.yield();
    speaking = this;
    const utterance = new SpeechSynthesisUtterance(this.line.say);
    utterance.lang = 'zh-CN';
    if (voice) utterance.voice = voice;
    utterance.pitch = PITCH;
    utterance.rate = RATE;
    utterance.volume = Math.min(1, this.volume);
    utterance.onstart = () => this.become('heard', utterance);
    utterance.onend = () => this.become('over', utterance);
    utterance.onerror = ({ error }) => {
      if (LACKS.test(error)) isMute = true;
      this.become(this.state === 'heard' ? 'over' : 'unheard', utterance);
    };
    this.state = 'asked';
    // Held here, since some browsers forget an utterance, and its end, that nobody holds.
    this.utterance = utterance;
    speechSynthesis.speak(utterance);
  }

  private become(state: 'heard' | 'unheard' | 'over', utterance: SpeechSynthesisUtterance): void {
    if (state === 'heard') {
      isUnlocked = true;
      isMute = false;
    }
    if (this.utterance === utterance) this.state = state;
  }

  private notice(): void {
    if (this.state === 'asked' && this.time > PATIENCE) isMute = true;
  }

  private yield(): void {
    this.utterance = null;
    this.state = 'over';
    fallSilent();
  }
}

/** Some browsers swallow the next line after an idle cancel. */
function fallSilent(): void {
  if (speechSynthesis.speaking || speechSynthesis.pending) speechSynthesis.cancel();
}

/** Null where nobody here speaks Chinese; undefined while the browser hasn't said who does. */
function chineseVoice(): SpeechSynthesisVoice | null | undefined {
  if (typeof speechSynthesis === 'undefined') return null;
  const voices = speechSynthesis.getVoices();
  return voices.length ? bestVoice(voices) : undefined;
}

/** Better ones first: where the voice comes from counts more than how it sounds. */
const ORIGINS = [/^(zh|cmn)([-_]Hans)?([-_]CN)?$/i, /CN|Hans/i, /^(zh|cmn)(?!.*(HK|MO|yue))/i, /./];
const QUALITIES = [
  /natural|neural|premium|siri/i,
  /enhanced|online|google/i,
  /^(?!.*(compact|eloquence|espeak))/i,
  /./,
];

/** Standard Mandarin before Taiwan's, and Cantonese only where there is nothing else; the most natural of several. */
export function bestVoice(voices: readonly SpeechSynthesisVoice[]): SpeechSynthesisVoice | null {
  const place = (list: RegExp[], text: string) => list.findIndex((mark) => mark.test(text));
  const rank = ({ lang, name, voiceURI }: SpeechSynthesisVoice) =>
    place(ORIGINS, lang) * QUALITIES.length + place(QUALITIES, `${name} ${voiceURI}`);
  const chinese = voices.filter((voice) => /^(zh|cmn)([-_]|$)/i.test(voice.lang));
  return chinese.sort((a, b) => rank(a) - rank(b))[0] ?? null;
}

let isUnlocked = false;

/** Some phones stay mute until something was said within a touch: a blank does, before the first line. */
function unlock(): void {
  if (isUnlocked || !chineseVoice()) return;
  const blank = new SpeechSynthesisUtterance(' ');
  blank.volume = 0;
  blank.onstart = blank.onend = () => {
    isUnlocked = true;
  };
  speechSynthesis.speak(blank);
}

// The first question makes the browser look for its voices.
chineseVoice();
atEveryTouch(unlock);
