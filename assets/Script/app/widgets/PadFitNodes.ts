import { Align, Component, type ComponentType, director, type Node } from '#engine';
import { CommonTools } from '../../data/tools/CommonTools.ts';

declare module '#engine/core/Node' {
  interface Node {
    /** Is made smaller for a tablet: whoever comes second leaves it as it is. */
    padFitted?: boolean;
  }
}

/** Changes something while the screen is a tablet's: a foldable may be opened and closed at any time. */
abstract class OnPad extends Component {
  private isPad = false;

  protected abstract change(): void;
  protected abstract takeBack(): void;

  protected override onLoad(): void {
    // The first to know of a new size: whatever is laid out by it comes later.
    director.world.on('size-changed', this.check, this);
    this.check();
  }

  protected override onDestroy(): void {
    director.world.targetOff(this);
  }

  private check(): void {
    const isPad = CommonTools.Instance.getIsPad();
    if (isPad === this.isPad) return;
    this.isPad = isPad;
    if (isPad) this.change();
    else this.takeBack();
  }
}

/** Makes its nodes smaller on a tablet. */
export class PadFitNodes extends OnPad {
  /** The component's own node too. */
  fitSelf = false;
  padFitNode: (Node | null)[] = [];
  fitScale = 0.65;

  private fitted: Node[] = [];

  protected override change(): void {
    const { padFitNode, fitScale, fitSelf, node } = this;
    this.fitted = fitForPad(fitSelf ? [...padFitNode, node] : padFitNode, fitScale, fitScale);
  }

  protected override takeBack(): void {
    for (const node of this.fitted) {
      if (!node.isValid) continue;
      node.setScale(node.scaleX / this.fitScale, node.scaleY / this.fitScale);
      node.padFitted = false;
      node.getComponent(Align)?.updateAlignment();
    }
  }
}

type Edges = Partial<Record<'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY', number | null>>;

type Place = Pick<Node, 'x' | 'y' | 'width' | 'height'>;

/** Gives its node other distances from the edges on a tablet; null takes one away. */
export class PadAlign extends OnPad {
  edges: Edges = {};

  private before: { edges: Edges; place: Partial<Place> } | null = null;

  protected override change(): void {
    const align = this.getComponent(Align);
    if (!align) return;
    const { x, y, width, height } = this.node;
    const names = Object.keys(this.edges) as (keyof Edges)[];
    const edges = Object.fromEntries(names.map((line) => [line, align.lines[line] ?? null]));
    Object.assign(align, this.edges);
    const { left, right, top, bottom } = align.lines;
    // Another may change a size that no edges stretch, and take it back before.
    const place: Partial<Place> = { x, y };
    if (left !== undefined && right !== undefined) place.width = width;
    if (top !== undefined && bottom !== undefined) place.height = height;
    this.before = { edges, place };
    align.updateAlignment();
  }

  protected override takeBack(): void {
    const { before, node } = this;
    if (!before) return;
    Object.assign(node, before.place);
    const align = this.getComponent(Align)!;
    Object.assign(align, before.edges);
    align.updateAlignment();
  }
}

/** Gives its node, or one of the node's other components, other values on a tablet. */
export class PadChange extends OnPad {
  of: ComponentType | null = null;
  values: object = {};

  private before: object = {};

  protected override change(): void {
    const target = this.target as Record<string, unknown>;
    this.before = Object.fromEntries(Object.keys(this.values).map((name) => [name, target[name]]));
    Object.assign(target, this.values);
    this.getComponent(Align)?.updateAlignment();
  }

  protected override takeBack(): void {
    Object.assign(this.target, this.before);
    this.getComponent(Align)?.updateAlignment();
  }

  private get target(): object {
    return (this.of && this.getComponent(this.of)) ?? this.node;
  }
}

/** On a tablet; gives the nodes that it changed. */
export function fitForPad(nodes: readonly (Node | null)[], scaleX: number, scaleY: number): Node[] {
  if (!CommonTools.Instance.getIsPad()) return [];
  const fitted: Node[] = [];
  for (const node of nodes) {
    if (!node || node.padFitted) continue;
    node.setScale(node.scaleX * scaleX, node.scaleY * scaleY);
    node.padFitted = true;
    node.getComponent(Align)?.updateAlignment();
    fitted.push(node);
  }
  return fitted;
}
