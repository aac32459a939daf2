import { Component } from '#engine';
import { openPhotograph } from '../parents/photo/openPhotograph.ts';

/** A scene that is nothing but the way to the judged photograph. */
export class ShootExpressionBookScene extends Component {
  protected override start(): void {
    void this.openPhotograph();
  }

  openPhotograph(): Promise<void> {
    return openPhotograph();
  }
}
