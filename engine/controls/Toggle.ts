import type { Node } from '../core/Node.ts';
import { Button } from './Button.ts';
import { type Handler, runAll } from './Handler.ts';
import type { ToggleGroup } from './ToggleGroup.ts';

/**
 * A switch. Every change, also one made by code, at once runs `checkHandlers` with (toggle, data) and raises "toggle"
 * on the node. Below a `ToggleGroup` one toggle at a time is on.
 */
export class Toggle extends Button {
  checkHandlers: Handler[] = [];
  /** Shown while the toggle is on. */
  checkMark: Node | null = null;

  private on = false;

  get isChecked(): boolean {
    return this.on;
  }

  set isChecked(value: boolean) {
    if (value === this.on) return;
    const others = value ? (this.group?.toggles.filter((toggle) => toggle.on) ?? []) : [];
    for (const toggle of others) toggle.turn(false);
    this.turn(value);
    // All stand as they will be before anyone hears of it.
    for (const toggle of [...others, this]) toggle.tell();
    if (value) this.group?._checked(this);
  }

  /** The group that it belongs to: the nearest one above. */
  get group(): ToggleGroup | null {
    for (let node = this.node.parent; node; node = node.parent) {
      const group = node.getComponent<ToggleGroup>('ToggleGroup');
      if (group) return group;
    }
    return null;
  }

  protected override onLoad(): void {
    super.onLoad();
    this.turn(this.on);
  }

  protected override onTap(): void {
    if (this.on && this.group?.allowSwitchOff === false) return;
    this.isChecked = !this.on;
  }

  private turn(value: boolean): void {
    this.on = value;
    if (this.checkMark) this.checkMark.active = value;
  }

  private tell(): void {
    runAll(this.checkHandlers, this);
    this.node.emit('toggle', this);
  }
}
