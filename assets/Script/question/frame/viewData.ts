import type { Node, Prefab } from '#engine';
import type { Blank } from './cells/Blank.ts';

/**
 * Who shows a question: a level of the map, the placement test, the wrong-question book's practice, its list of what
 * the child answered then, which is only to look at, or a game of its own, such as a battle.
 */
export type QuestionContext = 'level' | 'placement' | 'practice' | 'preview' | 'game';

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

export interface AskedBlank {
  blank: Blank;
  answer: string;
}

/** What a view asks of the answer boxes that it holds. */
export interface AnswerBox {
  readonly node: Node;
  /** The answer that was begun, or else any that is right. */
  readonly expected: string;
  isCorrect: boolean;
  /** What is right for it. */
  answerArr?: readonly string[];
  setActive(isActive: boolean): void;
  updateAnswer(value: string): void;
  /** Marks a box that is not right. */
  showBorder(): void;
  reset(): void;
  /** It hears neither keys nor other boxes any more. */
  OffAllEvent(): void;
}
