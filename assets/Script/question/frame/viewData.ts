import type { Prefab } from '#engine';

/** What a controller hands to a view for each question. */
export interface TopicBaseData {
  nativeString: string;
  topicString: string;
  performTopicString?: string;
  topicType: number;
  /** The pieces of `topicString`: numbers, signs and "?". */
  topicSplit: string[];
  topicAnswer: string;
  delegateFunc_cut?: (() => void) | null;
  delegateFunc_skip?: (() => void) | null;
  /** Little pictures for picture grids. */
  element_prefabs?: Prefab[];
}

/** What a view asks of the answer boxes that it holds. */
export interface AnswerBox {
  isCorrect: boolean;
  /** What is right for it. */
  answerArr?: readonly string[];
  setActive(isActive: boolean): void;
  updateAnswer(value: string): void;
  /** Marks a box that is not right. */
  showBorder(): void;
  reset(): void;
}
