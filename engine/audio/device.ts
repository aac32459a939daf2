/** Short enough to be unheard, long enough that nothing clicks. */
const RAMP = 0.008;
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown'];

/** Runs at every touch, within it: browsers let sound begin only there. */
export function atEveryTouch(run: () => void): void {
  if (typeof window === 'undefined') return;
  for (const gesture of GESTURES) window.addEventListener(gesture, run, { capture: true, passive: true });
}

/** A recording that sounds on the device. */
export interface Tone {
  readonly time: number;
  volume: number;
  stop(): void;
}

/** The loudspeaker. Browsers keep it shut until the first touch, and phones shut it again after a call. */
class Device {
  private context: AudioContext | null = null;
  private out: AudioNode | null = null;

  constructor() {
    if (this.exists) atEveryTouch(() => this.unlock());
  }

  get exists(): boolean {
    return typeof AudioContext !== 'undefined';
  }

  get running(): boolean {
    return this.context?.state === 'running';
  }

  unlock(): void {
    try {
      this.context ??= this.open();
      if (!this.running) this.context.resume().catch(() => {});
    } catch (error) {
      // A machine without a sound card; the game goes on in silence.
      console.warn('no sound', error);
    }
  }

  start(buffer: AudioBuffer, from: number, loop: boolean, volume: number): Tone {
    const context = this.context!;
    const source = new AudioBufferSourceNode(context, { buffer, loop });
    const gain = new GainNode(context, { gain: from > 0 ? 0 : volume });
    if (from > 0) gain.gain.linearRampToValueAtTime(volume, context.currentTime + RAMP);
    source.connect(gain).connect(this.out!);
    source.start(0, from);
    const begin = context.currentTime - from;
    return {
      get time() {
        return context.currentTime - begin;
      },
      get volume() {
        return volume;
      },
      set volume(value) {
        volume = value;
        gain.gain.setTargetAtTime(value, context.currentTime, RAMP);
      },
      stop() {
        gain.gain.setTargetAtTime(0, context.currentTime, RAMP / 3);
        source.stop(context.currentTime + RAMP * 2);
      },
    };
  }

  /** Sounds that overlap are pressed together before they could crackle. */
  private open(): AudioContext {
    const context = new AudioContext({ latencyHint: 'interactive' });
    const limiter = new DynamicsCompressorNode(context, {
      threshold: -8,
      knee: 6,
      ratio: 12,
      attack: 0.003,
      release: 0.2,
    });
    limiter.connect(context.destination);
    this.out = limiter;
    return context;
  }
}

export const device = new Device();
