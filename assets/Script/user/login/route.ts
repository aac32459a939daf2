/*
 * Picks what follows the login: the web build's game decides first, then whether the story was
 * seen, then whether there is a placement.
 */
import { ExportH5Modle, H5Modle, isH5 } from '../../data/platform.ts';

/** Where a child goes from the login scene. */
export type Route = 'mainScene' | 'birdScene' | 'story' | 'placement';

export function routeAfterLogin(hasSeenStory: boolean, hasPlacement: boolean): Route {
  if (isH5 && ExportH5Modle === H5Modle.PVP) return 'mainScene';
  if (isH5 && ExportH5Modle === H5Modle.BIRD) return 'birdScene';
  if (!hasSeenStory) return 'story';
  return hasPlacement ? 'mainScene' : 'placement';
}
