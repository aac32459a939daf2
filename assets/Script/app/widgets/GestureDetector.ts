import { Component } from '#engine';

/** Raised on the detector's node. A press that another view takes over ends without a word. */
export enum GestureType {
  Tap = 'Tap',
  LongPressStart = 'LongPressStart',
  LongPressEnd = 'LongPressEnd',
  TouchCancel = 'TouchCancel',
}

/** Seconds: a shorter press is a tap. */
const LONG = 0.1;

/** Tells taps from long presses, such as stroking: `node.on(GestureType.LongPressStart, this.stroke, this)`. */
export class GestureDetector extends Component {
  static readonly EventType = GestureType;

  /** Of the present press, or of the last one. */
  pressTime = 0;
  /** A finger is down. */
  pressed = false;
  longPressStartEmitted = false;

  protected override onLoad(): void {
    this.node.on('touch-start', this.begin, this);
    this.node.on('touch-end', this.end, this);
    this.node.on('touch-cancel', this.cancel, this);
  }

  protected override update(dt: number): void {
    if (!this.pressed) return;
    this.pressTime += dt;
    if (this.pressTime <= LONG || this.longPressStartEmitted) return;
    this.longPressStartEmitted = true;
    this.node.emit(GestureType.LongPressStart);
  }

  private begin(): void {
    this.pressed = true;
    this.pressTime = 0;
    this.longPressStartEmitted = false;
  }

  private end(): void {
    this.pressed = false;
    this.node.emit(this.pressTime < LONG ? GestureType.Tap : GestureType.LongPressEnd);
  }

  private cancel(): void {
    this.pressed = false;
  }
}
