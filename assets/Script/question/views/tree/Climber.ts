import { Component, type Figure, Node, type Point, tween } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { sound } from './sounds.ts';
import type { TreePlatform } from './TreePlatform.ts';

/** Birds that have room on its head. */
const SEATS = 10;
/** Seconds and height of a leap. */
const LEAP = { seconds: 0.5, height: 100 };

/** The bean, and on its head the birds that it has saved. */
export class Climber extends Component {
  spine!: Figure;

  private readonly seats: Node[] = [];

  /** Leaps to the next platform, where the bird joins it. Settles when it is ready for the next one. */
  async climb(from: TreePlatform | undefined, to: TreePlatform, leaps: (y: number) => void): Promise<void> {
    const { spine } = this;
    const place = to.getPlatformAnchorPosition();
    const leap = () => {
      from?.spPlace.play('start');
      leaps(place.y);
      sound(AudioClips.Instance.topic107_18);
      void this.leap(place).then(() => to.spPlace.play('end'));
    };
    const [here, there] = to.isLeft ? ['l', 'r'] : ['r', 'l'];
    const climbing = spine.play(`right_${here}`, { loop: false, on: { jump_start: leap } });
    spine.queue(`loop_${there}`);
    void this.take(to.bird, to.index);
    sound(AudioClips.Instance.topic107_8);
    await climbing.ended;
  }

  async stumble(to: TreePlatform, timeScale: number): Promise<void> {
    const side = to.isLeft ? 'l' : 'r';
    const stumbling = this.spine.play(`wrong_${side}`, { loop: false, timeScale });
    this.spine.queue(`loop_${side}`);
    await stumbling.ended;
  }

  async leap(to: Point): Promise<void> {
    await this.node.qtJumpPosition(to, LEAP.height, 1, LEAP.seconds).play();
  }

  /** The bird's joy lasts as long as the climb; towards its end it flutters up. One more than there is room for takes the first place. */
  private async take(bird: Figure, index: number): Promise<void> {
    const seat = this.seatAt(index % SEATS);
    const before = [...seat.children];
    const joy = bird.play('right', { loop: false, on: { change_pos: () => this.sit(bird.node, seat) } });
    bird.queue('loop_2');
    await joy.ended;
    for (const other of before) other.destroy();
    sound(AudioClips.Instance.topic107_22);
  }

  private sit(bird: Node, seat: Node): void {
    bird.setParent(seat, true);
    tween(bird).to(0.34, { x: 0, y: 0, angle: 0, scaleX: 1, scaleY: 1 }, 'sineOut').start();
  }

  private seatAt(index: number): Node {
    const part = `bird_${index + 1}`;
    let seat = this.seats[index];
    if (!seat) {
      // Later ones sit behind.
      seat = this.node.insertChild(new Node(part), 0);
      this.spine.attach(`root/${part}`, seat);
      this.seats[index] = seat;
    }
    return seat;
  }
}
