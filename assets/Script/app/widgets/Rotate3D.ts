import { Component } from '#engine';

/** Turns its node all the time. */
export class Rotate3D extends Component {
  /** Degrees a second. The picture is flat: only the turn in its plane, about z, shows. */
  rotateSpeedEular = { x: 0, y: 0, z: 180 };

  protected override update(dt: number): void {
    this.node.angle = (this.node.angle + this.rotateSpeedEular.z * dt) % 360;
  }
}
