import { assets, type Figure, type Node, type PlayOptions, type Tween, tween } from '#engine';
import { AudioSource } from '#engine/audio/index';

/** Seconds in which a sound that is cut off falls silent. */
const FADE = 0.15;

/** Something under way that can be held and stopped. */
export interface Work {
  hold(still: boolean): void;
  stop(): void;
}

/**
 * Owns the waits, motions, figures' plays and sounds of one question, or of one level. Code that awaits one of them
 * goes on only while the run lasts: behind its end nothing happens any more, so work of the last question never
 * reaches the next one. (`finally` is not reached either.) A run ends with its node at the latest.
 */
export class Run {
  private readonly works = new Set<Work>();
  private readonly reasons = new Set<string>();
  private waiting: (() => void)[] = [];
  private ended = false;

  constructor(readonly node: Node) {
    node.once('destroyed', () => this.end(), this);
  }

  get isOpen(): boolean {
    return !this.ended && this.node.isValid;
  }

  get isPaused(): boolean {
    return this.reasons.size > 0;
  }

  wait(seconds: number): Promise<void> {
    return this.play(tween({}, this.node).delay(seconds)).then(() => {});
  }

  /** Starts a tween; settles with false when it was stopped or its node destroyed. */
  play<T extends object>(motion: Tween<T>): Promise<boolean> {
    const hold = (still: boolean) => {
      motion.paused = still;
    };
    return this.own({ hold, stop: () => motion.stop() }, motion.play());
  }

  /** Plays a figure's animation once; at once through where there is no figure. False when another took its place. */
  playFigure(figure: Figure | null | undefined, name: string, options: PlayOptions = {}): Promise<boolean> {
    if (!figure) return this.until(Promise.resolve(true));
    const playing = figure.play(name, { ...options, loop: false });
    const { timeScale } = playing;
    const hold = (still: boolean) => {
      playing.timeScale = still ? 0 : timeScale;
    };
    const stop = () => {
      if (figure.current(options.track) === playing) figure.stop(options.track ?? 0);
    };
    return this.own({ hold, stop }, playing.ended);
  }

  /** Plays a clip of `AudioClips` over whatever sounds, and settles at its end. */
  async sound(path: string, { loop = false, volume = 1 } = {}): Promise<void> {
    const clip = path ? await this.until(assets.load(path, 'audioClip')) : null;
    if (!clip) return;
    const source = this.node.addComponent(AudioSource);
    Object.assign(source, { clip, loop, volume, fade: FADE });
    const ended = new Promise<void>((resolve) => {
      const hear = (other: AudioSource) => other === source && resolve();
      this.node.on(AudioSource.ENDED, hear, source);
    });
    source.play();
    const hold = (still: boolean) => (still ? source.pause() : source.resume());
    const stop = () => {
      this.node.off(AudioSource.ENDED, undefined, source);
      source.destroy();
    };
    await this.own({ hold, stop }, ended);
    stop();
  }

  /** Calls `fn` again and again, first after so many seconds; with 0 once a frame. Ends with the tween's `stop`. */
  every(seconds: number, fn: () => unknown): Tween<object> {
    const rounds = tween({}, this.node).delay(seconds).call(fn).repeatForever();
    void this.play(rounds);
    return rounds;
  }

  /** Gives what the promise gives, such as a loaded asset, or fails as it does, if the run still lasts then. */
  until<T>(work: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      work.then(
        (value) => this.goOn(() => resolve(value)),
        (error) => this.goOn(() => reject(error)),
      );
    });
  }

  /** Something that pauses and ends with the run. */
  add(work: Work): void {
    if (!this.isOpen) work.stop();
    else {
      this.works.add(work);
      if (this.isPaused) work.hold(true);
    }
  }

  /** Everything stands still until each reason to pause is gone. */
  pause(reason = 'pause'): void {
    this.reasons.add(reason);
    for (const work of this.works) work.hold(true);
  }

  resume(reason = 'pause'): void {
    if (!this.reasons.delete(reason) || this.isPaused) return;
    for (const work of this.works) work.hold(false);
    const { waiting } = this;
    this.waiting = [];
    for (const goOn of waiting) goOn();
  }

  end(): void {
    if (this.ended) return;
    this.ended = true;
    this.waiting = [];
    for (const work of this.works) work.stop();
    this.works.clear();
    this.node.targetOff(this);
  }

  /** At once, or behind the pause: whoever waits must not go on when the run has ended in between. */
  private goOn(next: () => void): void {
    if (!this.isOpen) return;
    if (this.isPaused) this.waiting.push(next);
    else next();
  }

  private own<T>(work: Work, done: Promise<T>): Promise<T> {
    this.add(work);
    return this.until(done.finally(() => this.works.delete(work)));
  }
}
