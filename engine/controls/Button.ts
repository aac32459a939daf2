import type { SpriteFrame } from '../assets/index.ts';
import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';
import { stopTweens, tween } from '../core/tween.ts';
import type { Touch } from '../input/touch.ts';
import { Label } from '../widgets/Label.ts';
import { frameOf, type Picture } from '../widgets/picture.ts';
import { Sprite } from '../widgets/Sprite.ts';
import { type Handler, runAll } from './Handler.ts';

/** How a press is seen: the button shrinks a little, or changes its picture or its colour. */
export type Transition = 'none' | 'scale' | 'picture' | 'color';

type State = 'normal' | 'pressed' | 'disabled';

/** Of the outlines of texts on a button that is disabled. */
const DULL_RIM = '#8797a5';

/** What the handlers of a click are given first. */
export interface ClickEvent {
  /** The button's node. */
  readonly target: Node;
  readonly touch: Touch;
}

const SHRUNK = 0.93;
const SHRINK_TIME = 0.08;
const COLORS: Record<State, string> = { normal: '#ffffff', pressed: '#d8d2c8', disabled: '#b9c6d2' };

/** Touches that a button has taken: the innermost one has them alone. */
const taken = new WeakSet<Touch>();

/** A node to tap. A tap runs `handlers` with (event, data), then raises "click" with the button on the node. */
export class Button extends Component {
  /** Told of each button that comes on screen without handlers. */
  static onIdle: ((button: Button) => void) | null = null;

  handlers: Handler[] = [];
  /** How far what lies on the button moves down with the picture of the pressed state. */
  sink = 7;

  private how: Transition | null = null;
  private able = true;
  private touch: Touch | null = null;
  private over = false;
  private state: State = 'normal';
  private zoom: Zoom | null = null;
  private readonly frames: { pressed: SpriteFrame | null; disabled: SpriteFrame | null } = {
    pressed: null,
    disabled: null,
  };
  /** The sprite's picture while the button shows another one. */
  private resting: SpriteFrame | null = null;
  private worn: SpriteFrame | null = null;
  private keeps = false;
  /** The outlines' own colours while they are dull. */
  private rims: Map<Label, string> | null = null;

  /** False: shows its disabled state and swallows taps. */
  get interactable(): boolean {
    return this.able;
  }

  set interactable(value: boolean) {
    this.able = value;
    if (!value) this.touch = null;
    this.show();
  }

  /** By default "picture" where there is one for the pressed state, else "scale". */
  get transition(): Transition {
    return this.how ?? (this.frames.pressed ? 'picture' : 'scale');
  }

  set transition(value: Transition) {
    this.how = value;
    this.show();
  }

  get pressed(): Picture {
    return this.frames.pressed;
  }

  set pressed(picture: Picture) {
    this.setFrame('pressed', picture);
  }

  get disabled(): Picture {
    return this.frames.disabled;
  }

  set disabled(picture: Picture) {
    this.setFrame('disabled', picture);
  }

  /** The picture at rest, whatever the button shows at the moment. */
  get normal(): Picture {
    return this.worn ? this.resting : (this.getComponent(Sprite)?.spriteFrame ?? null);
  }

  set normal(picture: Picture) {
    const frame = frameOf(picture);
    const sprite = this.getComponent(Sprite);
    if (this.worn) this.resting = frame;
    else if (sprite) sprite.spriteFrame = frame;
  }

  protected override onLoad(): void {
    this.keeps = true;
    this.frames.pressed?.addRef();
    this.frames.disabled?.addRef();
    if (!this.handlers.length) Button.onIdle?.(this);
  }

  protected override onEnable(): void {
    this.node.on('touch-start', this.onTouchStart, this);
    this.node.on('touch-move', this.onTouchMove, this);
    this.node.on('touch-end', this.onTouchEnd, this);
    this.node.on('touch-cancel', this.onTouchCancel, this);
    this.show();
  }

  protected override onDisable(): void {
    this.touch = null;
    this.node.targetOff(this);
    if (this.node.isValid) this.show();
  }

