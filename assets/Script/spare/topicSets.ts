import type { QuestionType } from '../data/questions/QuestionType.ts';
import { questionTypes } from '../data/questions/topicTypes.ts';

// Question types that behave alike; readers only ask whether a type is a member.

function typesWith(test: (type: QuestionType) => unknown): readonly number[] {
  return questionTypes.filter(test).map(({ id }) => id);
}

/** The answer is typed into the view's own answer boxes, not collected by the controller. */
export const ConstNewTopics = typesWith(({ boxes }) => boxes);

/** The wrong-question preview rebuilds the recorded answer in the view's own scene. */
export const RestoreUserAnswer = typesWith(({ restores }) => restores);

/** The recorded answers are shown joined, as one text. */
export const SequenceMultipleAnswer = typesWith(({ joined }) => joined);

/** The last question stays on screen below the level-complete animation. */
export const KeepTheLastQuestionUI = typesWith(({ staysAtEnd }) => staysAtEnd);

/** The level controller itself plays the title's target audio. */
export const CustomPlayTargetAudioTopic = typesWith(({ tellsTarget }) => tellsTarget);

/** Practice treats these as one kind of question and keeps the view. */
export const IsSameTopic = typesWith(({ family }) => family === 'hippo');

/** As `IsSameTopic`, a kind of its own. */
export const IsSameTopic114And115 = typesWith(({ family }) => family === 'cars');

/** Scenes of their own, created once a level and fed one question after another. */
export const FullScreenTopics = typesWith(({ scene }) => scene);

/** The keypad shows plus and minus. Asked before the comparison signs. */
export const KeyboardSymbolPlusOrMinusType = typesWith(({ pad }) => pad === 'plusMinus');

/** The keypad shows the comparison signs. */
export const KeyboardSymbolCompareType = typesWith(({ pad }) => pad === 'compare');

/** The keypad shows the decimal point in place of the OK key. */
export const OnlyNumberAndDotTopicTypes = typesWith(({ pad }) => pad === 'decimal');

/** One digit per answer; the others take two. */
export const OnlyOneNumberTopicTypes = typesWith(({ digits }) => digits === 1);

/** Two answers in one typed text. */
export const MoreThanOneAnswerTopicTypes = typesWith(({ answers }) => answers === 2);
