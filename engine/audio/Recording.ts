import { device, type Tone } from './device.ts';
import type { Voice } from './mixer.ts';
import type { Recipe } from './synth/recipe.ts';
import { recipeSeconds, SAMPLE_RATE } from './synth/render.ts';
import { renderApart } from './synth/renderApart.ts';

/** What most encoded sounds take a second; serves where there is nothing to decode them with. */
const BYTES_A_SECOND = 16000;

/** A sound as samples, made when it is first wanted. */
export class Recording {
  buffer: AudioBuffer | null = null;
  private channels: Float32Array<ArrayBuffer>[] | null = null;
  private preparing: Promise<void> | null = null;
  private failed = false;

  private constructor(
    private length: number,
    private readonly source: Recipe | ArrayBuffer,
  ) {}

  static fromRecipe(recipe: Recipe): Recording {
    return new Recording(recipeSeconds(recipe), recipe);
  }

  static fromBytes(bytes: ArrayBuffer): Recording {
    return new Recording(bytes.byteLength / BYTES_A_SECOND, bytes);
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
    if (!device.exists || this.buffer || this.failed) return;
    if (this.source instanceof ArrayBuffer && !device.running) return;
    this.preparing ??= this.make().catch((error) => {
      this.failed = true;
      console.error('a sound could not be made', error);
    });
    await this.preparing;
    if (this.channels && device.running) {
      this.buffer = device.buffer(this.channels, SAMPLE_RATE);
      this.channels = null;
    }
  }

  private async make(): Promise<void> {
    if (this.source instanceof ArrayBuffer) {
      this.buffer = await device.decode(this.source);
      this.length = this.buffer.duration;
    } else {
      this.channels = await renderApart(this.source);
    }
  }
}

export class RecordingVoice implements Voice {
  time = 0;
  private tone: Tone | null = null;
  private heard = false;

  constructor(
    private readonly recording: Recording,
    private readonly loop: boolean,
    private loudness: number,
  ) {}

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
    } else if (this.recording.isLate) {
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
    const { buffer, seconds } = this.recording;
    if (this.tone) this.time = this.tone.time;
    else if (!buffer) this.time += dt;
    else if (this.loop || this.time < seconds) {
      // A tune asked for before the first touch begins with it.
      if (this.loop && !this.heard) this.time = 0;
      this.heard = true;
      this.tone = device.start(buffer, this.time % buffer.duration, this.loop, this.loudness);
    }
  }
}