  protected override onDestroy(): void {
    this.frames.pressed?.decRef();
    this.frames.disabled?.decRef();
  }

  /** A tap, before the handlers hear of it. */
  protected onTap(): void {}

  private onTouchStart(touch: Touch): void {
    if (taken.has(touch)) return;
    taken.add(touch);
    if (!this.able) return;
    // The latest finger has the button: another one may only rest on it.
    this.touch = touch;
    this.over = true;
    this.show();
  }

  private onTouchMove(touch: Touch): void {
    if (touch !== this.touch) return;
    const over = this.node.containsWorldPoint(touch.x, touch.y);
    if (over === this.over) return;
    this.over = over;
    this.show();
  }

  private onTouchEnd(touch: Touch): void {
    if (touch !== this.touch) return;
    this.onTouchCancel(touch);
    if (!this.node.containsWorldPoint(touch.x, touch.y)) return;
    this.onTap();
    const event: ClickEvent = { target: this.node, touch };
    runAll(this.handlers, event);
    this.node.emit('click', this);
  }

  private onTouchCancel(touch: Touch): void {
    if (touch !== this.touch) return;
    this.touch = null;
    this.show();
  }

  private setFrame(state: 'pressed' | 'disabled', picture: Picture): void {
    const frame = frameOf(picture);
    if (this.keeps) {
      frame?.addRef();
      this.frames[state]?.decRef();
    }
    this.frames[state] = frame;
    this.show();
  }

  private show(): void {
    if (!this.node) return;
    this.state = !this.able ? 'disabled' : this.touch && this.over ? 'pressed' : 'normal';
    const { state, transition } = this;
    this.shrink(transition === 'scale' && state === 'pressed');
    const sprite = this.getComponent(Sprite);
    if (!sprite) return;
    if (transition === 'color') sprite.color = COLORS[state];
    this.wear(sprite, state === 'normal' ? null : this.frames[state]);
    this.dull(state === 'disabled' && !!this.frames.disabled);
    this.lower(state === 'pressed' && this.frames.pressed ? this.sink : 0);
  }

  /** Shows the picture instead of the sprite's own; a picture that code sets meanwhile stays. */
  private wear(sprite: Sprite, frame: SpriteFrame | null): void {
    if (frame === this.worn) return;
    const isOurs = this.worn !== null && sprite.spriteFrame === this.worn;
    if (frame) {
      if (!isOurs) this.resting = sprite.spriteFrame;
      this.worn = frame;
      sprite.spriteFrame = frame;
    } else {
      this.worn = null;
      if (isOurs) sprite.spriteFrame = this.resting;
    }
  }

  /** A disabled button's texts lose the colour of their rims too. */
  private dull(isDull: boolean): void {
    if (isDull === !!this.rims) return;
    if (isDull) {
      const labels = this.node.getComponentsInChildren(Label).filter((label) => label.outlineWidth);
      this.rims = new Map(labels.map((label) => [label, label.outlineColor]));
      for (const label of labels) label.outlineColor = DULL_RIM;
    } else {
      for (const [label, colour] of this.rims!) if (label.isValid) label.outlineColor = colour;
      this.rims = null;
    }
  }

  private shrink(small: boolean): void {
    if (!small && !this.zoom) return;
    this.zoom ??= new Zoom(this.node);
    stopTweens(this.zoom);
    const value = small ? SHRUNK : 1;
    if (this.node.activeInHierarchy) tween(this.zoom, this.node).to(SHRINK_TIME, { value }).start();
    else this.zoom.value = value;
  }

  /** Only the picture of what lies on the button moves: positions stay as code set them. */
  private lower(depth: number): void {
    const view = this.node._display;
    const body = this.node._drawn;
    if (!view || !body || view === body) return;
    view.pivot.y = -depth;
    body.y = -depth;
  }
}

/** How large a node is drawn, apart from its scale, which belongs to the game. */
class Zoom {
  private now = 1;

  constructor(private readonly node: Node) {}

  get value(): number {
    return this.now;
  }

  set value(value: number) {
    this.now = value;
    this.node._drawAt(value);
  }
}
