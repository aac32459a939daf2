import { attempt } from '../core/attempt.ts';
import { director } from '../core/director.ts';
import { frame } from '../core/frame.ts';
import { device } from './device.ts';

/** One run of a sound. It keeps its time whether or not anything can be heard. */
export interface Voice {
  volume: number;
  /** Seconds played. */
  readonly time: number;
  /** Somebody is saying something, and others should be quiet. */
  readonly speaks: boolean;
  /** Tunes make room for it. */
  readonly leads: boolean;
  /** Sounds on, from where it was; false once it is over. */
  advance(dt: number): boolean;
  /** Falls silent and keeps its place. */
  hush(): void;
}

/** Everything that sounds now. It goes with the frames, so sounds and their end notices stand still with the game. */
class Mixer {
  private readonly voices = new Map<Voice, (() => void) | undefined>();
  private asleep = false;

  /** Somebody is saying something. */
  get speaks(): boolean {
    return this.some('speaks');
  }

  /** `onEnd` is called when the sound has come to its end, not when it is dropped before. */
  play(voice: Voice, onEnd?: () => void): void {
    this.voices.set(voice, onEnd);
    if (!this.asleep) attempt(this, 'play', () => voice.advance(0));
  }

  drop(voice: Voice): void {
    if (this.voices.delete(voice)) voice.hush();
  }

  advance(dt: number): void {
    if (this.asleep) return;
    device.watchClock(dt);
    // What starts while others end has its first frame still to come.
    for (const [voice, onEnd] of [...this.voices]) {
      if (!this.voices.has(voice)) continue;
      let sounds = false;
      attempt(this, 'advance', () => {
        sounds = voice.advance(dt);
      });
      if (sounds) continue;
      this.drop(voice);
      if (onEnd) attempt(this, 'end', onEnd);
    }
    device.stepBack(this.some('leads'));
  }

  private some(trait: 'speaks' | 'leads'): boolean {
    for (const voice of this.voices.keys()) if (voice[trait]) return true;
    return false;
  }

  /** A hidden page is silent, and goes on where it was. */
  sleep(): void {
    this.asleep = true;
    for (const voice of this.voices.keys()) voice.hush();
  }

  wake(): void {
    this.asleep = false;
  }
}

export const mixer = new Mixer();
frame.addStep((dt) => mixer.advance(dt));
director.events.on('hide', () => mixer.sleep());
director.events.on('show', () => mixer.wake());
