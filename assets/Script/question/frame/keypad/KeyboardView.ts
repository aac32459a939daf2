import { type ClickEvent, Component, director, Label, type Node, type Touch, touches } from '#engine';
import { frame } from '#engine/core/frame';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { EventQuestion } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { digitKey, KEYBOARD, type KeyKind, SYMBOL_2_NODE } from '../../../data/questions/keys.ts';
import { questionType } from '../../../data/questions/topicTypes.ts';
import { CommonTools } from '../../../data/tools/CommonTools.ts';
import { ignoreMultiClick } from '../../../data/tools/decorators.ts';
import { keyPlaces, type Pad } from './keyPlaces.ts';

/** Milliseconds in which a second press of the same key is a bouncing finger. */
const BOUNCE = 200;
/** Seconds after which a thumb doesn't type, but holds the tablet. */
const REST = 1;
const keyOf = (_event: unknown, key: unknown) => key;
const TABLET_SCALE = 0.7;
/** Part of a key's height that its text takes, and the most that it may be. Some signs are small in the font. */
const TEXT = { part: 0.64, most: 140 };
const SMALL_SIGNS = { '+': 1.4, '-': 1.4, '=': 1.15, '.': 1.6 } as Record<string, number>;

/** Layouts of the keypad. */
export enum KeyboardType {
  None = 0,
  Number = 1,
  Float = 2,
  Comparison = 3,
  Operator = 4,
}

/** The keys below a question. It holds no answer: every press is told on the event hub. */
export class KeyboardView extends Component {
  NumberClick_node!: Node;
  SymbbolClickCompare_node!: Node;
  SymbbolClickPlusOrMinus_node!: Node;
  DotClick!: Node;
  Button_ok!: Node;
  Button_delete!: Node;
  RootNode!: Node;
  tray!: Node;

  /** A view with keys of its own hears them alone, and gives them its own sound. */
  listener: ((key: KeyKind, value: string) => void) | null = null;
  clickSound = '';

  /** None of the coming answers has a decimal point: the OK key keeps its place. */
  isWhole = false;

  /** Label of a switch between the formula in a row and in a column. */
  curCut = '切换横式';

  /** None before it is first chosen or seen. */
  private pad: Pad | null = null;
  /** The latest on the keys, and when it began; its finger may be lifted already. */
  private touch: Touch | null = null;
  private touchedAt = 0;

  /** Of the screen, from its bottom edge up. */
  get height(): number {
    return this.tray.height * this.RootNode.scaleY;
  }

  /** Shows the pad that a question of this type is answered with. */
  switchKeyboard(topicType: number, _topicSplit?: readonly string[]): string {
    const signs = questionType(topicType)?.pad;
    this.show(
      signs === 'compare' || signs === 'plusMinus' ? signs : 'digits',
      signs === 'decimal' && !this.isWhole,
    );
    if (topicType >= 1 && topicType <= 4) this.curCut = '切换竖式';
    else if (topicType === 5 || topicType === 6) this.curCut = '切换横式';
    return this.curCut;
  }

  switchKeyboardType(type: KeyboardType): void {
    const pads: Partial<Record<KeyboardType, Pad>> = {
      [KeyboardType.Number]: 'digits',
      [KeyboardType.Float]: 'digits',
      [KeyboardType.Comparison]: 'compare',
      [KeyboardType.Operator]: 'plusMinus',
    };
    this.show(pads[type] ?? null, type === KeyboardType.Float);
  }

  /** The key that a guide points at. */
  getKeyNode(keyType: KeyKind, keyValue: string): Node | null {
    if (keyType === KEYBOARD.NUM) return this.NumberClick_node.getChildByName(digitKey(keyValue));
    const name = keyType === KEYBOARD.SYMBOL && SYMBOL_2_NODE[keyValue];
    if (!name) return null;
    const pad = '+-'.includes(keyValue) ? this.SymbbolClickPlusOrMinus_node : this.SymbbolClickCompare_node;
    return pad.getChildByName(name);
  }

