import { EventQuestion } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { KEYBOARD, KEYBOARD_CLICK_EVENT, type KeyKind } from '../../../data/questions/keys.ts';
import { Blank } from '../cells/Blank.ts';
import type { AnswerBox } from '../viewData.ts';
import { FormulaElement } from './FormulaElement.ts';

/** This box's value in one of the question's answer sets. */
export interface AnswerGroup {
  groupid: number;
  value: string;
}

/**
 * A blank that the child fills from the keypad. The boxes of a question take their turns by `activeOrder`. A full one
 * judges itself and tells the others, which never meet but on the event hub: first which answer sets its text belongs
 * to, then the verdict, then that it is full.
 */
export class FormulaElementAnswerBox extends FormulaElement implements AnswerBox {
  activeOrder = 0;
  /** It is, or was, this box's turn. */
  isActive = false;
  isReceivingEvent = false;
  isCorrect = false;
  isInputFull = false;
  /** By which columns sort their boxes into the order of filling, and the box's row there. */
  weight = 0;
  levelRow = 0;
  /** What is right for this box now, and after a reset. */
  answerArr: string[] = [];
  originalAnswerArr: string[] = [];
  tempAnswerStr = '';
  _multiAnswerArr: AnswerGroup[] = [];
  _originalMultiAnswerArr: AnswerGroup[] = [];

  private look!: Blank;
  /** The box that last told of its answer sets, and those that were open before. */
  private narrowedBy: unknown = null;
  private openBefore: AnswerGroup[] = [];

  /** The text that the box shows. */
  getInputLabel(): string {
    return this.look.text;
  }

  get expected(): string {
    return this.allowed.find(goesOn(this.tempAnswerStr)) ?? this.allowed[0] ?? '';
  }

  setAnswer(answer?: string | readonly string[] | null): void {
    this.answerArr = typeof answer === 'string' ? [answer] : [...(answer ?? [])];
    this.originalAnswerArr = [...this.answerArr];
  }

  setMultiAnswer(groups: readonly AnswerGroup[]): void {
    this._multiAnswerArr = [...groups];
    this._originalMultiAnswerArr = [...groups];
  }

  setActive(isActive: boolean): void {
    this.isActive = isActive;
    this.isReceivingEvent = isActive;
    this.tempAnswerStr = '';
    this.look.focused = isActive;
  }

  reset(): void {
    this.unschedule(this.takeTurn);
    this.isCorrect = false;
    this.isInputFull = false;
    this.narrowedBy = null;
    this.answerArr = [...this.originalAnswerArr];
    this._multiAnswerArr = [...this._originalMultiAnswerArr];
    this.look.clear();
    this.setActive(this.activeOrder === 0);
  }

  showBorder(): void {
    if (!this.isCorrect) this.look.verdict = 'wrong';
  }

  isInputed(): boolean {
    return this.tempAnswerStr !== '';
  }

  /** Whether another character belongs into the box. */
  canInput(): boolean {
    const { tempAnswerStr: typed, allowed } = this;
    return this.isActive && (typed.length < (allowed[0]?.length ?? 0) || allowed.some(goesOn(typed)));
  }

  /** Takes a key, or a whole answer that was stored. */
  updateAnswer(value: string): void {
    if (!value || !this.isReceivingEvent || !this.canInput()) return;
    this.tempAnswerStr += value;
    this.look.text = this.tempAnswerStr;
    if (this.isFull) this.onInputFull();
  }

  onInputFull(): void {
    this.isInputFull = true;
    this.judgeAnswer();
    eventCenter.emit(EventQuestion.AnswerInputFull, this.tempAnswerStr, this.activeOrder, this.isCorrect);
  }

  judgeAnswer(): boolean {
    const { tempAnswerStr: typed, activeOrder } = this;
    this.isReceivingEvent = false;
    this.isCorrect = this.allowed.includes(typed);
    for (const { groupid, value } of this._multiAnswerArr)
      if (value === typed) eventCenter.emit(EventQuestion.MultiAnswerInput, groupid, this);
    eventCenter.emit(EventQuestion.OnJudgeAnswer, typed, activeOrder, this.isCorrect);
    return this.isCorrect;
  }

  /** Boxes that allow the same answers take each of them once. */
  onGetJudgeAnswerEvent(answer: string, _index: number, isCorrect: boolean): void {
    const place = this.answerArr.indexOf(answer);
    if (isCorrect && place >= 0 && this.answerArr.length > 1) this.answerArr.splice(place, 1);
  }

  /** The key that filled the last box is still on its way: the next one takes its turn when it is through. */
  onGetInputFullEvent(_answer: string, index: number, _isCorrect: boolean): void {
    if (this.activeOrder === index + 1) this.scheduleOnce(this.takeTurn);
  }

  /** Of the answer sets, those stay open that hold all that other boxes were answered with. */
  onMultiAnswerInputEvent(groupid: number, target: unknown): void {
    if (target === this) return;
    if (this.narrowedBy !== target) {
      if (!this._multiAnswerArr.length) return;
      this.narrowedBy = target;
      this.openBefore = this._multiAnswerArr;
      this._multiAnswerArr = [];
    }
    this._multiAnswerArr.push(...this.openBefore.filter((group) => group.groupid === groupid));
  }

  /** OK and delete are the question's business. */
  receiveEvent(key: KeyKind, value = ''): void {
    if (key === KEYBOARD.NUM || key === KEYBOARD.SYMBOL) this.updateAnswer(value);
  }

  OffAllEvent(): void {
    eventCenter.targetOff(this);
  }

  protected override onLoad(): void {
    this.look = this.getComponent(Blank)!;
    eventCenter.on(KEYBOARD_CLICK_EVENT, this.receiveEvent, this);
    eventCenter.on(EventQuestion.OnJudgeAnswer, this.onGetJudgeAnswerEvent, this);
    eventCenter.on(EventQuestion.AnswerInputFull, this.onGetInputFullEvent, this);
    eventCenter.on(EventQuestion.MultiAnswerInput, this.onMultiAnswerInputEvent, this);
  }

  protected override onDestroy(): void {
    this.OffAllEvent();
  }

  private readonly takeTurn = () => this.setActive(true);

  private get allowed(): string[] {
    return this._multiAnswerArr.length ? this._multiAnswerArr.map(({ value }) => value) : this.answerArr;
  }

  /** As long as the first allowed answer; but a right one of another length is not refused. */
  private get isFull(): boolean {
    const { tempAnswerStr: typed, allowed } = this;
    if (allowed.some(goesOn(typed))) return false;
    const isLong =
      typed.length >= allowed[0]!.length && allowed.some(({ length }) => length === typed.length);
    return isLong || allowed.includes(typed);
  }
}

/** Whether an answer goes on where the typed text ends. */
const goesOn = (typed: string) => (answer: string) =>
  answer.length > typed.length && answer.startsWith(typed);
