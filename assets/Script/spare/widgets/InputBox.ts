import { Component, type Label, type Node } from '#engine';

export enum InputBoxState {
  None = 0,
  Inited = 1,
  Focused = 2,
  Unfocused = 3,
  Inputting = 4,
  Completed = 5,
  Wrong = 6,
  Right = 7,
  Reset = 8,
}

const { None, Inited, Focused, Unfocused, Inputting, Completed, Wrong, Right, Reset } = InputBoxState;

type Part = 'bg' | 'ask' | 'bgUnfocused' | 'askUnfocused' | 'wrongBorder' | 'text';

const SHOWN: Record<InputBoxState, readonly Part[]> = {
  [None]: [],
  [Inited]: ['bgUnfocused', 'askUnfocused'],
  [Focused]: ['bg', 'ask'],
  [Unfocused]: ['bgUnfocused', 'askUnfocused'],
  [Inputting]: ['bg', 'text'],
  [Completed]: ['bg', 'text'],
  [Wrong]: ['bg', 'wrongBorder', 'text'],
  [Right]: ['bg', 'text'],
  [Reset]: ['bgUnfocused', 'askUnfocused'],
};

/** For prefabs: one blank that shows the state it is given. Question views have their own boxes. */
export class InputBox extends Component {
  bg!: Node;
  ask!: Node;
  bgUnfocused!: Node;
  askUnfocused!: Node;
  wrongBorder!: Node;
  txt!: Label;

  private _state = None;

  get state(): InputBoxState {
    return this._state;
  }

  set state(state: InputBoxState) {
    this._state = state;
    const { bg, ask, bgUnfocused, askUnfocused, wrongBorder, txt } = this;
    const parts = { bg, ask, bgUnfocused, askUnfocused, wrongBorder, text: txt.node };
    for (const [part, node] of Object.entries(parts)) node.active = SHOWN[state].includes(part as Part);
    if (SHOWN[state].includes('askUnfocused')) this.clearText();
  }

  setText(text: string): void {
    this.txt.text = text;
  }

  getText(): string {
    return this.txt.text;
  }

  clearText(): void {
    this.txt.text = '';
  }

  inputChar(char: string): void {
    this.txt.text += char;
    this.state = Inputting;
  }

  deleteChar(): void {
    this.txt.text = this.txt.text.slice(0, -1);
  }
}
