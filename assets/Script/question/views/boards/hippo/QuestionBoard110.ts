import { Component, type Node } from '#engine';
import type { Option110 } from './Option110.ts';

export enum QuestionBoardState {
  None = 0,
  /** Took a right answer. */
  Answered = 3,
  /** Shows a given number and takes no answer. */
  Complete = 7,
}

/** Asks for a sign or a number, or gives one. */
export class QuestionBoard110 extends Component {
  targetOption!: Option110;
  /** Around an answer; given numbers have none. */
  frame!: Node;

  private answer = '';
  private _state = QuestionBoardState.None;

  /** Open for an answer. */
  init(answer: string): void {
    this.answer = answer;
    this.setState(QuestionBoardState.None);
    this.targetOption.init('?');
    this.hideTargetOption();
  }

  match(num: string): boolean {
    return !this.isAnswered() && num === this.answer;
  }

  isAnswered(): boolean {
    return this._state !== QuestionBoardState.None;
  }

  hideTargetOption(): void {
    this.node.active = false;
  }

  showTargetOption(): void {
    this.node.active = true;
    this.targetOption.comeIn();
  }

  setState(state: QuestionBoardState): void {
    this._state = state;
    this.frame.active = state !== QuestionBoardState.Complete;
  }

  getString(): string {
    return this.targetOption.txt.text;
  }

  setString(text: string): void {
    this.targetOption.txt.text = text;
  }

  /** What the child answered at another time. */
  setAnswerString(text: string): void {
    this.setString(text);
    this.targetOption.setRightString();
  }
}
