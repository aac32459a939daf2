import { LocalDataManager } from '../../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../../data/storageKeys.ts';

const read = () => LocalDataManager.Instance.getObjectValue<Record<string, 1>>(PLAYERPVEDATA.HeardStories);

/** What a level tells at its beginning, such as its goal, is told at leisure once; this child has heard it. */
export const hasHeard = (story: string | number): boolean => !!read()?.[story];

export function keepHeard(story: string | number): void {
  LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.HeardStories, { ...read(), [story]: 1 });
}
