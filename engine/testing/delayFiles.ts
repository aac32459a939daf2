import { vi } from 'vitest';
import { assets } from '../assets/index.ts';
import { PATIENCE } from '../core/unlessSilent.ts';
import { wait } from '../core/wait.ts';

const { load, get } = assets;

/**
 * From now on these files come late, in seconds of the stage, or never, as if nobody had ever asked for them. Gives the
 * paths that were asked for since.
 */
export function delayFiles(isMeant: (path: string) => boolean, seconds = Number.POSITIVE_INFINITY): string[] {
  const asked: string[] = [];
  const arrived = new Set<string>();
  const coming = new Map<string, Promise<void>>();
  const isHere = (path: string) => !isMeant(path) || arrived.has(path);
  const arrive = async (path: string) => {
    asked.push(path);
    await wait(Math.min(seconds, PATIENCE));
    coming.delete(path);
    if (seconds < PATIENCE) arrived.add(path);
  };
  const loadLate = async (path: string, ...kind: []) => {
    if (!isHere(path)) {
      const arriving = coming.get(path) ?? arrive(path);
      coming.set(path, arriving);
      await arriving;
    }
    return isHere(path) ? load(path, ...kind) : null;
  };
  const getHere = (path: string, ...kind: []) => (isHere(path) ? get(path, ...kind) : null);
  vi.spyOn(assets, 'load').mockImplementation(loadLate as typeof load);
  vi.spyOn(assets, 'get').mockImplementation(getHere as typeof get);
  return asked;
}
