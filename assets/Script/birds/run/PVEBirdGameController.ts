import type { ResLoader } from '../../app/assets/ResLoader.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import type { Asked } from '../../level/play/Asked.ts';
import type { TopicViewBase } from '../../question/frame/TopicViewBase.ts';
import { BirdGameController } from './BirdGameController.ts';
import { raceTopics } from './birdTopics.ts';

/** The race: as many as there is time for, and each question stays until it is solved. */
export class PVEBirdGameController extends BirdGameController {
  protected drawTopics(loader: ResLoader): Promise<Topic[]> {
    return raceTopics(loader);
  }

  protected onMissed(_asked: Asked, view: TopicViewBase): void {
    view.answerError();
  }
}
