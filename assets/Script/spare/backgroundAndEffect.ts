import { Align, Component, type EaseName, type Figure, type Node, stopTweens, tween } from '#engine';
import { random } from '../data/tools/random.ts';
import { Utils } from '../data/tools/Utils.ts';

const LAST = 9;
const WAYS: readonly EaseName[] = ['backIn', 'backOut', 'sineIn'];
/** Where the ship earns a star: the star's dot lights up while the ship celebrates. */
const STARS = [5, 7, 9];

/** A ship that sails on by one place for each right answer, and earns three stars on its way. */
export class BackgroundAndEffect extends Component {
  ship_node!: Figure;
  shipStartPos!: Node;
  shipEndPos!: Node;
  shipMovePos: readonly Node[] = [];
  starDot_yellow: readonly Node[] = [];

  private place = -1;

  protected override start(): void {
    this.getComponent(Align)?.updateAlignment();
    this.scheduleOnce(() => this.initShipPos());
  }

  initShipPos(): void {
    const { node } = this.ship_node;
    stopTweens(node);
    this.unscheduleAllCallbacks();
    node.worldPosition = this.shipStartPos.worldPosition;
    this.place = -1;
    for (const dot of this.starDot_yellow) dot.active = false;
    this.ship_node.play('normal_with_star0', { loop: true });
  }

  shipMove(): void {
    this.place = Math.min(this.place + 1, LAST);
    const { place, ship_node: ship } = this;
    const stars = STARS.filter((at) => place > at).length;
    this.lightUp(stars);
    ship.play(`normal_with_star${stars}`, { loop: true });
    const target = this.shipMovePos[place];
    if (!target) return;
    stopTweens(ship.node);
    tween(ship.node)
      .to(0.5 + random(), { worldPosition: target.worldPosition }, Utils.getRandomItemOfArray(WAYS)!)
      .call(() => this.arrive(place))
      .start();
  }

  private arrive(place: number): void {
    const star = STARS.indexOf(place) + 1;
    if (!star) return;
    this.ship_node.play(`move_to_star${star}`, { loop: false });
    this.scheduleOnce(() => this.lightUp(star), 1.5);
  }

  private lightUp(stars: number): void {
    for (const dot of this.starDot_yellow.slice(0, stars)) dot.active = true;
  }
}
