import { Component, type Figure, type Label, type Sprite } from '#engine';

/** What a plate accepts in one of the ways to fill a caterpillar. */
export interface AnswerEntry {
  groupid: number;
  value: string;
}

export enum QuestionBoardState {
  /** Waits for its number. */
  None = 0,
  Answered = 3,
  /** Was given with the question. */
  Preview = 6,
}

const LOOKS = {
  [QuestionBoardState.None]: { picture: 'Texture/worm/plate-next', ink: '#159ad9' },
  [QuestionBoardState.Answered]: { picture: 'Texture/worm/plate-right', ink: '#4cab33' },
  [QuestionBoardState.Preview]: { picture: 'Texture/worm/plate', ink: '#5b3a1e' },
} as const;

/** The plate on a caterpillar's segment. */
export class QuestionBoard106 extends Component {
  plate!: Sprite;
  txt!: Label;
  rightEffect!: Figure;

  /** The way of filling that was chosen here; -1 until a number matched. */
  isAnsweredGroupId = -1;
  private _multiAnswerArr: readonly AnswerEntry[] = [];
  private _state = QuestionBoardState.None;

  init(answers: readonly AnswerEntry[]): void {
    this._multiAnswerArr = answers;
    this.show(QuestionBoardState.None, '?');
  }

  /** Of several groups with the number the first one counts. */
  match(num: string, groupId = -1): boolean {
    const entry = this._multiAnswerArr.find(
      ({ groupid, value }) => value === num && (groupId === -1 || groupid === groupId),
    );
    if (entry) this.isAnsweredGroupId = entry.groupid;
    return !!entry;
  }

  isAnswered(): boolean {
    return this._state === QuestionBoardState.Answered;
  }

  give(num: string): void {
    this.show(QuestionBoardState.Preview, num);
  }

  answer(num: string): void {
    this.show(QuestionBoardState.Answered, num);
    this.rightEffect.play('play', { loop: false });
  }

  getString(): string {
    return this.txt.text;
  }

  setString(text: string): void {
    this.txt.text = text;
  }

  private show(state: QuestionBoardState, text: string): void {
    const { picture, ink } = LOOKS[state];
    this._state = state;
    this.plate.picture = picture;
    this.txt.color = ink;
    this.txt.text = text;
  }
}
