/** Short enough to be unheard, long enough that nothing clicks. */
const RAMP = 0.008;
/** What sounds without an end, such as a tune, steps back to `level` beside what leads; times in seconds. */
const ROOM = { level: 0.25, leave: 0.15, comeBack: 0.5 };
/** Room for several sounds at a time; the limiter makes them all louder again. */
const HEADROOM = 0.8;
/** Seconds of play in which the sound's clock hasn't moved: it stands still. */
const STANDSTILL = 1;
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

export interface ToneOptions {
  /** Seconds into the recording. */
  from: number;
  loop: boolean;
  volume: number;
  /** Seconds in which it falls silent, and in which a tune rises; a stroke keeps its edge. */
  fade: number;
}

/**
 * The loudspeaker. Browsers keep it shut until the first touch, and phones shut it again after a call; some then say that
 * it runs, though its clock stands still.
 */
class Device {
  private context: AudioContext | null = null;
  private out: AudioNode | null = null;
  private background: GainNode | null = null;
  private hasStepped = false;
  /** Of the sound's clock, and the seconds of play since it came there. */
  private moment = 0;
  private stillFor = 0;

  constructor() {
    if (this.exists) atEveryTouch(() => this.unlock());
  }

  get exists(): boolean {
    return typeof AudioContext !== 'undefined';
  }

  get running(): boolean {
    return this.context?.state === 'running' && this.stillFor < STANDSTILL;
  }

  /** To be called every frame. */
  watchClock(dt: number): void {
    const { currentTime = 0, state } = this.context ?? {};
    const stands = state === 'running' && currentTime === this.moment;
    this.stillFor = stands ? this.stillFor + dt : 0;
    this.moment = currentTime;
  }

  unlock(): void {
    if (!this.exists) return;
    try {
      this.context ??= this.open();
      if (!this.running) void this.wake(this.context);
    } catch (error) {
      // A machine without a sound card; the game goes on in silence.
      console.warn('no sound', error);
    }
  }

  /** One that claims to run doesn't wake unless it was put to sleep. */
  private async wake(context: AudioContext): Promise<void> {
    try {
      if (context.state === 'running') await context.suspend();
      await context.resume();
      this.stillFor = 0;
    } catch {
      // The next touch tries again.
    }
  }

  start(buffer: AudioBuffer, { from, loop, volume, fade }: ToneOptions): Tone {
    const context = this.context!;
    const source = new AudioBufferSourceNode(context, { buffer, loop });
    const rises = loop || from > 0;
    const gain = new GainNode(context, { gain: rises ? 0 : volume });
    const slope = Math.max(fade, RAMP);
    if (rises) glide(gain, volume, slope);
    source.connect(gain).connect((loop ? this.background : this.out)!);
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
        glide(gain, value, RAMP);
      },
      stop() {
        glide(gain, 0, slope);
        source.stop(context.currentTime + slope * 1.5);
      },
    };
  }

  /** The background makes room, or takes its place again. */
  stepBack(isLed: boolean): void {
    if (!this.background || isLed === this.hasStepped) return;
    this.hasStepped = isLed;
    if (isLed) glide(this.background, ROOM.level, ROOM.leave);
    else glide(this.background, 1, ROOM.comeBack);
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
    this.out = new GainNode(context, { gain: HEADROOM });
    this.background = new GainNode(context);
    this.background.connect(this.out).connect(limiter).connect(context.destination);
    return context;
  }
}

/** From wherever it is to the level within so many seconds; a later call takes over. */
function glide({ context, gain }: GainNode, level: number, seconds: number): void {
  gain.setTargetAtTime(level, context.currentTime, seconds / 4);
}

export const device = new Device();
