import { Component, Figure, type Node, type Point, type Prefab } from '#engine';
import { questionContext } from '../../frame/questionContext.ts';

const COLOURS = ['blue', 'pink', 'yellow'] as const;
/** Birds that are there from the start; later ones show themselves when it is their turn. */
const FIRST = 3;

/** A new bird, of the colour that its place has. */
export function spawnOneBird(prefab: Prefab, index: number, parent: Node): Figure {
  const bird = parent.addChild(prefab.instantiate()).getComponent(Figure)!;
  bird.skin = COLOURS[index % COLOURS.length]!;
  return bird;
}

/** A cushion of leaves, and the bird that waits on it. */
export class TreePlatform extends Component {
  pbBird!: Prefab;
  spPlace!: Figure;

  /** 0 is the lowest. */
  index = 0;

  private guest!: Figure;

  get bird(): Figure {
    return this.guest;
  }

  get isLeft(): boolean {
    return this.node.name.includes('Left');
  }

  spawnBirds(parent: Node): void {
    this.guest = spawnOneBird(this.pbBird, this.index, parent);
    this.guest.play('loop_1');
    this.guest.node.position = this.getPlatformAnchorPosition();
    this.guest.node.active = this.index < (questionContext(this.node) === 'practice' ? 1 : FIRST);
  }

  /** Where one stands on it, in the space of what holds its group. */
  getPlatformAnchorPosition(): Point {
    const { x, y } = this.node.worldPosition;
    return this.node.parent!.parent!.toLocal(x, y);
  }
}
