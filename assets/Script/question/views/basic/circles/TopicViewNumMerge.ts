import { TopicViewNumResolve } from './TopicViewNumResolve.ts';

/** Two numbers that merge into one. */
export class TopicViewNumMerge extends TopicViewNumResolve {}
