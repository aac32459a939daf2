import type { Component } from '#engine';
import { UIManager } from './layers/UIManager.ts';

const games = new Set<Component>();

/** The child plays: until the game ends, or its view goes, nothing opens over it by itself. */
export function beginGame(game: Component): void {
  games.add(game);
  UIManager.Instance.queue.hold(game);
  game.node.once('destroyed', () => endGame(game), game);
}

export function endGame(game: Component): void {
  games.delete(game);
  UIManager.Instance.queue.release(game);
}

export const isPlaying = () => games.size > 0;
