import { atEveryTouch } from './device.ts';
import type { Voice } from './mixer.ts';
import { naturalSeconds } from './naturalSeconds.ts';

/** Warm and unhurried, for children. */
const PITCH = 1.15;
const RATE = 0.92;
/** A voice may need so long to begin, and may overrun the natural length so far, before nobody waits for it any more. */
const PATIENCE = 1;
const OVERRUN = 2;
/** Milliseconds in which a browser says who speaks: one that still names nobody has no voice. */
export const SILENT_AFTER = 2000;

/** Errors of a browser that can't speak; others mean only this line, or that nobody has touched the page yet. */
const LACKS = /failed|unavailable/;

/** The last line was asked for in vain. */
let isMute = false;
/** Somebody has touched the page: many browsers say nothing before. */
let isTouched = false;

/** Whether the device has a Chinese voice; taken for granted until something shows that it hasn't. */
export function deviceSpeaks(): boolean {
  return !isMute && chineseVoice() !== null;
}

/** A line that the device's own voice says. */
export class DeviceVoice implements Voice {
  time = 0;
  private state: 'new' | 'asked' | 'heard' | 'unheard' | 'over' = 'new';
  private utterance: SpeechSynthesisUtterance | null = null;
  /** Nothing kept the browser from speaking. */
  private isFree = false;

  constructor(
    private readonly text: string,
    public volume: number,
  ) {}

  get speaks(): boolean {
    return this.state === 'asked' || this.state === 'heard';
  }

  get leads(): boolean {
    return this.speaks;
  }

  advance(dt: number): boolean {
    if (this.state === 'new') this.speak();
    this.time += dt;
    this.notice();
    return this.state !== 'over' && this.time < this.limit;
  }

  hush(): void {
    const { speaks } = this;
    this.utterance = null;
    this.state = 'new';
    this.time = 0;
    if (speaks) fallSilent();
  }

  private get limit(): number {
    const natural = naturalSeconds(this.text);
    if (this.state === 'heard') return natural * OVERRUN + PATIENCE;
    return this.state === 'asked' ? natural + PATIENCE : natural;
  }

  private speak(): void {
    const voice = this.text ? chineseVoice() : null;
    if (voice === null) {
      this.state = 'unheard';
      return;
    }
    const utterance = new SpeechSynthesisUtterance(this.text);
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
    this.isFree = isTouched || !voice;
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
    if (this.state === 'asked' && this.isFree && this.time > PATIENCE) isMute = true;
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
  if (voices.length) return bestVoice(voices);
  return performance.now() - beginning < SILENT_AFTER ? undefined : null;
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
  isTouched = true;
  if (isUnlocked || !chineseVoice()) return;
  const blank = new SpeechSynthesisUtterance(' ');
  blank.volume = 0;
  blank.onstart = blank.onend = () => {
    isUnlocked = true;
  };
  speechSynthesis.speak(blank);
}

const beginning = performance.now();
// The first question makes the browser look for its voices.
chineseVoice();
atEveryTouch(unlock);
