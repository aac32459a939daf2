import type { Figure } from '#engine';
import { random } from '../../../data/tools/random.ts';

/** Repeats an animation from anywhere in it: a crowd doesn't move in step. */
export function playSomewhere(figure: Figure, animation: string): void {
  const playing = figure.play(animation, { loop: true });
  playing.time = random() * playing.length;
}

/** Stands still at the end of an animation. */
export function showEnd(figure: Figure, animation: string): void {
  figure.freeze(animation, Number.POSITIVE_INFINITY);
}
