import {
  Button,
  type ClickEvent,
  Component,
  type ComponentType,
  type Ease,
  EditBox,
  easing,
  Figure,
  Handler,
  Label,
  type Node,
  ProgressBar,
  RichText,
  Slider,
  Sprite,
  Toggle,
  tween,
} from '#engine';
import './EngineExtension.ts';
import { ResLoader } from '../assets/ResLoader.ts';

/** When "elasticOut" first reaches its end, and how much of its swing behind that is left here. */
const SWING = { from: 0.075, part: 0.3 };
/** A panel that is nearly as wide as the screen stays on it. */
const spring: Ease = (t) => 1 + (easing.elasticOut(t) - 1) * (t < SWING.from ? 1 : SWING.part);

/**
 * Base of every screen component. Its buttons call `onBtnClicked`, its node "Body" pops in, and what it loads through
 * `resLoader` lives as long as it does. Subclasses chain `onLoad` and `onDestroy`; `start` they need not.
 */
export class BaseView extends Component {
  /** For all that the view loads itself; made by `onLoad`. */
  resLoader!: ResLoader;

  private readonly m_objects = new Map<string, Node>();

  protected override onLoad(): void {
    this.bindButtons(this.node);
    const body = this.GetGameObject('Body');
    if (body) {
      body.scale = 0;
      tween(body).to(0.5, { scale: 1 }, spring).start();
    }
    this.resLoader = new ResLoader();
  }

  protected override start(): void {
    console.debug('start');
  }

  protected override onDestroy(): void {
    this.m_objects.clear();
    // Work that still waits for an asset ends here: nobody is called back.
    this.resLoader?.release();
    this.resLoader?.destructor();
  }

  /** The handler of every button that has none of its own; `event.target` is the button's node. */
  onBtnClicked(_event: ClickEvent, _customEventData: string): void {}

  /** The first node of that name at or below this view, or the one at a path such as "Body/Message". */
  GetGameObject(name: string): Node | null {
    if (!this.isValid || !this.node.isValid) return null;
    const known = this.m_objects.get(name);
    if (known?.isValid) return known;
    this.m_objects.delete(name);
    if (name === this.node.name) return this.node;
    const found = name.includes('/') ? this.node.getChildByName(name) : findBelow(this.node, name);
    if (found) this.m_objects.set(name, found);
    return found;
  }

  GetSkeleton(name: string): Figure | null {
    return this.find(name, Figure);
  }

  GetSprite(name: string): Sprite | null {
    return this.find(name, Sprite);
  }

  GetText(name: string): Label | null {
    return this.find(name, Label);
  }

  GetRichText(name: string): RichText | null {
    return this.find(name, RichText);
  }

  GetProgressBar(name: string): ProgressBar | null {
    return this.find(name, ProgressBar);
  }

  GetButton(name: string): Button | null {
    return this.find(name, Button);
  }

  GetInputField(name: string): EditBox | null {
    return this.find(name, EditBox);
  }

  GetSlider(name: string): Slider | null {
    return this.find(name, Slider);
  }

  GetToggle(name: string): Toggle | null {
    return this.find(name, Toggle);
  }

  SetText(name: string, text: string): void {
    const label = this.GetText(name);
    if (label) label.text = text;
  }

  SetInputText(name: string, text: string): void {
    const box = this.GetInputField(name);
    if (box) box.text = text;
  }

  SetProgressBar(name: string, value: number): void {
    const bar = this.GetProgressBar(name);
    if (bar) bar.progress = value;
  }

  private find<T extends Component>(name: string, type: ComponentType<T>): T | null {
    return this.GetGameObject(name)?.getComponent(type) ?? null;
  }

  bindButton(button: Button): void {
    if (!button.handlers.length) button.handlers = [new Handler(this, 'onBtnClicked')];
  }

  /** Views below this one bind their own buttons. */
  private bindButtons(node: Node): void {
    const button = node.getComponent(Button);
    if (button) this.bindButton(button);
    for (const child of node.children) if (!child.getComponent(BaseView)) this.bindButtons(child);
  }
}

/** A button that came later has its view as well. */
Button.onIdle = (button) => {
  for (let node: Node | null = button.node; node; node = node.parent) {
    const view = node.getComponent(BaseView);
    if (view) return view.bindButton(button);
  }
};

/** A child goes before what lies deeper. */
function findBelow(node: Node, name: string): Node | null {
  const child = node.getChildByName(name);
  if (child) return child;
  for (const next of node.children) {
    const found = findBelow(next, name);
    if (found) return found;
  }
  return null;
}
