import type { Figure } from './Figure.ts';
import type { PlayOptions } from './Playing.ts';

/**
 * Plays an animation once and settles when nothing more is to be waited for: with true at its end (at once where
 * the figure has none of that name, or where there is no figure), with false when another animation took its place.
 * Like `wait` it never settles once the figure is destroyed.
 */
export function playOnce(
  figure: Figure | null | undefined,
  name: string,
  options?: PlayOptions,
): Promise<boolean> {
  return figure ? figure.play(name, { ...options, loop: false }).ended : Promise.resolve(true);
}
