import { Component, type Figure, playOnce } from '#engine';

/** Stands beside the level to play and points at it. */
export class TravelCursor extends Component {
  ske!: Figure;

  playStandby(): void {
    this.ske.play('play');
  }

  /** It has come to another level. */
  async playArrive(): Promise<void> {
    if (await playOnce(this.ske, 'in')) this.playStandby();
  }

  /** The child has tapped the level. */
  async playActive(): Promise<void> {
    if (await playOnce(this.ske, 'click')) this.playStandby();
  }
}
