import { type Prefab, tween } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { KEYBOARD, type KeyKind } from '../../../data/questions/keys.ts';
import { TopicViewBaseGuideFullScreen } from '../guide/TopicViewBaseGuideFullScreen.ts';
import type { SceneFit } from '../level/SceneFit.ts';
import { KeyboardView } from './KeyboardView.ts';
import { Keystrokes } from './Keystrokes.ts';

/** A scene that is answered on a keypad of its own. Keys count while it isn't locked; each is a step of the guide. */
export abstract class KeypadScene extends TopicViewBaseGuideFullScreen {
  keyboardPfb!: Prefab;
  /** What stands above the keypad. */
  stage!: SceneFit;

  private keys!: KeyboardView;
  private strokes!: Keystrokes;
  /** Digits of a quick child, while the question is still coming. */
  private early: string[] | null = null;

  get keypad(): KeyboardView {
    return this.keys;
  }

  protected abstract handleInput(digit: string): void;
  protected abstract handleDelete(): void;
  protected abstract handleOK(): void;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.early = [];
  }

  protected override onLoad(): void {
    super.onLoad();
    // In the practice of wrong questions the verdict before may have fallen in another scene.
    this.strokes = new Keystrokes(this.context === 'practice');
    const keypad = this.node.addChild(this.keyboardPfb.instantiate()).getComponent(KeyboardView)!;
    keypad.listener = (key, value) => this.onClickKey(key, value);
    keypad.clickSound = AudioClips.Instance.topic117ClickEffect;
    this.keys = keypad;
    this.stage.keypad = keypad;
    keypad.node.active = this.context !== 'preview';
    const { RootNode } = keypad;
    RootNode.y = -keypad.height;
    tween(RootNode).to(0.6, { y: 0 }, 'quartOut').start();
  }

  /** The question has come. The first time, a finger shows which keys the answer has. */
  protected takeTurn(answer: Iterable<string>): void {
    const { early } = this;
    this.early = null;
    this.locked = false;
    if (!early?.length) this.guide.showKeys(answer, this.keypad);
    for (const digit of early ?? []) if (!this.locked) this.handleInput(digit);
  }

  private onClickKey(key: KeyKind, value: string): void {
    this.onUserOparate();
    // The scene stands there before its first question, while the bean tells the goal.
    if (!this.config) return;
    if (this.locked) {
      if (key === KEYBOARD.NUM) this.early?.push(value);
      else if (key === KEYBOARD.DEL) this.early?.pop();
      return;
    }
    this.guide.next();
    this.strokes.take(this, key, () => {
      if (key === KEYBOARD.OK) this.handleOK();
      else if (key === KEYBOARD.DEL) this.handleDelete();
      else this.handleInput(value);
      return this.locked;
    });
  }
}
