import { fonts } from '../assets/fonts.ts';
import type { Node } from '../core/Node.ts';
import { display } from '../display.ts';
import { cover } from './cover.ts';

/** "number" takes digits alone and asks for the keyboard that has them. */
export type EditMode = 'any' | 'number' | 'password';

export interface FieldOptions {
  text: string;
  placeholder: string;
  mode: EditMode;
  /** 0 for any. */
  maxLength: number;
  color: string;
  hintColor: string;
}

export interface FieldEvents {
  onChange(text: string): void;
  /** The key that confirms; the field then closes. */
  onReturn(): void;
  onClose(): void;
}

/** The page's own input field, laid over a node while its text is edited. */
export class Field {
  private isOpen = true;

  private constructor(
    private readonly input: HTMLInputElement,
    private readonly events: FieldEvents,
  ) {
    input.addEventListener('input', (event) => {
      const digits = input.value.replace(/\D/g, '');
      if (input.inputMode === 'numeric' && !(event as InputEvent).isComposing && digits !== input.value)
        input.value = digits;
      events.onChange(input.value);
    });
    input.addEventListener('keydown', (event) => {
      // The game's own keys are silent meanwhile.
      event.stopPropagation();
      if (event.key === 'Escape') this.close();
      if (event.key !== 'Enter' || event.isComposing) return;
      events.onReturn();
      this.close();
    });
    input.addEventListener('blur', () => this.close());
    window.addEventListener('pointerdown', this.onPress, true);
    window.addEventListener('mousedown', this.keepFocus, true);
  }

  /** Opens the keyboard too; null where there is no page. */
  static open(options: FieldOptions, events: FieldEvents): Field | null {
    const { canvas } = display;
    if (!canvas) return null;
    const input = document.createElement('input');
    input.type = options.mode === 'password' ? 'password' : 'text';
    if (options.mode === 'number') input.inputMode = 'numeric';
    if (options.maxLength) input.maxLength = options.maxLength;
    input.value = options.text;
    input.placeholder = options.placeholder;
    input.autocomplete = 'off';
    input.enterKeyHint = 'done';
    Object.assign(input.style, {
      position: 'fixed',
      zIndex: '1',
      boxSizing: 'border-box',
      border: 'none',
      outline: 'none',
      background: 'none',
      color: options.color,
      fontFamily: fonts.family,
    });
    (canvas.parentElement ?? document.body).append(input);
    const field = new Field(input, events);
    input.focus({ preventScroll: true });
    return field;
  }

  set text(value: string) {
    if (this.input.value !== value) this.input.value = value;
  }

  /** Lays the field over the node, as the canvas shows it now. */
  place(node: Node, fontSize: number, padding: number): void {
    const unit = cover(this.input, node) * node.worldScale.y;
    Object.assign(this.input.style, { padding: `0 ${padding * unit}px`, fontSize: `${fontSize * unit}px` });
  }

  close(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    window.removeEventListener('pointerdown', this.onPress, true);
    window.removeEventListener('mousedown', this.keepFocus, true);
    this.input.remove();
    this.events.onClose();
  }

  private readonly onPress = (event: Event) => {
    if (event.target !== this.input) this.close();
  };

  /** The tap that opened the field ends with a mouse event on the canvas, which would take the focus away. */
  private readonly keepFocus = (event: Event) => {
    if (event.target !== this.input) event.preventDefault();
  };
}
