import { TopicViewPictureResolveNumResolve } from './TopicViewPictureResolveNumResolve.ts';

/** The same with two numbers that merge into one. */
export class TopicViewPictureResolveNumMerge extends TopicViewPictureResolveNumResolve {}
