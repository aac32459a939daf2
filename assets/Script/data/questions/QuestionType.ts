/** All that the game knows of a question type besides its view. Nothing else asks for a type by its number. */
export interface QuestionType {
  /** As the server's questions carry it. */
  readonly id: number;
  /** The view's prefab, below "Prefabs/TopicViews/". */
  readonly prefab?: string;
  /** Name of the prefab where several types share it; otherwise the type's own. */
  readonly view?: string;

  /** The answer is typed into the view's own boxes, which judge it; otherwise the controller collects and judges it. */
  readonly boxes?: true;
  /** The keypad's signs; otherwise digits with the OK key. "decimal" has the decimal point in its place. */
  readonly pad?: 'compare' | 'plusMinus' | 'decimal';
  /** Of one answer, where the controller collects it; otherwise two. */
  readonly digits?: 1;
  /** In one typed text; otherwise one. */
  readonly answers?: 2;
  /** A decimal point belongs to the number around it; otherwise it stands by itself, as in a column. */
  readonly decimals?: true;
  /** As many characters can be typed as the right answer has. */
  readonly wholeAnswer?: true;
  /** Several answers are typed, and shown again, as one text. */
  readonly joined?: true;
  /** The wrong-question book's preview has the view itself show the recorded answer. */
  readonly restores?: true;
  /** The screen itself shows what was right, and the next question gives it time for that. */
  readonly showsRight?: true;

  /** Groups to compare have their numbers with them. */
  readonly showsCounts?: true;

  /** A scene of its own, created once a level and fed one question after another. */
  readonly scene?: true;
  /** How many times faster the scene goes on from a right answer to the next question. */
  readonly haste?: number;
  /** The last question stays on screen below the level-complete animation. */
  readonly staysAtEnd?: true;
  /** The level controller itself plays the title's target audio. */
  readonly tellsTarget?: true;
  /** Types of one family count as the same kind of question in practice, and keep the view. */
  readonly family?: 'hippo' | 'cars';
  /** Look of the level around the scene. */
  readonly theme?: Theme;
  /** Names of clips: music, right answer, wrong answer. None or an empty one is silence. */
  readonly sounds?: readonly [music: string, right?: string, wrong?: string];
}

export type Theme =
  | 'fireworks'
  | 'visitor'
  | 'restaurant'
  | 'farm'
  | 'garden'
  | 'tree'
  | 'circuit'
  | 'meadow'
  | 'burrows'
  | 'abacus';
