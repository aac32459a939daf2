import type { Node } from '#engine';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { Run } from '../question/frame/Run.ts';

/** Speaks when a child comes to a screen for the first time, as long as it stays; `key` remembers it for each child. */
export function greetOnce(screen: Node, key: string, voice: string): void {
  if (LocalDataManager.Instance.getSingleValue(key)) return;
  void new Run(screen).sound(voice);
  LocalDataManager.Instance.setSingleValue(key, '1');
}
