import type { Component } from '#engine';
import { UIManager } from './layers/UIManager.ts';

/** The child plays: until the game ends, or its view goes, nothing opens over it by itself. */
export function beginGame(game: Component): void {
  UIManager.Instance.queue.hold(game);
  game.node.once('destroyed', () => endGame(game), game);
}

export const endGame = (game: Component) => UIManager.Instance.queue.release(game);
