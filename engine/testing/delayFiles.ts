import { vi } from 'vitest';
import { assets } from '../assets/index.ts';
import { PATIENCE } from '../core/unlessSilent.ts';
import { wait } from '../core/wait.ts';

const { load, get } = assets;

/**
 * From now on these files come late, in seconds of the stage, or never, as if nobody had ever asked for them. Gives
 * what ends it: whoever still waits then is answered.
 */
export function delayFiles(
  isMeant: (path: string) => boolean,
  seconds = Number.POSITIVE_INFINITY,
): () => void {
  let end = () => {};
  const ended = new Promise<void>((resolve) => {
    end = resolve;
  });
  const arrived = new Set<string>();
  const coming = new Map<string, Promise<void>>();
  const isHere = (path: string) => !isMeant(path) || arrived.has(path);
  const arrive = async (path: string) => {
    await Promise.race([wait(Math.min(seconds, PATIENCE)), ended]);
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
  const spies = [
    vi.spyOn(assets, 'load').mockImplementation(loadLate as typeof load),
    vi.spyOn(assets, 'get').mockImplementation(getHere as typeof get),
  ];
  return () => {
    end();
    for (const spy of spies) spy.mockRestore();
  };
}
