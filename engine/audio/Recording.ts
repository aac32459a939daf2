import { device, type Tone } from './device.ts';
import type { Voice } from './mixer.ts';
import type { Recipe } from './synth/recipe.ts';
import { recipeSeconds, SAMPLE_RATE } from './synth/render.ts';
import { renderApart } from './synth/renderApart.ts';

/** What most encoded sounds take a second; serves where there is nothing to decode them with. */
const BYTES_A_SECOND = 16000;
const DECODED_RATE = 44100;

/** Seconds of a tune handed over at a time, so that no frame has to wait for all of it. */
const PIECE = 8;

/** Two of a kind that begin within so many seconds only add up and crackle: a little less than three frames. */
export const INSTANT = 0.048;

/** A sound that lasts longer is a tune or a scene of its own: both at a time would be noise. */
const LONG = 2;

/** Seconds for which a sound waits for its samples; after that it goes on in silence, as others may wait for its end. */
export const PATIENCE = 4;

/** A sound as samples, made when it is first wanted. */
export class Recording {
  buffer: AudioBuffer | null = null;
  /** The voice that began last. */
  latest: RecordingVoice | null = null;
  private preparing: Promise<void> | null = null;
  private failed = false;

  private constructor(
    private length: number,
    /** Somebody's voice: all that comes by an address. */
    readonly isSpoken: boolean,
    private readonly make: () => Promise<AudioBuffer>,
  ) {}

  static fromRecipe(recipe: Recipe): Recording {
    return new Recording(recipeSeconds(recipe), false, async () => toBuffer(await renderApart(recipe)));
  }

  static fromBytes(bytes: ArrayBuffer): Recording {
    // Decoding takes the bytes away, and the clip may be asked for again.
    return new Recording(bytes.byteLength / BYTES_A_SECOND, true, () =>
      new OfflineAudioContext(1, 1, DECODED_RATE).decodeAudioData(bytes.slice(0)),
    );
  }

  /** One channel that a recorded voice makes; so many seconds are expected. */
  static fromSpeech(seconds: number, say: () => Promise<Float32Array<ArrayBuffer>>): Recording {
    return new Recording(seconds, true, async () => toBuffer([await say()]));
  }

  get seconds(): number {
    return this.length;
  }

  /** True while the device could play it if only the samples were there. */
  get isLate(): boolean {
    return !this.buffer && !this.failed;
  }

  /** Makes the samples; without a device there is nothing to do. */
  async prepare(): Promise<void> {
    if (!device.exists) return;
    this.preparing ??= this.fill();
    await this.preparing;
  }

  private async fill(): Promise<void> {
    try {
      this.buffer = await this.make();
      this.length = this.buffer.duration;
    } catch (error) {
      this.failed = true;
      console.error('a sound could not be made', error);
    }
  }
}

async function toBuffer(channels: readonly Float32Array<ArrayBuffer>[]): Promise<AudioBuffer> {
  const { length } = channels[0]!;
  const buffer = new AudioBuffer({ numberOfChannels: channels.length, length, sampleRate: SAMPLE_RATE });
  for (let from = 0; from < length; from += PIECE * SAMPLE_RATE) {
    if (from > 0) await new Promise((resolve) => setTimeout(resolve));
    for (const [index, channel] of channels.entries()) {
      buffer.copyToChannel(channel.subarray(from, from + PIECE * SAMPLE_RATE), index, from);
    }
  }
  return buffer;
}

export class RecordingVoice implements Voice {
  time = 0;
  private tone: Tone | null = null;
  private heard = false;
  private waited = 0;
  /** Stays silent, beside another of its kind. */
  private isEcho = false;

  /** `fade`: seconds in which it falls silent when it is cut off, and in which a tune rises. */
  constructor(
    private readonly recording: Recording,
    private readonly loop: boolean,
    private loudness: number,
    private readonly fade = 0,
  ) {}

  get speaks(): boolean {
    return this.recording.isSpoken && !!this.tone;
  }

  get leads(): boolean {
    const { isSpoken, seconds } = this.recording;
    return !this.loop && !!this.tone && (isSpoken || seconds > LONG);
  }

  get volume(): number {
    return this.loudness;
  }

  set volume(value: number) {
    this.loudness = value;
    if (this.tone) this.tone.volume = value;
  }

  advance(dt: number): boolean {
    if (!device.running) {
      this.hush();
      this.time += dt;
    } else if (this.recording.isLate && this.waited < PATIENCE) {
      this.waited += dt;
      void this.recording.prepare();
    } else {
      this.sound(dt);
    }
    return this.loop || this.time < this.recording.seconds;
  }

  hush(): void {
    this.tone?.stop();
    this.tone = null;
  }

  private sound(dt: number): void {
    const { recording, loop, loudness: volume, fade } = this;
    const { buffer, seconds, latest } = recording;
    if (this.tone) this.time = this.tone.time;
    else if (!buffer || this.isEcho) this.time += dt;
    else if (!loop && latest?.tone && latest.tone.time < INSTANT) this.isEcho = true;
    else if (loop || this.time < seconds) {
      // A tune asked for before the first touch begins with it; half a sentence helps no child.
      if ((loop || recording.isSpoken) && !this.heard) this.time = 0;
      this.heard = true;
      this.tone = device.start(buffer, { from: this.time % buffer.duration, loop, volume, fade });
      recording.latest = this;
    }
  }
}
