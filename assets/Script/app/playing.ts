import type { Component } from '#engine';
import { UIManager } from './layers/UIManager.ts';

/** With what tells whether they can be gone on with. */
const games = new Map<Component, () => boolean>();

/** The child plays: until the game ends, or its view goes, nothing opens over it by itself. */
export function beginGame(game: Component, canGoOn = () => false): void {
  games.set(game, canGoOn);
  UIManager.Instance.queue.hold(game);
  game.node.once('destroyed', () => endGame(game), game);
}

export function endGame(game: Component): void {
  games.delete(game);
  UIManager.Instance.queue.release(game);
}

export const isPlaying = () => games.size > 0;

/** For a child that doesn't get out of the game: it is still there. */
export const canPlayOn = () => [...games.values()].some((canGoOn) => canGoOn());
