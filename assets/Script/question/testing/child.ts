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
 * How a child answers questions of the named types: by taps and drags, up to where the view judges, or on the keypad in
 * an order of its own. The default export of a file such as `TopicView58.child.ts` beside the view; the test that plays
 * every type finds it there.
 */
export type Child = { types: readonly number[] } & (
  | { answer(sight: Sight, isRight: boolean): Promise<void> }
  /** The right answer as it is typed. */
  | { typed(topic: Topic): string }
);
