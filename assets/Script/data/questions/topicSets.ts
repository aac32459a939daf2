// Question types that behave alike; readers only ask whether a type is a member.

/** The answer is typed into the view's own answer boxes, not collected by the controller. */
export const ConstNewTopics: readonly number[] = [
  8, 9, 24, 26, 27, 28, 40, 41, 42, 43, 44, 45, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55, 56, 57, 67, 70, 74,
  79, 80, 81, 86, 89, 90,
];

/** The wrong-question preview rebuilds the recorded answer in the view's own scene. */
export const RestoreUserAnswer: readonly number[] = [
  58, 59, 60, 61, 62, 63, 64, 65, 75, 76, 77, 78, 91, 92, 93, 94, 95, 98, 99, 100, 101, 102, 103, 104, 105,
  106, 107, 108, 109, 110, 111, 112, 113, 114, 115, 116, 117, 118, 119, 120, 121, 122, 123, 124, 1107, 2107,
];

/** The recorded answers are shown joined, as one text. */
export const SequenceMultipleAnswer: readonly number[] = [29, 32, 33, 35, 37, 38];

/** The last question stays on screen below the level-complete animation. */
export const KeepTheLastQuestionUI: readonly number[] = [
  97, 98, 106, 107, 108, 110, 111, 112, 114, 115, 117, 119, 120, 121, 1107, 2107,
];

/** The level controller itself plays the title's target audio. */
export const CustomPlayTargetAudioTopic: readonly number[] = [97, 107, 108, 1107, 2107];

/** Practice treats these as one kind of question and keeps the view. */
export const IsSameTopic: readonly number[] = [110, 111, 112, 119];

/** As `IsSameTopic`, a kind of its own. */
export const IsSameTopic114And115: readonly number[] = [114, 115];

/** Scenes of their own, created once a level and fed one question after another. */
export const FullScreenTopics: readonly number[] = [
  97, 98, 99, 100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112, 113, 114, 115, 116, 117, 118,
  119, 120, 121, 122, 123, 124, 1107, 2107,
];

/** The keypad shows plus and minus. Asked before the comparison signs. */
export const KeyboardSymbolPlusOrMinusType: readonly number[] = [81];

/** The keypad shows the comparison signs. */
export const KeyboardSymbolCompareType: readonly number[] = [2, 4, 6, 25, 45, 56, 71, 72, 83];

/** The keypad shows the decimal point in place of the OK key. */
export const OnlyNumberAndDotTopicTypes: readonly number[] = [1, 27];

/** One digit per answer; the others take two. */
export const OnlyOneNumberTopicTypes: readonly number[] = [4, 24, 26, 27];

/** Two answers in one typed text. */
export const MoreThanOneAnswerTopicTypes: readonly number[] = [26];

/** Layouts of the keypad. */
export enum KeyboardType {
  None = 0,
  Number = 1,
  Float = 2,
  Comparison = 3,
  Operator = 4,
}
