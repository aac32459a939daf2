import { Component, stopTweens, tween } from '#engine';

const BEAT = 1.6;

/** A ring that widens and fades, again and again: tap here. */
export class Pulse extends Component {
  protected override onEnable(): void {
    const { node } = this;
    stopTweens(node);
    tween(node)
      .set({ scale: 0.86, opacity: 230 })
      .to(BEAT, { scale: 1.3, opacity: 0 }, 'sineOut')
      .repeatForever()
      .start();
  }
}
