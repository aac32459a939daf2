import { AudioController } from '../app/sound/AudioController.ts';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';

/** Speaks when a child comes to a screen for the first time; `key` remembers it for each child. */
export function greetOnce(key: string, voice: string): void {
  if (LocalDataManager.Instance.getSingleValue(key)) return;
  void AudioController.Instance.playOneShot(voice);
  LocalDataManager.Instance.setSingleValue(key, '1');
}
