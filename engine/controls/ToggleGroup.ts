import { Component } from '../core/Component.ts';
import { type Handler, runAll } from './Handler.ts';
import { Toggle } from './Toggle.ts';

/** Lets one of the toggles below it be on at a time, and tells which one was switched on. */
export class ToggleGroup extends Component {
  /** Whether a tap may switch the last one off; code always may. */
  allowSwitchOff = false;
  /** Run with (toggle, data) when one was switched on. */
  checkHandlers: Handler[] = [];

  get toggles(): Toggle[] {
    return this.node
      .getComponentsInChildren(Toggle)
      .filter((toggle) => toggle.node.isValid && toggle.group === this);
  }

  get checked(): Toggle | null {
    return this.toggles.find((toggle) => toggle.isChecked) ?? null;
  }

  /** @internal */
  _checked(toggle: Toggle): void {
    runAll(this.checkHandlers, toggle);
    this.node.emit('toggle', toggle);
  }
}
