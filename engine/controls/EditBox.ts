import { Component } from '../core/Component.ts';
import { Node } from '../core/Node.ts';
import { type EditMode, Field } from '../input/Field.ts';
import { Label } from '../widgets/Label.ts';
import { type Handler, runAll } from './Handler.ts';

/** Between the node's edges and the text. */
const PADDING = 20;
const HINT = '#a1adb1';

/**
 * A line of text to type. While it is edited, the page's own input field lies exactly over the node, so that phones
 * show their keyboard. Notices on the node, each with the edit box: "editing-began", "text-changed", "editing-return"
 * (the confirming key) and "editing-ended".
 */
export class EditBox extends Component {
  mode: EditMode = 'any';
  /** Most characters that can be typed; 0 for any number. */
  maxLength = 0;
  /** Run with (edit box, data) at the confirming key. */
  returnHandlers: Handler[] = [];

  private content = '';
  private hint = '';
  private fontSize = 40;
  private ink = '#5b3a1e';
  private label: Label | null = null;
  private field: Field | null = null;

  get text(): string {
    return this.content;
  }

  set text(value: string) {
    this.content = String(value);
    if (this.field) this.field.text = this.content;
    this.show();
  }

  get placeholder(): string {
    return this.hint;
  }

  set placeholder(value: string) {
    this.hint = value;
    this.show();
  }

  get size(): number {
    return this.fontSize;
  }

  set size(value: number) {
    this.fontSize = value;
    this.show();
  }

  get color(): string {
    return this.ink;
  }

  set color(value: string) {
    this.ink = value;
    this.show();
  }

  get isEditing(): boolean {
    return this.field !== null;
  }

  /** Opens the keyboard; browsers allow that only in answer to a touch. */
  edit(): void {
    if (this.field || !this.enabledInHierarchy) return;
    const { text, placeholder, mode, maxLength, color } = this;
    this.field = Field.open(
      { text, placeholder, mode, maxLength, color, hintColor: HINT },
      {
        onChange: (text) => {
          this.content = text;
          this.node.emit('text-changed', this);
        },
        onReturn: () => {
          runAll(this.returnHandlers, this);
          this.node.emit('editing-return', this);
        },
        onClose: () => {
          this.field = null;
          this.show();
          this.node.emit('editing-ended', this);
        },
      },
    );
    if (!this.field) return;
    this.field.place(this.node, this.fontSize, PADDING);
    this.show();
    this.node.emit('editing-began', this);
  }

  /** Ends the editing; the text stays as typed. */
  blur(): void {
    this.field?.close();
  }

  protected override onLoad(): void {
    const node = this.node.getChildByName('Text') ?? this.node.addChild(new Node('Text'));
    this.label = node.getOrAddComponent(Label);
    this.label.align = 'left';
    this.label.shrink = true;
    this.node.on('size-changed', this.show, this);
    this.node.on('touch-end', this.edit, this);
    this.show();
  }

  protected override lateUpdate(): void {
    this.field?.place(this.node, this.fontSize, PADDING);
  }

  protected override onDisable(): void {
    this.blur();
  }

  private show(): void {
    const { label } = this;
    if (!label) return;
    const { x, y, width, height } = this.node.box;
    label.node.setPosition(x + width / 2, y + height / 2).setSize(width - 2 * PADDING, height);
    label.node.shown = !this.isEditing;
    label.size = this.fontSize;
    label.color = this.content ? this.ink : HINT;
    label.text = this.mode === 'password' ? '•'.repeat(this.content.length) : this.content || this.hint;
  }
}
