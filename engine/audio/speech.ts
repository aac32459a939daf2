import { DeviceVoice, deviceSpeaks, SILENT_AFTER } from './DeviceVoice.ts';
import { device } from './device.ts';
import type { Voice } from './mixer.ts';
import { naturalSeconds } from './naturalSeconds.ts';
import { Recording, RecordingVoice } from './Recording.ts';

/** A line to say. */
export interface Line {
  readonly say: string;
}

/** A recorded voice. */
export interface Reader {
  /** Fetches what the first sentence needs. */
  prepare(): Promise<void>;
  say(text: string): Promise<Float32Array<ArrayBuffer>>;
}

let reader: (() => Promise<Reader>) | null = null;

/** Who reads where the device has no Chinese voice; fetched only there, while the first screen is looked at. */
export function addReader(fetch: () => Promise<Reader>): void {
  reader = fetch;
  if (!device.exists) return;
  setTimeout(() => {
    if (deviceSpeaks()) return;
    fetch()
      .then((one) => one.prepare())
      .catch((error) => console.warn('the recorded voice is fetched again with the next line', error));
  }, SILENT_AFTER);
}

/** Whether a line can be heard here; taken for granted until something shows that it can't. */
export function canSpeak(): boolean {
  return !!reader || deviceSpeaks();
}

/** There is one voice: a new line takes it from the one before, which is then over. */
let speaking: SpokenVoice | null = null;

/** A line that the device's own voice says, or else the recorded one. */
export class SpokenVoice implements Voice {
  private teller: Voice | null = null;
  private recording: Recording | null = null;
  private isOver = false;

  constructor(
    private readonly line: Line,
    private loudness: number,
  ) {}

  get volume(): number {
    return this.loudness;
  }

  set volume(value: number) {
    this.loudness = value;
    if (this.teller) this.teller.volume = value;
  }

  get time(): number {
    return this.teller?.time ?? 0;
  }

  get speaks(): boolean {
    return !!this.teller?.speaks;
  }

  get leads(): boolean {
    return this.speaks;
  }

  advance(dt: number): boolean {
    if (this.isOver) return false;
    // The device may have turned out to be mute while it was waited for.
    if (this.teller instanceof DeviceVoice && reader && !deviceSpeaks()) this.hush();
    this.teller ??= this.begin();
    return this.teller.advance(dt);
  }

  /** A line that was cut off is said again whole: half a sentence helps no child. */
  hush(): void {
    this.teller?.hush();
    this.teller = null;
    if (speaking === this) speaking = null;
  }

  private begin(): Voice {
    const { say } = this.line;
    if (say) {
      speaking?.yield();
      speaking = this;
    }
    if (!say || !reader || deviceSpeaks()) return new DeviceVoice(say, this.loudness);
    const fetch = reader;
    this.recording ??= Recording.fromSpeech(naturalSeconds(say), async () => (await fetch()).say(say));
    // Where a page may sound without a touch, the first greeting is heard.
    device.unlock();
    return new RecordingVoice(this.recording, false, this.loudness);
  }

  private yield(): void {
    this.hush();
    this.isOver = true;
  }
}

/** Says a line while the game stands still, as behind a film; gives what ends it. */
export function tell(say: string, onEnd: () => void): () => void {
  const voice = new SpokenVoice({ say }, 1);
  let last = performance.now();
  const timer = setInterval(() => {
    const now = performance.now();
    const goesOn = voice.advance((now - last) / 1000);
    last = now;
    if (goesOn) return;
    stop();
    onEnd();
  }, 50);
  const stop = () => {
    clearInterval(timer);
    voice.hush();
  };
  return stop;
}
