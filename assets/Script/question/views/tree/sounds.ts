import { AudioController } from '../../../app/sound/AudioController.ts';

/** Over each other, and over whatever else sounds. */
export function sound(...clips: string[]): void {
  for (const clip of clips) void AudioController.Instance.playOneShot(clip);
}
