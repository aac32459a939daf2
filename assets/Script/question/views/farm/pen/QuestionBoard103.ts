import { Component, type Figure, type Sprite } from '#engine';
import type { Blank } from '../../../frame/cells/Blank.ts';
import { type AnimalCfg103, QuestionBoardState as State } from './TopicDefine103.ts';

/** What the board plays in its states; the second at once, without passing over. */
const ANIMATIONS: Partial<Record<State, readonly [string, string?]>> = {
  [State.Initial]: ['in'],
  [State.InHand]: ['loop_select', 'select'],
  [State.Reset]: ['select_loop', 'loop'],
  [State.Out]: ['out'],
  [State.Preview]: ['loop'],
};
/** Part of the tick's animation after which it stays. */
const TICK = 0.74;

/** Asks how many animals of a kind there are. */
export class QuestionBoard103 extends Component {
  /** Gets the card's number. */
  targetOption!: Blank;
  spine!: Figure;
  animalSpr!: Sprite;
  rightEffect!: Figure;
  result!: Figure;

  /** The number put there last. */
  num = 0;
  answer = -1;
  cfg: AnimalCfg103 | null = null;
  private _state = State.None;

  init(answer: number, cfg: AnimalCfg103): void {
    this.answer = answer;
    this.cfg = cfg;
    this.animalSpr.picture = cfg.img;
  }

  match(num: number): boolean {
    return num === this.answer;
  }

  setNum(num: number): void {
    this.num = num;
  }

  setState(state: State, instant = false): void {
    this._state = state;
    const [animation, atOnce = animation] = ANIMATIONS[state] ?? [];
    if (animation) this.spine.play(instant ? atOnce! : animation, { loop: false });
    if (state === State.Initial || state === State.Reset) this.targetOption.clear();
    if (state === State.Initial) this.result.node.active = false;
    else if (state === State.Answered) this.onAnswered();
    else if (state === State.Preview) this.targetOption.text = `${this.num}`;
  }

  isAnswered(): boolean {
    return this._state === State.Answered;
  }

  /** Another board is next; this one keeps its number. */
  loseFocus(): void {
    this.spine.play('select_loop', { loop: false });
  }

  onAnswered(): void {
    const isRight = this.match(this.num);
    this.targetOption.text = `${this.num}`;
    this.targetOption.verdict = isRight ? 'right' : 'wrong';
    if (!isRight) return;
    const { spine, rightEffect, result } = this;
    spine.play('right', { loop: false });
    rightEffect.node.active = true;
    void rightEffect.play('play', { loop: false }).ended.then(() => {
      rightEffect.node.active = false;
    });
    result.node.active = true;
    result.play('right', { loop: false, to: TICK * result.duration('right') });
  }
}
