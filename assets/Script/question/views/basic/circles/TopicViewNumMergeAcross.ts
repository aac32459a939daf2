import { TopicViewNumResolveAcross } from './TopicViewNumResolveAcross.ts';

/** Two numbers that merge into one, and an equation that says the same. */
export class TopicViewNumMergeAcross extends TopicViewNumResolveAcross {}
