import type { Stage } from '#engine/testing/stage';
import type { Topic } from '../../data/questions/Topic.ts';
import type { TopicViewBase } from '../frame/TopicViewBase.ts';

/** A question on the stage, in front of a child. */
export interface Sight {
  stage: Stage;
  view: TopicViewBase;
  topic: Topic;
}

/**
 * How a child answers questions that have no keypad: by taps and drags, up to where the view judges. The default export
 * of a file such as `TopicView58.child.ts` beside the view; the test that plays every type finds it there.
 */
export interface Child {
  /** Question types. */
  types: readonly number[];
  answer(sight: Sight, isRight: boolean): Promise<void>;
}
