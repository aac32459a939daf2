import type { ResLoader } from '../../app/assets/ResLoader.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { type Asked, TopicState } from '../../level/play/Asked.ts';
import type { TopicViewBase } from '../../question/frame/TopicViewBase.ts';
import { TopicView2107 } from '../../question/views/tree/race/TopicView2107.ts';
import { entryFee } from '../entryFee.ts';
import { BirdGameController } from './BirdGameController.ts';
import { rescueTopics } from './birdTopics.ts';

/** The rescue: thirty questions with one try each. */
export class PVEActivityBirdGameController extends BirdGameController {
  protected drawTopics(loader: ResLoader): Promise<Topic[]> {
    return rescueTopics(loader);
  }

  protected override begin(): void {
    super.begin();
    entryFee.use();
  }

  protected onMissed(asked: Asked, view: TopicViewBase): void {
    asked.state = TopicState.Error;
    view.answerError(() => asked.leave());
  }

  protected override passes({ incorrectNum }: LevelEndRecord): boolean {
    return incorrectNum < TopicView2107.MaxErrorCount;
  }
}
