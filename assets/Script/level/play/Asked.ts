import type { Topic } from '../../data/questions/Topic.ts';

/** How a question of a run went. */
export enum TopicState {
  Correct = '正确',
  /** Not solved: skipped, or in some games answered wrong. */
  Error = '错误',
  Grasp = '掌握',
  /** Answered wrong where there is but one try: neither solved nor given up. */
  Missed = '答错',
}

/** One question of a run, and how the child does in it. */
export class Asked {
  /** Once it is there, nothing more counts: a question has one result. */
  state: TopicState | undefined;
  /** The answer was right; its result is on the way. */
  isSolved = false;
  wrongAnswers = 0;
  seconds = 0;
  /** The child has seen how it went: time for the next one. */
  leave!: () => void;
  readonly left = new Promise<void>((resolve) => {
    this.leave = resolve;
  });

  constructor(readonly topic: Topic) {}
}
