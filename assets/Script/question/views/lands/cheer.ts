import type { Figure } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import type { Run } from '../../frame/Run.ts';
import { type AnimalCfg113, AnimalType } from './herds/TopicDefine113.ts';

const { topic113Chick, topic113Cow, topic113Pig } = AudioClips.Instance;
const CHEERS: Record<AnimalType, readonly [animation: string, clip: string]> = {
  [AnimalType.None]: ['chick', topic113Chick],
  [AnimalType.Chick]: ['chick', topic113Chick],
  [AnimalType.Pig]: ['pig', topic113Pig],
  [AnimalType.Cow]: ['cow', topic113Cow],
};

/** An animal of the right herd is the gladdest of all. */
export async function cheer(run: Run, spine: Figure, { type }: AnimalCfg113): Promise<void> {
  const [animation, clip] = CHEERS[type];
  spine.node.active = true;
  void AudioController.Instance.playOneShot(clip);
  await run.playFigure(spine, animation, { timeScale: 1.4 });
  spine.node.active = false;
}