  @ignoreMultiClick(BOUNCE, keyOf)
  buttonClick_num(_event: ClickEvent | null, digit: string): void {
    this.press(KEYBOARD.NUM, digit);
  }

  @ignoreMultiClick(BOUNCE, keyOf)
  buttonClick_symbol(_event: ClickEvent | null, symbol: string): void {
    this.press(KEYBOARD.SYMBOL, symbol);
  }

  @ignoreMultiClick(BOUNCE)
  buttonClick_dot(event: ClickEvent | null, dot: string): void {
    this.buttonClick_symbol(event, dot);
  }

  @ignoreMultiClick(BOUNCE)
  buttonClick_ok(_event?: ClickEvent | null, _data?: string): void {
    this.press(KEYBOARD.OK);
  }

  @ignoreMultiClick(BOUNCE)
  buttonClick_del(_event?: ClickEvent | null, _data?: string): void {
    this.press(KEYBOARD.DEL, undefined, AudioClips.Instance.clickDelete);
  }

  @ignoreMultiClick(BOUNCE)
  buttonClick_skip(_event: ClickEvent | null, data: string): void {
    this.press(KEYBOARD.SKIP, data);
  }

  emitEvent(key: KeyKind, value?: string): void {
    if (this.listener) this.listener(key, value ?? '');
    else eventCenter.emit(EventQuestion.KeyboardClick, key, value);
  }

  protected override onLoad(): void {
    director.events.on('resize', this.arrange, this);
    this.RootNode.on('touch-start', this.onTouch, this);
    // A controller may have chosen the pad before the keypad was first seen.
    if (!this.pad) this.show('digits', false);
  }

  protected override onDestroy(): void {
    director.events.offOwner(this);
  }

  /** Two thumbs overlap: the key that was pressed first counts first, whichever is let go of first. */
  private onTouch(touch: Touch): void {
    const { touch: before, touchedAt } = this;
    this.touch = touch;
    this.touchedAt = frame.time;
    if (!before || before.ending) return;
    if (frame.time - touchedAt < REST) touches.end(before.id, before.x, before.y);
    else touches.cancel(before.id);
  }

  private press(key: KeyKind, value?: string, clip = AudioClips.Instance.clickNumber): void {
    // Ends the voice that reads the task, but sounds together with the verdict that the key may bring.
    AudioController.Instance.stopEffect();
    void AudioController.Instance.playOneShot(this.clickSound || clip);
    this.emitEvent(key, value);
  }

  private show(pad: Pad | null, withDot: boolean): void {
    this.NumberClick_node.active = pad === 'digits';
    this.SymbbolClickCompare_node.active = pad === 'compare';
    this.SymbbolClickPlusOrMinus_node.active = pad === 'plusMinus';
    this.DotClick.active = withDot;
    this.Button_ok.active = !withDot;
    this.pad = pad ?? 'digits';
    this.arrange();
  }

  /** Puts the keys where the pad and the screen ask for them, which may have changed its shape. */
  private arrange(): void {
    const isPad = CommonTools.Instance.getIsPad();
    const { width, height, keys } = keyPlaces(this.pad!, isPad);
    this.RootNode.scale = isPad ? TABLET_SCALE : 1;
    this.tray.setSize(width, height);
    for (const [sign, place] of keys) {
      for (const key of this.keysOf(sign)) {
        key.setSize(place.width, place.height).setPosition(place.x, place.y);
        const label = key === this.Button_ok ? null : key.getComponentInChildren(Label);
        const size = Math.min(place.height * TEXT.part, TEXT.most);
        if (label) label.size = size * (SMALL_SIGNS[label.text] ?? 1);
      }
    }
  }

  private keysOf(sign: string): Node[] {
    if (sign === 'd') return [this.Button_delete];
    if (sign === 'k') return [this.Button_ok, this.DotClick.getChildByName('Button_dot')!];
    return [this.getKeyNode(/\d/.test(sign) ? KEYBOARD.NUM : KEYBOARD.SYMBOL, sign)!];
  }
}
