/*
 * Sets its node's active flag from `DebugScript.isDebug`, once on load and again at every
 * `SwitchDebug` event until it is destroyed.
 */
import { Component } from '#engine';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { DebugScript } from './DebugScript.ts';

/** Shows its node only in debug mode. */
export class DebugSwitchVisible extends Component {
  switchVisible(): void {
    this.node.active = DebugScript.isDebug;
  }

  protected override onLoad(): void {
    // Stays subscribed while the node is hidden, or nothing would show it again.
    eventCenter.on(TumiCustomEvent.SwitchDebug, this.switchVisible, this);
    this.switchVisible();
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }
}
