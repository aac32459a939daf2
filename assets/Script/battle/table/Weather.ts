import { Component, type Figure, playOnce } from '#engine';

/** What comes over a side that answers wrong: a cloud, and thunder. */
export class Weather extends Component {
  /** The bolt, and the flash where it meets the ground. */
  thunder!: readonly Figure[];
  cloud: Figure | null = null;

  protected override onLoad(): void {
    for (const figure of [...this.thunder, this.cloud]) if (figure) figure.node.active = false;
  }

  strike(): void {
    for (const figure of this.thunder) void this.playThrough(figure, 'luolei');
  }

  /** The cloud hangs there until it strikes, or until the next question. */
  gather(): void {
    const { cloud } = this;
    if (!cloud) return;
    cloud.node.active = true;
    cloud.play('in');
    cloud.queue('normal');
  }

  release(): void {
    if (this.cloud) void this.playThrough(this.cloud, 'luolei');
  }

  /** A cloud that has just struck goes by itself. */
  clear(): void {
    const { cloud } = this;
    if (cloud && cloud.animation !== 'luolei') cloud.node.active = false;
  }

  private async playThrough(figure: Figure, animation: string): Promise<void> {
    figure.node.active = true;
    if (await playOnce(figure, animation)) figure.node.active = false;
  }
}
